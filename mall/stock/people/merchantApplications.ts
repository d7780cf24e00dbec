import type { ShopApplication } from '@/utils/api/records/recruitment'
import { slice } from '../../engine'
import { Applications } from './applications'

/** Who wants to sell in the mall as a merchant; they log in to their back office with their mobile. */
export const merchantApplications = slice(
  (mall) => new Applications(({ shop_mobile }: ShopApplication) => ({ account: shop_mobile }), mall),
)
