import { OrderStatus, type OrderRecord } from '@/utils/api/records/order'
import { slice, type Mall } from '../../engine'
import { dayMs, minuteMs } from '../../engine/format'
import { addresses } from '../people/addresses'
import { demoPeople, people } from '../people/people'
import { localShops } from '../shops/localShops'
import { stores } from '../shops/stores'
import { orders, type Order } from './orders'
import { writeOffs } from './writeOffs'

/** An order that waits at its store says so. */
export function statusInBuild({ build, isPickup }: Order, status: number) {
  return build && isPickup && status === OrderStatus.paid ? OrderStatus.awaitingPickup : status
}

/** What the record of an order says besides when it was made in a client build. */
export function buildFields(order: Order, mall: Mall): Partial<OrderRecord> {
  const { build, storeId, isPickup, paidAt } = order
  if (!build) return {}
  const store = [...mall.of(stores), ...mall.of(localShops)].find(({ id }) => id === storeId)
  const place = store && { latitude: store.latitude, longitude: String(store.longitude) }
  return {
    ...(build === 'dravik'
      ? { is_dravik_order: 1, dravik_store: place }
      : { is_pelindor_order: 1, ...(store && { store: { id: store.id } }), ...place }),
    order_source: '',
    mall_name: store?.name,
    payment_expire_time: 30,
    ...(isPickup && paidAt && { clerk_code: mall.of(writeOffs).codeOf(order) }),
  }
}

const examples = [
  { build: 'dravik', storeId: 2, goods: [911, 916], isPickup: true, paid: 0.1 },
  { build: 'dravik', storeId: 3, goods: [913], isBrought: true, paid: 1 },
  { build: 'dravik', storeId: 2, goods: [912] },
  { build: 'pelindor', storeId: 301, goods: [3], isPickup: true, paid: 0.1 },
  { build: 'pelindor', storeId: 302, goods: [1], paid: 1 },
] as const

/** Far from the numbers that orders get. */
export const firstStoreOrder = 7001
export const isStoreExample = (id: number | string) =>
  Number(id) >= firstStoreOrder && Number(id) < firstStoreOrder + examples.length

/** An order of each build in some states, which stand in no list; made when one is looked at. */
export const storeExamples = slice((mall) => {
  const shopper = mall.of(people).byId(demoPeople.shopper.user_id)
  const [address] = mall.of(addresses).of(demoPeople.shopper.user_id)
  if (!shopper) return
  for (const [index, example] of examples.entries()) {
    const { goods, storeId, build } = example
    const lines = goods.map((goods_id) => mall.of(orders).price(shopper, { goods_id, num: 1 }, 'buy_now'))
    const [first] = lines
    if (!first) continue
    const sum = lines.reduce((total, price) => total + price.goods, 0)
    const paidAt = 'paid' in example ? mall.now() - example.paid * dayMs : 0
    mall.of(orders).add({
      id: firstStoreOrder + index,
      userId: shopper.user_id,
      price: {
        ...first,
        lines: lines.flatMap((price) => price.lines),
        goods: sum,
        shipping: 0,
        total: sum,
      },
      address,
      remark: '',
      marketingType: '',
      marketingId: 0,
      mchId: 0,
      userCouponIds: [],
      storeId,
      build,
      isExample: true,
      isPickup: 'isPickup' in example,
      isBrought: 'isBrought' in example,
      createdAt: (paidAt || mall.now()) - minuteMs,
      paidAt,
    })
  }
})
