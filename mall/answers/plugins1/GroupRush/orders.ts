/*
 * Takes a group order from creation through payment to the success page, and lends its order book
 * and reply shape to the reward calls. The orders live in rushOrders, while leaders notes for each
 * new order whose group it joined and is read again once the order is paid. A group id is the
 * order id raised by firstGroup, so the success page has to tell the two kinds of id apart.
 */
import { groupRushApi } from '@/routes/plugins1/GroupRush/api'
import { addonCalls } from '@/utils/api/addons'
import { GroupStatus } from '@/utils/api/records/groupOrder'
import type { OrderData } from '@/utils/api/records/checkout'
import { answer, slice, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { orders, type Order } from '../../../stock/orders/orders'
import { queuedOrders } from '../../../stock/orders/queuedOrders'
import { receiverOf } from '../../../stock/people/addresses'
import { create } from '../../trade'
import { activitiesOf } from './goods'

/**
 * The samples below count from this number, which is also given to rushOrders, so they move along
 * when it changes.
 */
const firstOrder = 811
sample('/plugins1/GroupRush/order/list')
sample('/plugins1/GroupRush/listDetail', { id: firstOrder + 2 })
sample('/plugins1/GroupRush/paySuccess', { order_id: firstOrder + 4 })
sample('/plugins1/GroupRush/award_pay', { order_id: firstOrder + 2, activity_id: 1 })

export const rushOrders = queuedOrders('GroupRush', firstOrder, [1, 12, 3, 8, 5, 27])

/**
 * Matches the goods of the order's first line against the current activities. Goods that are no
 * longer among them, or an order without lines, fall back to activity 1.
 */
export function activityOf({ price }: Order, visit: Visit) {
  return activitiesOf(visit).find(({ goods }) => goods.id === price.lines[0]?.goodsId)?.id ?? 1
}

/**
 * num is undefined for an order without lines; the reward calls read that as 1.
 */
export function orderReply(order: Order, visit: Visit) {
  const num = order.price.lines[0]?.count
  return { ...visit.of(rushOrders).reply(order), activity_id: activityOf(order, visit), num }
}

/** Whose group an order has joined. */
const leaders = slice(() => new Map<number, number>())
/** Groups are numbered apart from the orders that open them. */
const firstGroup = 1_000_000

answer(addonCalls.GroupRush.create, (body, visit) => {
  // marketing_type stands after the spread, so it overrides whatever the body carried.
  const data: OrderData = { ...(body.data as OrderData), marketing_type: 'GroupRush' }
  const made = create({ ...body, data }, visit)
  // Can only follow create, which gives the order its id. Without a group owner this stores 0 or
  // NaN, both falsy, which paidSuccess relies on.
  visit.of(leaders).set(made.order_id, Number(data.group_owner_id))
  // Order 815 opens group 1,000,815.
  return { ...made, open_group_id: firstGroup + made.order_id, is_system: 1 }
})

answer(groupRushApi.groupOrderList, ({ group_status, ...page }, visit) => {
  const unpaid = -1
  // The page sends -1 for unpaid orders, which is translated to the book's own status. An empty
  // status means all orders and is tested on the raw value below, because Number('') would give 0.
  const wanted = Number(group_status) === unpaid ? GroupStatus.unpaid : Number(group_status)
  const book = visit.of(rushOrders)
  const own = book
    .ofUser(visit.user.user_id)
    .filter((order) => group_status === '' || book.statusOf(order) === wanted)
  return paged(
    own.map((order) => orderReply(order, visit)),
    page,
  )
})

answer(groupRushApi.order, ({ id }, visit) => {
  const order = visit.of(rushOrders).own(visit, id)
  return { order: orderReply(order, visit), address: order.address && receiverOf(order.address) }
})

answer(groupRushApi.toPay, ({ id }, visit) => {
  const { no, id: trade_id } = visit.of(orders).openTrade([visit.of(rushOrders).own(visit, id).id])
  return { trade_no: no, trade_id, rand_rule: [] }
})

answer(groupRushApi.paidSuccess, ({ order_id, is_system }, visit) => {
  const book = visit.of(rushOrders)
  // When is_system is present, order_id is really a group id: 1,000,815 - 1,000,000 = 815. Without
  // it the id is used as it is.
  const order = book.own(visit, order_id - (is_system === undefined ? 0 : firstGroup))
  const { goods, created_at, total_pay_price, group_status, group_status_text } = book.reply(order)
  // commander_id falls back with || and not ??, so that a stored 0 or NaN also makes the buyer the
  // leader.
  return {
    goods_name: goods?.goods_name ?? '',
    cover_pic: goods?.cover_pic ?? '',
    money: total_pay_price,
    order_status_msg: group_status === GroupStatus.joining ? '等待成团' : group_status_text,
    surplus_second: book.secondsLeft(order),
    counts: book.waiting,
    created_at,
    activity_id: activityOf(order, visit),
    commander_id: visit.of(leaders).get(order.id) || order.userId,
  }
})
