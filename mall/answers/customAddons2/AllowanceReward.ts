/*
 * Answers an allowance overview and its list, both based on the team's orders at one percent each.
 * One rewards object supplies the total and the filtered records, while the figure for the last
 * day is summed here directly.
 */
import { allowanceApi } from '@/routes/customAddons2/AllowanceReward/api'
import { answer } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { isWithin } from '../../stock/people/teamFigures'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons2/AllowanceReward/index', {}, { title: '辅导津贴', as: 'promoter' })

const allowanceOf = ({ cents }: TeamOrder) => perCent(cents, 1)
/**
 * Joins the source of orders to the share taken from each; its totals and amounts go out as they
 * come, without priceText.
 */
const allowance = rewards(teamOrdersOf, allowanceOf)

answer(allowanceApi.summary, (_, visit) => ({
  user: { nickname: visit.user.nickname, avatar_url: visit.user.avatar_url },
  user_id: visit.user.user_id,
  level_name: '二级辅导员',
  last_commission: priceText(
    sumOf(
      teamOrdersOf(visit).filter(({ at }) => at > visit.now - dayMs),
      allowanceOf,
    ),
  ),
  commission: allowance.sums(visit).total,
}))

answer(allowanceApi.allowances, ({ status, start, end, ...page }, visit) =>
  paged(
    allowance
      .records(visit, status, { settled: 1, unsettled: 0 })
      .filter(isWithin({ startDate: start, endDate: end }))
      .map((order) => ({
        product_time: order.seconds,
        rewardUser: order.buyer,
        status: Number(order.isSettled),
        commission: order.amount,
      })),
    page,
  ),
)
