/*
 * Handles lease orders from preview to closing, and the income that they bring. Creation prices
 * the request, settles whether the order uses up or earns an activity right, makes the order and
 * records the outcome in leaseOrders. The account and income lists read commission and score from
 * one merged list of orders.
 */
import { leaseApi } from '@/editions/lease/leaseApi'
import { leaseIncomeApi } from '@/routes/customAddons/Lease/api'
import { answer, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { leaseOrders } from '../../stock/orders/leaseOrders'
import { orders } from '../../stock/orders/orders'
import { perCent, teamOrdersOf, type Rewarded } from '../../stock/people/teamOrders'
import { create, preview } from '../trade'

answer(leaseApi.order.preview, (request, visit) => {
  const { marketing, address_info, group_order_goods, total_pay_money } = preview(request, visit)
  return {
    address_info,
    group_order_goods,
    total_pay_money,
    // Neither coupons nor points count for leases.
    marketing: { deduct: { shipping_fee: marketing?.deduct?.shipping_fee } },
    shipping_type: 1,
    shipping_type_list: { 1: '快递配送' },
    comconfirm_content: '购买本商品可获得一次活动参与权益，是否参与？',
  }
})
answer(leaseApi.order.create, (request, visit) => {
  const { data, type } = request
  const { lines } = visit.of(orders).price(visit.user, data, type)
  // A right is either used or earned by an order, never both: the shopper's wish to join counts
  // only when the order takes no right.
  const takesRight = visit.of(leaseOrders).takesRight(lines, visit.user.user_id)
  const givesRight = !takesRight && data.is_join_activity === 1
  // The order has to exist before it can be looked up and kept. It is kept as 'sub' when it uses a
  // right, as 'add' when it earns one and with no change otherwise.
  const made = create(request, visit)
  const order = visit.of(orders).find(made.order_id)
  visit.of(leaseOrders).keep(order, takesRight ? 'sub' : givesRight ? 'add' : undefined)
  const route = givesRight ? '/customAddons/LeaseMall/activity' : '/customAddons/LeaseMall/my'
  return { ...made, pay_success_page: JSON.stringify({ route }) }
})
answer(leaseApi.order.close, ({ order_id }, visit) => {
  const book = visit.of(orders)
  // Each order is fetched through the shopper's own id before it is cancelled.
  for (const id of order_id) book.cancel(book.own(visit.user.user_id, id))
  return null
})

sample('/customAddons/Lease/index', {}, { title: '租赁收益' })

/**
 * The spread builds a new array, so sorting leaves the sources untouched. The times are compared
 * as text, latest first.
 */
const ordersBelow = (visit: Visit) =>
  [...visit.of(leaseOrders).broughtBy(visit.user.user_id), ...teamOrdersOf(visit)].sort((one, other) =>
    other.time.localeCompare(one.time),
  )
const commission = rewards(ordersBelow, ({ cents }) => perCent(cents, 6))
/**
 * One point for every full 1000 cents: an order of 25990 cents gives 25.
 */
const score = rewards(ordersBelow, ({ cents }: Rewarded) => Math.floor(cents / 1000), Number)

answer(leaseApi.account, (_, visit) => ({
  ...visit.of(leaseOrders).rightsOf(visit.user.user_id),
  commission: commission.sums(visit).settled,
  froze_commission: commission.sums(visit).unsettled,
  score: score.sums(visit).settled,
}))
answer(leaseIncomeApi.capital, ({ type, status, ...page }, visit) => {
  const states = { settled: 1, unsettled: 0 }
  // Type 1 lists the commission; any other type lists the score.
  const earned = type === 1 ? commission : score
  return paged(
    earned.records(visit, status, states).map(({ buyer: { id, nickname, avatar_url }, ...order }, index) => ({
      id: index + 1,
      conUser: { id, nickname, avatar_url },
      order_time: order.time,
      order_no: order.no,
      pay_money: order.price,
      capital_text: '租赁订单奖励',
      desc: `第${(index % 3) + 1}期`,
      // One of them has been taken back.
      change_type: index === 2 ? 'sub' : 'add',
      change_num: order.amount,
    })),
    page,
  )
})
