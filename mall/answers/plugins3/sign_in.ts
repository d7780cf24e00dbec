/*
 * Runs a daily sign-in that pays points. Signing marks the day and credits the wallet, and the
 * account, month and record calls read the same days back.
 */
import { signInApi } from '@/routes/plugins3/sign_in/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { signInDays } from '../../stock/campaigns/signInDays'
import { wallet } from '../../stock/money/wallet'

sample('/plugins3/sign_in/index', {}, { title: '每日签到' })

const days = signInDays('score')
const pointsADay = 5

answer(signInApi.account, (_, visit) => ({
  avatar_url: visit.user.avatar_url,
  continue_days: days.streak(visit),
  score: visit.of(wallet).holds(visit.user.user_id, 'score'),
  rule: `<p>每天可签到一次，每次获得 ${pointsADay} 积分。</p><p>积分可在下单时抵扣现金。</p>`,
}))

answer(signInApi.month, ({ month }, visit) => days.month(visit, month))

answer(signInApi.signIn, (_, visit) => {
  // Comes before the credit, so a sign that throws leaves the wallet untouched.
  days.sign(visit)
  visit.of(wallet).credit(visit.user.user_id, 'score', pointsADay, '每日签到', { kind: 'sign' })
  return { score: pointsADay }
})

// Times are in milliseconds: whole they serve as the id, and divided by 1000 as sign_at in
// seconds.
answer(signInApi.records, (page, visit) =>
  paged(
    days.times(visit).map((time) => ({
      id: time,
      describe: `签到获得 ${pointsADay} 积分`,
      sign_at: Math.floor(time / 1000),
    })),
    page,
  ),
)
