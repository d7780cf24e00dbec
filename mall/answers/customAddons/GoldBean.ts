/*
 * Shows the beans that team orders bring and the money paid out for them. Two reward books run
 * over the same teamOrdersOf list, one for beans and one for money, and the list handler joins
 * them by order number.
 */
import { goldBeanApi, SettlementFilter } from '@/routes/customAddons/GoldBean/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons/GoldBean/index', {}, { title: '金豆' })

/** The beans that an order brings, and the money that they become once it is settled. */
const beans = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 15))
/**
 * Of an order of 10000 cents, 1500 become beans and 1200 are paid out.
 */
const payout = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 12))

const kinds = [
  { change_type: 1, reward_text: '购物奖励' },
  { change_type: 2, reward_text: '直推奖励' },
  { change_type: 5, reward_text: '团队奖励' },
] as const

answer(goldBeanApi.getInfo, (_, visit) => ({
  custom_name: '金豆',
  total_frozen_amount: beans.sums(visit).total,
  total_unfrozen_amount: payout.sums(visit).settled,
  frozen_amount: beans.sums(visit).unsettled,
}))

answer(goldBeanApi.getList, ({ settlement_status, ...page }, visit) => {
  // Payouts are keyed by order number, so a bean row finds its money whatever its position; an
  // order without a payout record shows zero.
  const paid = new Map(payout.records(visit).map(({ no, amount }) => [no, amount]))
  return paged(
    beans.records(visit, settlement_status, SettlementFilter).map((order, index) => ({
      id: index + 1,
      user: order.buyer,
      ...(kinds[index % kinds.length] ?? kinds[0]),
      order_created_at: order.seconds,
      order_no: order.no,
      original_goods_price: order.price,
      change_money: order.isSettled ? `-${order.amount}` : order.amount,
      settlement_status: Number(order.isSettled),
      actual_money: paid.get(order.no) ?? priceText(0),
      is_tip: !order.isSettled && index === 0,
    })),
    page,
  )
})
