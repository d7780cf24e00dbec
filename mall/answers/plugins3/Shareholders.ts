/*
 * Shows an approved shareholder the rewards earned from the team's weeks, and leaves the member
 * and order lists to shared answers. The reward object is built once from the weeks and the rate.
 * Both the sums in the centre and the paged records come from it, so the two rest on the same
 * figures.
 */
import { ShareholderFilter, shareholdersApi } from '@/routes/plugins3/Shareholders/api'
import { ApplyStep } from '@/utils/api/records/recruitment'
import { answer, refuse } from '../../engine'
import { dayText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { levelIn } from '../../stock/people/levelRights'
import { rewards } from '../../stock/money/rewards'
import { shareStanding } from '../../stock/people/shareholders'
import { teamMemberList, teamOrderList } from '../../stock/people/teamFigures'
import { perCent, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/plugins3/Shareholders/index', {}, { as: 'promoter' })
sample('/plugins3/Shareholders/team_performance', {}, { as: 'promoter' })

/** In per cent. */
const rate = 3
/**
 * The reward is worked out in cents: a week of 50,000 cents at 3 per cent brings 1,500.
 */
const reward = rewards(teamWeeksOf, ({ cents }) => perCent(cents, rate))

answer(shareholdersApi.centre, (_, visit) => {
  const { step } = shareStanding(visit)
  // Only the approved step gets past this point. An application under review has its own message,
  // and every other step reads as not being a shareholder yet.
  if (step !== ApplyStep.approved) {
    refuse(step === ApplyStep.underReview ? '您的申请正在审核中' : '您还不是股东，是否去申请？')
  }
  const { user_id, nickname, avatar_url } = visit.user
  const { settled, unsettled, total } = reward.sums(visit)
  return {
    user_id,
    nickname,
    avatar_url,
    level_name: levelIn('boss'),
    total_reward: total,
    settled_reward: settled,
    unsettled_reward: unsettled,
  }
})

answer(shareholdersApi.rewards, ({ type, ...page }, visit) =>
  paged(
    reward.records(visit, type, ShareholderFilter).map((week) => ({
      id: week.no,
      start_time: dayText(week.startsAt),
      end_time: dayText(week.endsAt),
      team_achievement: week.price,
      rate,
      money: week.amount,
      is_settlement: Number(week.isSettled),
    })),
    page,
  ),
)

answer(shareholdersApi.members, teamMemberList)
answer(shareholdersApi.orders, teamOrderList)
