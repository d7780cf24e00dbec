/*
 * Answers the pages on points given for friends' orders: a summary of amounts by exchange result,
 * and a paged list of single rewards. Nothing is stored here: results follow from the visit's team
 * orders and the clock. An order has to settle first; its exchange is then pending for five days
 * before it ends in success or failure.
 */
import { quoltScoreApi, SettleStatus } from '@/routes/customAddons4/QuoltScore/api'
import { answer, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons4/QuoltScore/index', {}, { title: 'Quolt积分奖励' })

const rate = 3
const points = ({ cents }: TeamOrder) => perCent(cents, rate)
const scores = rewards(teamOrdersOf, points)

/** The other system takes a few days, and now and then refuses. */
function resultOf({ no, settlesAt }: TeamOrder, visit: Visit) {
  // Counted from settling, not from payment. Afterwards the last two digits decide, so a result
  // stays the same between visits: a number ending in 27 fails (27 % 9 is 0), one ending in 28
  // succeeds.
  if (visit.now < settlesAt + 5 * dayMs) return '兑换中'
  return Number(no.slice(-2)) % 9 === 0 ? '兑换失败' : '兑换成功'
}

answer(quoltScoreApi.getPageInfo, (_, visit) => {
  const settled = teamOrdersOf(visit).filter(({ isSettled }) => isSettled)
  // Matches on the very texts resultOf returns, so a wording changed there must be changed in
  // these calls too, or no order is counted.
  const amount = (result: string) =>
    priceText(
      sumOf(
        settled.filter((order) => resultOf(order, visit) === result),
        points,
      ),
    )
  const { user_id, nickname, avatar_url, mobile } = visit.user
  return {
    user_info: { id: user_id, nickname, avatar_url, mobile },
    exchanging_amount: amount('兑换中'),
    success_amount: amount('兑换成功'),
    fail_amount: amount('兑换失败'),
    rule_content:
      '<p>好友的订单过售后期后，按实付金额的3%赠送等值Quolt积分。</p><p>积分自动兑换到您的Quolt账户，一般需要五天。兑换失败的奖励由商城重新发放，无需操作。</p>',
  }
})

answer(quoltScoreApi.getRewardList, ({ settle_status, ...page }, visit) =>
  paged(
    scores.records(visit, settle_status, SettleStatus).map((order, index) => {
      // Without a result, the exchange time below stays undefined as well.
      const result = order.isSettled ? resultOf(order, visit) : undefined
      return {
        id: index + 1,
        order_user: order.buyer,
        reward_amount: order.amount,
        order_no: order.no,
        exchange_result: result,
        pay_time_text: order.time,
        settle_time_text: order.isSettled ? timeText(order.settlesAt) : undefined,
        exchange_time_text: result && result !== '兑换中' ? timeText(order.settlesAt + 5 * dayMs) : undefined,
      }
    }),
    page,
  ),
)
