/*
 * Turns the contribution earned on team orders into income and mall points. Contribution is not
 * kept as a balance: it is derived from the orders, and the stored conversions are subtracted from
 * it on each reading. Converting checks the amount against what is left, credits the two side
 * accounts and records the conversion, which lowers what is left next time.
 */
import { expense, rewardAllocateApi, SettlementStatus } from '@/routes/customAddons4/RewardAllocate/api'
import { answer, refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, priceText, readCents, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'
import { sideWallet } from '../../stock/money/sideAccounts'
import { perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'
import { centsPerPoint } from '../../stock/money/wallet'

sample('/customAddons4/RewardAllocate/index', {}, { title: '贡献值分配' })

/** In cents, for one point of contribution. */
const worth = 120
/**
 * Takes hundredths of a point and gives cents: 5000 is 50.00 points, and 5000 * 120 / 100 makes
 * 6000 cents.
 */
const valueOf = (points: number) => Math.round((points * worth) / 100)

interface Made {
  id: number
  userId: number
  /** In hundredths. */
  points: number
  /** In cents. */
  income: number
  score: number
  time: number
}

/** Four fifths go out as income, the rest as points of the mall. */
function make(mall: Mall, userId: number, points: number, time = mall.now()): Made {
  // For 5000 the value is 6000 cents, of which 4800 become income. The other 1200 are divided by
  // centsPerPoint and rounded down, so a remainder too small for a whole point is dropped.
  const income = perCent(valueOf(points), 80)
  const score = Math.floor((valueOf(points) - income) / centsPerPoint)
  return { id: mall.nextId(), userId, points, income, score, time }
}
/**
 * The demo shopper starts with 50.00 points already converted, which creditsOf takes off the
 * earliest settled orders.
 */
const conversions = slice((mall) => [make(mall, demoPeople.shopper.user_id, 5000, mall.now() - 30 * dayMs)])

const madeBy = ({ mall, user }: Visit) => mall.of(conversions).filter(({ userId }) => userId === user.user_id)

/** Newest first; what has been converted was taken from the earliest. */
function creditsOf(visit: Visit) {
  // Runs down while the orders are walked from the oldest, so the map depends on the first
  // reverse, and the second restores the order. With 5000 converted and settled orders worth 3000
  // and then 4000, the first has 0 left and the second 2000. Unsettled orders neither use it up
  // nor have anything left to convert. The copy keeps the reversal off the list teamOrdersOf
  // returned.
  let converted = sumOf(madeBy(visit), ({ points }) => points)
  return [...teamOrdersOf(visit)]
    .reverse()
    .map(({ cents, isSettled, no, time }) => {
      const points = perCent(cents, 5)
      const taken = isSettled ? Math.min(points, converted) : 0
      converted -= taken
      return { points, left: isSettled ? points - taken : 0, isSettled, no, time }
    })
    .reverse()
}
const convertible = (visit: Visit) => sumOf(creditsOf(visit), ({ left }) => left)

answer(rewardAllocateApi.credits, ({ settlement_status, ...page }, visit) => ({
  ...paged(
    creditsOf(visit)
      .filter(({ isSettled }) => isSettled === (settlement_status === SettlementStatus.settled))
      .map(({ points, left, no, time }) => ({
        contribution: priceText(points),
        contribution_value: priceText(valueOf(points)),
        transferable_amount: priceText(left),
        order_no: no,
        created_at_fmt: time,
      })),
    page,
  ),
  contribution: priceText(convertible(visit)),
  contribution_value: priceText(valueOf(convertible(visit))),
}))

answer(rewardAllocateApi.convert, ({ amount }, visit) => {
  const points = readCents(amount)
  // Written as a negation so that NaN is refused along with zero and negative amounts. The steps
  // below rely on refuse not returning.
  if (!(points > 0) || points > convertible(visit)) refuse('可转换数量不足')
  const made = make(visit.mall, visit.user.user_id, points)
  const accounts = visit.of(sideWallet)
  accounts.credit(made.userId, 'income', made.income, '贡献值转换')
  accounts.credit(made.userId, 'score', made.score, '贡献值转换')
  // Put in front to keep the newest first. Without this record the same contribution could be
  // converted again.
  visit.of(conversions).unshift(made)
  return null
})

answer(rewardAllocateApi.conversions, (page, visit) =>
  paged(
    madeBy(visit).map(({ id, points, income, score, time }) => ({
      amount: priceText(points),
      conversion_type: expense,
      conversion_type_text: '转为收入和积分',
      income_amount: priceText(income),
      points_amount: score,
      contribution_value: priceText(valueOf(points)),
      conversion_no: `ZH${timeText(time).replace(/\D/g, '')}${id}`,
      created_at_fmt: timeText(time),
    })),
    page,
  ),
)
