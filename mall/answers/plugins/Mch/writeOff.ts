/*
 * Lets a merchant's clerk hand over pickup orders: find turns a scanned or typed code into an
 * order id, order shows that order, and writeOff marks it received, after which historyList
 * includes it. All four work on the pickup orders of the one staffed merchant.
 */
import { NoPickup } from '@/modules/writeOff/noPickup'
import { merchantApi, merchantClerkApi } from '@/routes/plugins/Mch/api'
import { OrderStatus } from '@/utils/api/records/order'
import { answer, refuse, type Visit } from '../../../engine'
import { sample } from '../../../engine/samples'
import { staffedMerchant } from '../../../stock/shops/merchants'
import { orderById } from '../../../stock/orders/orderBook'
import { orderRecord, orderTexts } from '../../../stock/orders/orderReplies'
import { orders, type Order } from '../../../stock/orders/orders'
import { writeOffs } from '../../../stock/orders/writeOffs'

sample('/plugins/Mch/writeoff/index', {}, { title: '商户核销' })
sample('/plugins/Mch/writeoff/detail', { id: 15 })
sample('/plugins/Mch/writeoff/historyList')
sample('/plugins/Mch/writeoff/nofond', { type: 1 })
sample('/plugins/Mch/writeoff/nofond', { type: 3 })

const pickups = (visit: Visit) =>
  visit.of(orders).all.filter(({ isPickup, mchId }) => isPickup && mchId === staffedMerchant)

/**
 * `caller` runs before the lookup and its result is dropped, so it is there for its check on the
 * visitor. Both the order page and the write-off pass through here.
 */
function pickup(id: number, visit: Visit) {
  visit.of(writeOffs).caller(visit)
  return orderById(pickups(visit), id)
}
const isWaiting = (order: Order, visit: Visit) => visit.of(orders).statusOf(order) === OrderStatus.paid

answer(merchantClerkApi.find, ({ clerk_code }, visit) => {
  // Failures here are answered with a type for the page to show, not refused. The order of the
  // tests decides which one is reported: no clerk, then a code that isn't all digits, then no
  // order.
  if (!visit.of(writeOffs).isClerk(visit.user)) return { order_id: 0, type: NoPickup.notClerk }
  if (!/^\d+$/.test(clerk_code)) return { order_id: 0, type: NoPickup.unreadable }
  // Either the order id or its write-off code will do. They are compared as text, so an id of 15
  // isn't found by 015.
  const codesOf = (order: Order) => [String(order.id), visit.of(writeOffs).codeOf(order)]
  // An order that has already been written off counts as not found.
  const found = pickups(visit).find((order) => codesOf(order).includes(clerk_code) && isWaiting(order, visit))
  return found ? { order_id: found.id } : { order_id: 0, type: NoPickup.noOrder }
})

answer(merchantClerkApi.order, ({ id }, visit) => {
  const order = pickup(id, visit)
  const {
    mall_name = '',
    mall_logo,
    detail,
    pay_money,
    created_at,
    pay_time = '',
  } = orderRecord(order, visit.mall)
  return {
    id: order.id,
    store_name: mall_name,
    logo_img: mall_logo,
    detail,
    pay_money,
    created_at,
    pay_time,
    user_mobile: order.address?.mobile,
    is_waiting: isWaiting(order, visit) ? 1 : 0,
  }
})

answer(merchantClerkApi.writeOff, ({ id }, visit) => {
  const order = pickup(id, visit)
  // Tested again because the order may have changed since the clerk opened its page; this keeps a
  // second write-off from moving the time of the first.
  if (!isWaiting(order, visit)) refuse('该订单已核销或已关闭')
  // historyList selects and sorts by this time.
  order.receivedAt = visit.now
  visit.msg = '核销成功'
  return null
})

answer(merchantApi.historyList, (_, visit) => {
  visit.of(writeOffs).caller(visit)
  // `filter` makes a new array, so the sorting below, newest first, leaves the order book as it
  // was.
  const done = pickups(visit).filter(({ receivedAt }) => receivedAt)
  return {
    list: done
      .sort((a, b) => b.receivedAt - a.receivedAt)
      .map((order) => ({ ...orderRecord(order, visit.mall), order_id: order.id })),
    ...orderTexts,
  }
})
