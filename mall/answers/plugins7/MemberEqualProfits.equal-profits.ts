/*
 * Registers the same two answers, a summary and a list of profits, for every api in
 * equalProfitsApis. They share one profit object built from the visitor's team orders, so the apis
 * show the same figures whichever is asked.
 */
import { equalProfitsApis } from '@/routes/plugins7/MemberEqualProfits/api'
import { answer } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

const page = '/plugins7/MemberEqualProfits/index'
sample(page, {}, { title: '会员平级收入', as: 'promoter' })
sample(page, { type: 'equal_profits', name: '平级收入' }, { title: '平级收入', as: 'promoter' })

/**
 * Kept as a function of its own because the rewards and yesterday's sum both need it; 5 percent of
 * 2000 cents is 100.
 */
const profitOf = ({ cents }: TeamOrder) => perCent(cents, 5)
const profit = rewards(teamOrdersOf, profitOf)

for (const api of equalProfitsApis.values()) {
  answer(api.info, (_, visit) => {
    const { unsettled, settled, total } = profit.sums(visit)
    // Covers the 24 hours before now, not a calendar day: at 15:00 it reaches back to 15:00 the
    // day before.
    const isYesterdays = ({ settlesAt }: TeamOrder) => settlesAt < visit.now && settlesAt > visit.now - dayMs
    // The user's fields are spread first, so the ones named below win.
    return {
      ...visit.user,
      agent_level: '市级代理',
      un_settle_commission: unsettled,
      settle_commission: settled,
      yesterday_settle_commission: priceText(sumOf(teamOrdersOf(visit).filter(isYesterdays), profitOf)),
      total_commission: total,
    }
  })

  answer(api.profits, (query, visit) =>
    paged(
      profit.records(visit).map((order) => ({
        order_no: order.no,
        amount: order.price,
        commission: order.amount,
        type: '平级奖励',
        user_id: order.buyer.id,
        order_user_avatar_url: order.buyer.avatar_url,
        order_user_nickname: order.buyer.nickname,
        order_created_at: order.seconds,
        settle_status: '',
        is_settle: Number(order.isSettled),
      })),
      query,
    ),
  )
}
