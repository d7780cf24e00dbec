/*
 * Shows a member the rewards earned on the team's orders, as two sums and as a paged list. Both
 * come from the same bonus object, so the rate and the split into settled and unsettled are
 * decided in one place.
 */
import { IsSettle, memberRewardApi } from '@/routes/customAddons4/MemberReward/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons4/MemberReward/member-reward/index', {}, { title: '会员奖励' })
sample('/customAddons4/MemberReward/platform-order/index', { daysNumber: 30, enableJump: 'true' })

/**
 * The reward is reckoned on the order's cents: 10000 cents at 3 per cent bring 300.
 */
const bonus = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 3))

answer(memberRewardApi.summary, (_, visit) => {
  const { nickname, avatar_url, user_id, level_name } = visit.user
  const { settled, unsettled } = bonus.sums(visit)
  return {
    info: { nickname, avatar_url, user_id, level_name, total_money: settled, frozen_money: unsettled },
  }
})

// The page's own IsSettle values are handed over so that records can match is_settle against them.
answer(memberRewardApi.rewards, ({ is_settle, ...page }, visit) =>
  paged(
    bonus
      .records(visit, is_settle, { settled: IsSettle.settled, unsettled: IsSettle.pending })
      .map(({ no, buyer, amount, seconds }) => ({
        award_text: '直推奖励',
        money: amount,
        created_at: seconds,
        order_info: { order_no: no, base_user: { nickname: buyer.nickname, id: buyer.id } },
      })),
    page,
  ),
)
