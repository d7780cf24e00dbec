import { expect, it } from 'vitest'
import { OrderStatus, ShippingType } from '@/utils/api/records/order'
import { RefundType } from '@/utils/api/records/refund'
import { orderApi } from '@/utils/api/orders'
import { openApp } from '@tests/kit'
import { Mall } from '../../engine'
import { minuteMs } from '../../engine/format'
import { addresses } from '../people/addresses'
import { demoPeople, people } from '../people/people'
import { kindOrders } from './kindOrders'
import { orderRecord } from './orderReplies'
import { orders } from './orders'
import { queuedOrders } from './queuedOrders'
import { staffedStore } from '../shops/stores'
import { paidFor, refunds } from './refunds'

function buy(data: object, now = () => Date.now()) {
  const mall = new Mall(now)
  const buyer = mall.of(people).byId(demoPeople.shopper.user_id)
  if (!buyer) throw new Error('the shopper is gone')
  const [address] = mall.of(addresses).of(buyer.user_id)
  const { order } = mall
    .of(orders)
    .create(buyer, { goods_id: 3, address_id: address?.id, ...data }, 'buy_now')
  return { mall, order }
}

it.each([
  '/plugins/group_buy/orderList',
  '/plugins/bargain/myActive',
  '/plugins2/MiniMall/order/buyerOrderList',
  '/customAddons2/SuperOrder/My/OrderCenter/myOrder',
  '/customAddons4/LeaseMallGoods/order/index',
  '/plugins/score_mall/buyList',
])('has the same orders after a look at %s', async (address) => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  const count = async () => (await orderApi.list({ page: 1, limit: 10, order_status: 999 })).row_count
  const before = await count()
  await app.open(address)
  expect(await count()).toBe(before)
})

it('lists what was just bought above an add-on’s examples', () => {
  const { mall, order } = buy({ marketing_type: 'CardCoupons' })
  const [newest, ...others] = mall.of(kindOrders('CardCoupons', 601, [3])).ofUser(order.userId)
  expect([newest, others.length]).toEqual([order, 6])
})

it('says how an order gets to its buyer as it was chosen', () => {
  for (const way of Object.values(ShippingType)) {
    const { mall, order } = buy({ shipping_type: way })
    expect(orderRecord(order, mall).shipping_type).toBe(way)
  }
})

it('sends what a group buys once the group is full', () => {
  let now = Date.now()
  queuedOrders('TestGroup', 601, [3])
  const { mall, order } = buy({ marketing_type: 'TestGroup' }, () => now)
  const book = mall.of(orders)
  order.paidAt = now
  now += 5 * minuteMs
  expect(book.statusOf(order)).toBe(OrderStatus.paid)
  book.add({ ...order, id: mall.nextId(), userId: demoPeople.promoter.user_id, paidAt: now })
  expect(book.statusOf(order)).toBe(OrderStatus.paid)
  now += 5 * minuteMs
  expect(book.statusOf(order)).toBe(OrderStatus.shipped)
})

it('pays back what was paid, without what is still owed', () => {
  const { order } = buy({})
  const [line] = order.price.lines
  if (!line) throw new Error('nothing was bought')
  expect(paidFor({ ...order, credit: 5_000 }, line)).toBe(paidFor(order, line) - 5_000)
})

it('owes a store what it has sold today, until its buyer has the money back', () => {
  const { mall, order } = buy({ store_id: staffedStore })
  const cases = mall.of(refunds)
  const before = cases.unsettledOf(staffedStore)
  order.paidAt = mall.now()
  expect(cases.unsettledOf(staffedStore) - before).toBe(order.price.total)
  const refund = cases.askBefore(order, 0, RefundType.money, '不想要了')
  if (refund) cases.agree(refund)
  expect(cases.unsettledOf(staffedStore) - before).toBe(order.price.shipping)
})
