/*
 * Answers a member's income page, the list of incomes and the list of orders behind them. One
 * ledger built from the team's orders feeds all three, so the sums and the rows come from the same
 * source. Both lists narrow by status in the same way and then page the result.
 */
import { selfOrderApi, SettleFilter } from '@/routes/plugins/SelfOrder/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, pricedGoods, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/plugins/SelfOrder/detail', {}, { title: '自营商城收益' })
sample('/plugins/SelfOrder/index')

/** What a member keeps of what is sold in a mall of their own. */
const income = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 12))

answer(selfOrderApi.info, (_, visit) => {
  const { settled, unsettled, total } = income.sums(visit)
  const { user_id, nickname, avatar_url, level_name } = visit.user
  const person = { user_id, nickname, avatar_url, level_name }
  return { ...person, settled_income: settled, unsettled_income: unsettled, total_income: total }
})

/**
 * The order list spreads this row and adds to it, so a field changed here changes in both lists.
 */
const record = (order: ReturnType<typeof income.records>[number]) => ({
  order_no: order.no,
  user: { nickname: order.buyer.nickname, avatar_url: order.buyer.avatar_url },
  order_money: order.price,
  income: order.amount,
  created_at: order.time,
})

answer(selfOrderApi.incomes, ({ status, ...page }, visit) =>
  paged(income.records(visit, status, SettleFilter).map(record), page),
)

// The keyword is sought in the order number and the goods name joined by a space, and letter case
// matters. The empty default matches every order.
answer(selfOrderApi.orders, ({ status, keyword = '', ...page }, visit) =>
  paged(
    income
      .records(visit, status, SettleFilter)
      .filter(({ no, goods_name }) => `${no} ${goods_name}`.includes(keyword))
      .map((order) => ({
        ...record(order),
        id: order.at,
        status_text: order.status_text,
        detail: pricedGoods(order),
      })),
    page,
  ),
)
