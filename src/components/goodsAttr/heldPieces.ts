import { mallApi } from '@/utils/api'
import type { CartGroup } from '@/utils/api/records/cart'
import { listed } from '@/utils/server/failure'
import { getToken } from '@/utils/session/session'
import type { GoodsCart } from './krGoodsAttr.vue'

/** The call that tells what lies in a cart, where there is one. */
export const heldCall = ({ url, add, held }: GoodsCart) =>
  held ?? (url || add ? undefined : mallApi.cart.list)

/** All goods of a page want to know at the same time. */
const looks = new Map<string, Promise<CartGroup[]>>()

/** How many pieces of a goods lie in a cart by now; undefined where nobody can tell. */
export async function heldPieces(goodsId: number, cart: GoodsCart) {
  if (!getToken()) return 0
  const call = heldCall(cart)
  if (!call) return undefined
  const key = [cart.url, cart.store_id, cart.mch_id].join()
  const look = looks.get(key) ?? listed(call()).finally(() => looks.delete(key))
  looks.set(key, look)
  const lines = (await look).flatMap(({ list }) => list)
  return lines.reduce((sum, { goods_id, num }) => (goods_id === goodsId ? sum + num : sum), 0)
}
