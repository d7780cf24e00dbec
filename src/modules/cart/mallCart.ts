import { mallApi } from '@/utils/api'
import { cartApi } from '@/utils/api/cart'
import type { CartItem } from '@/utils/api/records/cart'
import { submitAddress } from '@/utils/mall/submitAddress'
import type { CartApi } from './useCart'

/** What is put aside of the mall's own goods and of its merchants'. */
export const mallCart: CartApi = {
  list: mallApi.cart.list,
  setCount: ({ goods_id, attr_id, num }) => mallApi.cart.updateCart({ goods_id, attr_id, num }),
  remove: (lines) =>
    cartApi.remove({ list: lines.map(({ attr_id }) => ({ attr_id })) }, { showLoading: true }),
}

/** The order of some of it; on the mall's own submit page unless another is named. */
export function mallCheckout(lines: readonly CartItem[], page?: string) {
  const order = { attr_ids: lines.map(({ attr_id }) => attr_id) }
  return submitAddress({ type: 'cart', order, goodsIds: lines.map(({ goods_id }) => goods_id) }, page)
}
