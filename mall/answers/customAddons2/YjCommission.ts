import { yjCommissionApi } from '@/routes/customAddons2/YjCommission/api'
import { answer } from '../../engine'
import { dayText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { isIn, perCent, teamOrdersOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/customAddons2/YjCommission/index', {}, { title: '业绩提成', as: 'promoter' })
sample('/customAddons2/YjCommission/details', { cycle_id: 51 }, { as: 'promoter' })

/** In per cent. */
const rate = 3
const commission = rewards(teamWeeksOf, ({ cents }) => perCent(cents, rate))

answer(yjCommissionApi.summary, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  const { unsettled, settled, total } = commission.sums(visit)
  return {
    user_id,
    nickname,
    avatar_url,
    settle_cycle: '结算周期:每周结算',
    level_name: '金牌店长',
    store_id: 1,
    wait_settle: unsettled,
    final_settle: settled,
    all_settle: total,
  }
})

answer(yjCommissionApi.cycles, ({ settle_status, ...page }, visit) =>
  paged(
    commission.records(visit, settle_status, { settled: '1', unsettled: '0' }).map((week) => ({
      cycle_id: week.no,
      prize_date: dayText(week.endsAt),
      settle_status: week.isSettled ? '已结算' : '待结算',
      perform: week.price,
      prize: week.amount,
      award_text: `${rate}%`,
    })),
    page,
  ),
)

answer(yjCommissionApi.orders, ({ cycle_id, ...page }, visit) => {
  const week = teamWeeksOf(visit).find(({ no }) => no === Number(cycle_id))
  const orders = week ? teamOrdersOf(visit).filter(isIn(week)) : []
  return paged(
    orders.map((order) => ({
      create_time: order.time,
      status: week?.isSettled ? '已结算' : '待结算',
      avatar_url: order.buyer.avatar_url,
      nickname: order.buyer.nickname,
      user_id: order.buyer.id,
      order_no: order.no,
      goods_price: order.price,
      all_perform: order.price,
    })),
    page,
  )
})
