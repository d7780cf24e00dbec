import { ref } from 'vue'
import { onPageShow } from '@/platform/pages'
import type { CartGroup } from '@/utils/api/records/cart'
import { getToken } from '@/utils/session/session'
import { isForSale } from './cartLines'

/** How many lines of a cart can be bought, for the way that leads to it: counted on each showing, and by `count`. */
export function useCartCount(list: () => Promise<CartGroup[]>) {
  const cartCount = ref(0)
  async function count() {
    if (!getToken()) return
    try {
      cartCount.value = (await list()).flatMap((group) => group.list).filter(isForSale).length
    } catch (failure) {
      console.info('the cart was not counted', failure)
    }
  }
  onPageShow(() => void count())
  return { cartCount, count }
}
