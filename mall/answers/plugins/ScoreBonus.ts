/*
 * Shows the score bonus a visitor draws from the team's weekly turnover: the state of the running
 * week, and a log of settled ones. All figures are derived from teamWeeksOf at each request, so
 * nothing is stored here and both answers agree on what a week's share is.
 */
import { scoreBonusApi, SettleMethod, settleCircles } from '@/routes/plugins/public/ScoreBonus/api'
import { answer, type Visit } from '../../engine'
import { dayText, isBetween, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { memberLevels } from '../../stock/people/people'
import { perCent, sumOf, teamWeeksOf, type TeamWeek } from '../../stock/people/teamOrders'

// Promoters share by weight, others by reaching a target.
sample('/plugins/public/ScoreBonus/index')
sample('/plugins/public/ScoreBonus/index', {}, { as: 'promoter' })

const poolOf = ({ cents }: TeamWeek) => perCent(cents, 20)
/**
 * With a turnover of 100,000 cents the pool is 20,000 and the share a quarter of that, 5,000.
 */
const shareOf = (week: TeamWeek) => perCent(poolOf(week), 25)
/**
 * Whether the visitor's level earns anything decides the method, both in the state and in the
 * wording of the log.
 */
const byWeight = ({ user }: Visit) => memberLevels[user.level].earns > 0
const pastWeeks = (visit: Visit) => teamWeeksOf(visit).filter(({ isSettled }) => isSettled)

answer(scoreBonusApi.state, (_, visit) => {
  const { nickname, user_id, avatar_url, level } = visit.user
  // Relies on teamWeeksOf listing the current week first and older ones after it; past[0] below is
  // likewise taken as the latest settlement. With no weeks at all, the date is empty and the sums
  // are zero.
  const [running] = teamWeeksOf(visit)
  const past = pastWeeks(visit)
  return {
    title: '积分分红',
    nickname,
    user_id,
    avatar_url,
    settle_date: running ? dayText(running.endsAt) : '',
    is_hidden_bonus: false,
    settle_bonus: priceText(running ? shareOf(running) : 0),
    bonus_pool: priceText(running ? poolOf(running) : 0),
    settle_method: byWeight(visit) ? SettleMethod.weight : SettleMethod.target,
    score: level * 340,
    target_score: 1000,
    weight: level,
    over_settle_bonus: priceText(past[0] ? shareOf(past[0]) : 0),
    over_settle_bonus_total: priceText(sumOf(past, shareOf)),
  }
})

/** Every fourth settlement is a month's, the others are a week's. */
const circleOf = ({ no }: TeamWeek) => (no % 4 === 0 ? 3 : 2)

answer(scoreBonusApi.logs, ({ settle_circle, start, end, ...page }, visit) => {
  const asked = settle_circle
  // Without a settle_circle all circles pass. Otherwise the comparison is strict, so it must be a
  // number: week 8 belongs to circle 3, week 9 to circle 2. The period is tested against the day
  // the week ends.
  const settled = pastWeeks(visit).filter(
    (week) => (!asked || circleOf(week) === asked) && isBetween(dayText(week.endsAt), start, end),
  )
  // The method text follows the visitor's present level, so a change of level rewords older rows
  // too.
  return paged(
    settled.map((week) => ({
      id: week.no,
      settle_method_text: byWeight(visit) ? '个人权重' : '达标瓜分',
      bonus_circle_text: settleCircles[circleOf(week)] ?? '',
      created_at_text: timeText(week.endsAt),
      change_type: 'add',
      commission: priceText(shareOf(week)),
    })),
    page,
  )
})
