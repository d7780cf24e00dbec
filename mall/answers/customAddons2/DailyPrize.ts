/*
 * Answers the sign-in prize page out of two sources: the visitor's team orders, which put money
 * aside, and the recorded sign-in days, which pay it out again. No balance is stored. totalsOf
 * works both sums out afresh for each request, so a new order or a new sign-in shows at once in
 * the account, the calendar and the lists.
 */
import { dailyPrizeApi } from '@/routes/customAddons2/DailyPrize/api'
import { answer, refuse, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { signInDays } from '../../stock/campaigns/signInDays'
import { perCent, piecesOf, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons2/DailyPrize/index', {}, { title: '每日领奖' })
sample('/customAddons2/DailyPrize/RecordList')

const days = signInDays('prize')
const centsADay = 188

/** Each order freezes a tenth of its price; every sign-in releases some of it. */
const frozenBy = ({ cents }: { cents: number }) => perCent(cents, 10)

function totalsOf(visit: Visit) {
  // Ten orders' shares worth 1000 cents and five sign-ins give 940 released and 60 still frozen.
  // The floor of zero covers more sign-in days than the orders can pay for.
  const released = days.times(visit).length * centsADay
  return { released, frozen: Math.max(0, sumOf(teamOrdersOf(visit), frozenBy) - released) }
}

const releasesOf = (visit: Visit) =>
  days.times(visit).map((time) => ({
    id: time,
    text: '每日签到',
    change_money: priceText(centsADay),
    time: timeText(time),
  }))

answer(dailyPrizeApi.account, (_, visit) => ({
  total_sign_day: days.times(visit).length,
  total_unfrozen_amount: priceText(totalsOf(visit).released),
  frozen_amount: priceText(totalsOf(visit).frozen),
  rule: '<p>消费所得的流量先行冻结，每天签到释放一部分，释放后即可使用。</p>',
}))

answer(dailyPrizeApi.month, ({ month }, visit) => {
  const { sign_in_day, can_sign } = days.month(visit, month)
  // The same limit as in signIn, so the calendar does not offer a day that would be refused.
  return { sign_in_day, can_sign: can_sign && totalsOf(visit).frozen >= centsADay }
})

answer(dailyPrizeApi.signIn, (_, visit) => {
  // Must come before days.sign, or a refused visitor would still have the day recorded. With 60
  // cents left the visitor waits until further orders lift the frozen sum to 188.
  if (totalsOf(visit).frozen < centsADay) refuse('暂无可领取的流量')
  days.sign(visit)
  return { change_money: priceText(centsADay) }
})

answer(dailyPrizeApi.signIns, (page, visit) => paged(releasesOf(visit), page))

answer(dailyPrizeApi.released, (page, visit) =>
  paged(
    releasesOf(visit).map((release) => ({ ...release, change_type: 'add' })),
    page,
  ),
)

answer(dailyPrizeApi.frozen, (page, visit) =>
  paged(
    teamOrdersOf(visit).map((order, index) => ({
      id: index + 1,
      text: '消费奖励',
      change_type: 'add',
      change_money: priceText(frozenBy(order)),
      commission: {
        goods_name: order.goods_name,
        num: piecesOf(order),
        order_no: order.no,
      },
      time: order.time,
    })),
    page,
  ),
)
