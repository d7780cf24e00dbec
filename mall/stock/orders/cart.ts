import { slice } from '../../engine'
import { catalogue } from '../goods/goods'
import { demoPeople } from '../people/people'
import { localShops } from '../shops/localShops'
import { stores } from '../shops/stores'
import type { CartLine } from './orderParts'

/** A specification lies in a cart once, in the stores' cart once for each store. */
const isSame = (line: Pick<CartLine, 'attrId' | 'storeId'>, other: Pick<CartLine, 'attrId' | 'storeId'>) =>
  line.attrId === other.attrId && line.storeId === other.storeId

/** What lies in people's carts, newest first. */
export class Carts {
  private readonly carts = new Map<number, CartLine[]>()

  of(userId: number): readonly CartLine[] {
    return this.carts.get(userId) ?? []
  }

  private change(userId: number, { count, ...wanted }: CartLine, adds: boolean) {
    const lines = this.of(userId)
    const held = lines.find((line) => isSame(line, wanted))
    const changed = { ...wanted, count: adds && held ? held.count + count : count }
    this.carts.set(userId, held ? lines.map((line) => (line === held ? changed : line)) : [changed, ...lines])
  }

  add(userId: number, line: CartLine) {
    this.change(userId, line, true)
  }

  set(userId: number, line: CartLine) {
    this.change(userId, line, false)
  }

  remove(userId: number, attrIds: readonly number[], storeId?: number) {
    this.carts.set(
      userId,
      this.of(userId).filter((line) => !attrIds.some((attrId) => isSame(line, { attrId, storeId }))),
    )
  }
}

/** What the shopper has put aside; one of it is off sale by now. */
const putAside = [
  { goodsId: 53, count: 1 },
  { goodsId: 49, count: 2 },
  { goodsId: 24, count: 1 },
]

const forPurchase = [
  { goodsId: 12, count: 6 },
  { goodsId: 31, count: 20 },
]

const holding = (lines: typeof putAside) =>
  slice((mall) => {
    const held = new Carts()
    for (const { goodsId, count } of lines) {
      held.add(demoPeople.shopper.user_id, { goodsId, attrId: mall.of(catalogue).sku(goodsId).id, count })
    }
    return held
  })

export const carts = holding(putAside)

/** What purchasers have put aside, apart from their own shopping. */
export const purchaserCarts = holding(forPurchase)

/** What is bought together so that its delivery is free. */
export const deliveryCarts = holding([
  { goodsId: 3, count: 1 },
  { goodsId: 49, count: 1 },
])

/** The stores' cart, which holds goods of several stores. */
export const storeCarts = slice((mall) => {
  const held = new Carts()
  const [tea, home] = mall.of(stores)
  for (const { id: storeId, goods } of [tea, home].filter((store) => store !== undefined)) {
    const [first] = goods
    const sku = first && mall.of(catalogue).sku(first.id)
    if (sku) held.add(demoPeople.shopper.user_id, { goodsId: first.id, attrId: sku.id, count: 1, storeId })
  }
  return held
})

/** The local shops' cart, in which one thing lies. */
export const localCarts = slice((mall) => {
  const held = new Carts()
  const [shop] = mall.of(localShops)
  const [goods] = shop?.goods ?? []
  if (shop && goods) {
    const attrId = mall.of(catalogue).sku(goods.id).id
    held.add(demoPeople.shopper.user_id, { goodsId: goods.id, attrId, count: 1, storeId: shop.id })
  }
  return held
})

/** A cart for each course at whose venue somebody buys. */
export const venueCarts = slice(() => {
  const byCourse = new Map<number, Carts>()
  return {
    at(courseId: number) {
      const held = byCourse.get(courseId) ?? new Carts()
      byCourse.set(courseId, held)
      return held
    },
  }
})
