/*
 * Shows what a member earns from the orders of their team: green points, the coupons these turn
 * into, and for store owners a pool weighted by turnover. The state of points is worked out from
 * the order's age each time it is asked for, and the account and the points list use the same rule
 * so that they agree. The pool works on weeks instead, and counts coupons for settled weeks alone.
 */
import { corvelloApi, ScoreState } from '@/routes/customAddons2/Corvello/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { ownEntries, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { stores } from '../../stock/shops/stores'
import { perCent, sumOf, teamOrdersOf, teamWeeksOf, type TeamOrder } from '../../stock/people/teamOrders'
import { logRow } from '../assets'

sample('/customAddons2/Corvello/greenPointsDetails/index', {}, { title: `${sideAccounts.greenScore}明细` })
sample('/customAddons2/Corvello/consumerCoupon/index', {}, { title: '我的消费券' })
sample('/customAddons2/Corvello/merchantAccelerationPool/index', {}, { title: '商家加速池' })

/** Every order of a friend brings green points; after so many days they are turned into something else. */
const daysToConversion = 60
/**
 * An order of 10000 cents brings 2000, a fifth of its amount.
 */
const pointsOf = ({ cents }: TeamOrder) => perCent(cents, 20)

const stateNames = { 1: '待结算', 2: '已结算', 3: '已转换' }
/**
 * Nothing is stored: the state follows from the order and the present time. An unsettled order
 * stays waiting however old it is.
 */
function stateOf({ isSettled, at }: TeamOrder, visit: Visit) {
  if (!isSettled) return ScoreState.waiting
  // An order counts as converted from the moment it is exactly 60 days old, since the comparison
  // is strict.
  return at > visit.now - daysToConversion * dayMs ? ScoreState.settled : ScoreState.converted
}
const pointsThatAre = (state: ScoreState, visit: Visit) =>
  teamOrdersOf(visit).filter((order) => stateOf(order, visit) === state)

answer(corvelloApi.account, (_, visit) => ({
  green_score_custom_name: sideAccounts.greenScore,
  green_score: priceText(sumOf(pointsThatAre(ScoreState.settled, visit), pointsOf)),
  voucher: priceText(visit.of(sideWallet).holds(visit.user.user_id, 'consumerCoupon')),
  can_withdraw: 1,
}))

answer(corvelloApi.greenPoints, ({ type, ...page }, visit) => {
  // A type that matches no state falls back to the waiting points.
  const state = Object.values(ScoreState).find((one) => one === type) ?? ScoreState.waiting
  const isConverted = state === ScoreState.converted
  // The id is just the place within the chosen state, so the same order can get another one later;
  // order_no is what identifies it. Converted points are shown as leaving the account.
  return paged(
    pointsThatAre(state, visit).map((order, index) => ({
      id: index + 1,
      title: isConverted ? '转换为消费券' : `${order.buyer.nickname}购物赠送`,
      change_type: isConverted ? 'sub' : 'add',
      amount: priceText(pointsOf(order)),
      settle_status_text: stateNames[state],
      order_no: order.no,
      time: order.time,
    })),
    page,
  )
})

answer(corvelloApi.coupons, (page, visit) =>
  paged(
    ownEntries('consumerCoupon', visit).map((entry) => {
      const { id, desc, change_type, change_num } = logRow('consumerCoupon', entry)
      const time = timeText(entry.time)
      return { id, title: desc, change_type, amount: change_num, order_no: entry.orderNo, time }
    }),
    page,
  ),
)

/** The coupons that a turnover is converted into, and its weight in the pool. */
const couponsFor = ({ cents }: { cents: number }) => perCent(cents, 10)
/**
 * One weight for each full 100 yuan, the rest being dropped: 25900 cents weigh 2, 9900 weigh 0.
 */
const weightOf = (cents: number) => Math.floor(cents / 10_000)

answer(corvelloApi.pool, (_, visit) => {
  const { user } = visit
  const store = visit.of(stores).find(({ ownerId }) => ownerId === user.user_id) ?? refuse('您还不是商家')
  const weeks = teamWeeksOf(visit)
  // Today means the last 24 hours up to now, not the time since midnight.
  const today = sumOf(
    teamOrdersOf(visit).filter(({ at }) => at > visit.now - dayMs),
    ({ cents }) => cents,
  )
  // Turnover takes in the running week, coupons only settled ones, so the coupon total can be less
  // than a tenth of the turnover shown. The day's weight is taken from cents, before they become
  // text.
  return {
    store: { store_name: store.name, logo_img: '/static/store/1.svg', user_id: user.user_id },
    total_turnover: priceText(sumOf(weeks, ({ cents }) => cents)),
    day_turnover: priceText(today),
    total_trans_voucher: priceText(
      sumOf(
        weeks.filter(({ isSettled }) => isSettled),
        couponsFor,
      ),
    ),
    day_weight: weightOf(today),
    cycle_text: '每周一结算',
    rule_text: '营业额每满100元计1个权重，每周按权重将加速池转换为消费券。',
  }
})

answer(corvelloApi.poolLog, (page, visit) =>
  paged(
    teamWeeksOf(visit)
      .filter(({ isSettled }) => isSettled)
      .map((week) => ({
        id: week.no,
        text: `第${week.no}周结算`,
        trans_voucher: priceText(couponsFor(week)),
        weight: weightOf(week.cents),
        settle_time: Math.floor(week.endsAt / 1000),
      })),
    page,
  ),
)
