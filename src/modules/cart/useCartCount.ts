import { ref } from 'vue'
import { onPageShow } from '@/platform/pages'
import type { CartGroup } from '@/utils/api/records/cart'
import { listed } from '@/utils/server/failure'
import { newestOnly } from '@/utils/server/useLoad'
import { reloadInDoubt } from '@/utils/server/unanswered'
import { getToken } from '@/utils/session/session'
import { isForSale } from './cartLines'

const linesForSale = (groups: CartGroup[]) => groups.flatMap((group) => group.list).filter(isForSale).length

/**
 * How many lines of a cart can be bought, or what `countOf` counts, for the way that leads to it: on each showing, and by
 * `count`.
 */
export function useCartCount(list: () => Promise<CartGroup[]>, countOf = linesForSale) {
  const cartCount = ref(0)
  const newest = newestOnly(async () => (getToken() ? countOf(await listed(list())) : 0))
  async function count() {
    try {
      const answer = await newest()
      if (answer) cartCount.value = answer.result
    } catch (failure) {
      console.info('the cart was not counted', failure)
    }
  }
  onPageShow(() => void count())
  reloadInDoubt(count)
  return { cartCount, count }
}
