import { onPullDown } from '@/platform/pages'
import { nearPlace } from '@/utils/place/nearPlace'
import { useLoad } from '@/utils/server/useLoad'
import { cardRightsApi } from '../api'
import { useShopperPlace } from '../useShopperPlace'

/** The merchant beside what it sells, with the way there from where the shopper is. */
export function useMerchant(id: number) {
  const merchant = useLoad(() => cardRightsApi.getMerchantInfo({ id, ...nearPlace() }), {
    isPart: true,
  })
  onPullDown(merchant.load)
  useShopperPlace(merchant.load)
  return merchant
}
