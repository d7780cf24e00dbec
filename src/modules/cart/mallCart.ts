import { mallApi } from '@/utils/api'
import { cartApi } from '@/utils/api/cart'
import type { CartItem } from '@/utils/api/records/cart'
import { submitAddress } from '@/utils/mall/submitAddress'
import { given } from '@/utils/server/failure'
import { submitPageOf } from '../orderKinds'
import { openedBuilds } from './openedBuilds'
import type { CartApi } from './useCart'

/** Carts needn't say which goods are a client build's: the goods themselves do. */
async function withBuild(line: CartItem): Promise<CartItem> {
  const marks = openedBuilds.get().map((build) => `is_${build}_goods` as const)
  if (marks.every((mark) => (line[mark] ?? undefined) !== undefined)) return line
  const goods = await given(mallApi.goods.detail({ goods_id: line.goods_id }))
  return { ...line, ...Object.fromEntries(marks.map((mark) => [mark, goods[mark]])) }
}

/** What is put aside of the mall's own goods and of its merchants'. */
export const mallCart: CartApi = {
  list: mallApi.cart.list,
  setCount: ({ goods_id, attr_id, num }) => mallApi.cart.updateCart({ goods_id, attr_id, num }),
  remove: (lines) =>
    cartApi.remove({ list: lines.map(({ attr_id }) => ({ attr_id })) }, { showLoading: true }),
  forOrder: (lines) => Promise.all(lines.map(withBuild)),
}

/** The page that takes the order for goods of a client build. */
const pageOf = (line: CartItem | undefined) => line && submitPageOf({ stock: 0, ...line }, '')
const routeOf = (line: CartItem) => pageOf(line)?.split('?')[0]

/** Such goods are ordered by themselves. */
export const mallObstacle = (lines: readonly CartItem[]) =>
  new Set(lines.map(routeOf)).size > 1 ? '门店商品需要单独结算' : undefined

/** The order of some of it; on the page of its goods, else the mall's own, unless another is named. */
export function mallCheckout(lines: readonly CartItem[], page?: string) {
  const pageOfGoods = page ? undefined : pageOf(lines[0])
  const order = {
    attr_ids: lines.map(({ attr_id }) => attr_id),
    ...(pageOfGoods && { num: lines.reduce((sum, { num }) => sum + num, 0) }),
  }
  const purchase = { type: 'cart', order, goodsIds: lines.map(({ goods_id }) => goods_id) } as const
  return submitAddress(purchase, page ?? pageOfGoods)
}
