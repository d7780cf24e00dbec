/*
 * Turns the orders taken at venue courses into sales figures, team results and commissions, and
 * handles the payouts of those earnings. All sales figures begin in ownSales, which pairs each
 * order with its course and keeps to the courses of the caller. The calls then group the pairs by
 * lecturer, team member or goods. Payouts are kept apart from this, by the caller's group, and the
 * balance is read from the caller's own record.
 */
import { kelmontDataApi, type TeamMember } from '@/routes/customDesigns/Kelmont/pages/dataApi'
import type { Narrowed } from '@/routes/customDesigns/Kelmont/pages/listFilters'
import { kelmontIncomeApi } from '@/routes/customDesigns/Kelmont/pages/revenueCenter/api'
import { ROLES } from '@/routes/customDesigns/Kelmont/pages/store'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, isBetween, priceText, readCents, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { sellerPayouts } from '../../../stock/courses/sellerPayouts'
import { buyerName, coOrganizers, lecturers, venueCourses } from '../../../stock/courses/venueCourses'
import { commissionOf, rankGoods, salesFigures } from '../../../stock/courses/venueSales'
import { checkPayPassword } from '../../../stock/money/payPassword'
import { feePercent, leastCents, payoutWays } from '../../../stock/money/withdrawals'
import { courseSellers, staff } from '../../../stock/people/staff'
import { setting } from '../../withdrawals'

const pages = '/customDesigns/Kelmont/pages'
const asStaff = { staff: 'kelmont' } as const
sample(`${pages}/productAnalytics/productAnalytics`, {}, asStaff)
sample(`${pages}/productAnalytics/productAnalytics`, {}, { staff: 'kelmont-5' })
sample(`${pages}/teamPerformance/teamPerformance`, {}, asStaff)
sample(`${pages}/revenueCenter/revenueCenter`, {}, asStaff)
sample(`${pages}/revenueCenter/withdraw`, {}, asStaff)

/** What was sold in these days at the courses that concern the caller, each with its course. */
function ownSales({ start, end }: Narrowed, visit: Visit) {
  // A course with three orders gives three pairs, one without orders gives none. The days are held
  // against the time of payment and not the date of the course.
  const book = visit.of(venueCourses)
  return book
    .of(staff.kelmont.caller(visit))
    .flatMap((course) => book.ordersOf(course).map((order) => ({ course, order })))
    .filter(({ order }) => isBetween(dayText(order.paidAt), start, end))
}

/**
 * The lecturers come in groups; here the groups are joined into one list.
 */
const allLecturers = lecturers.flatMap(({ lecturer }) => lecturer)

answer(kelmontDataApi.getDataStatistics, ({ type, keyword = '', ...days }, visit) => {
  const sales = ownSales(days, visit)
  // The reply changes its shape with the type: a plain list of lecturers here, one object with
  // totals and ranked goods below.
  if (type === 'lecture') {
    return allLecturers
      .filter(({ user_name }) => user_name.includes(keyword))
      .map(({ id, user_name }) => {
        const sold = sales.filter(({ course }) => course.lecturer_id === id).map(({ order }) => order)
        // Who has sold nothing has no figure.
        return {
          id,
          user_name,
          ...(sold.length && { total_performance: salesFigures(sold).total_performance }),
        }
      })
  }
  // course_num counts different courses with at least one sale in these days: three orders at two
  // courses give 2. The keyword narrows only the ranking, not the totals.
  const sold = sales.map(({ order }) => order)
  return {
    ...salesFigures(sold),
    course_num: new Set(sales.map(({ course }) => course.id)).size,
    list: rankGoods(sold, keyword),
  }
})
answer(kelmontDataApi.getLecturerProductDetail, ({ lecturer_id }, visit) => {
  // An empty range is passed, so sales of all days count. Without a sale the reply is null and not
  // an empty list.
  const own = ownSales({}, visit).filter(({ course }) => course.lecturer_id === lecturer_id)
  return own.length ? rankGoods(own.map(({ order }) => order)) : null
})

/** Who works at the courses, by role. */
function team(role: number) {
  // A role that is neither lecturer nor co-organizer gets a single row for the consultant, with an
  // empty name if none is on record.
  if (role === ROLES.LECTURER) return allLecturers
  if (role === ROLES.CO_ORGANIZER) return coOrganizers.flatMap(({ lecturer }) => lecturer)
  return [{ id: 31, user_name: courseSellers[ROLES.CONSULTANT]?.user_name ?? '' }]
}
answer(kelmontDataApi.getBranchTeamPerformance, ({ role_type, keyword = '', start, end, ...page }, visit) => {
  const group = Number(role_type)
  const sales = ownSales({ start, end }, visit)
  const rows = team(group)
    .filter(({ user_name }) => user_name.includes(keyword))
    .map(({ id, user_name }): TeamMember => {
      // The consultant is credited with every sale, the others only with courses that carry their
      // id. The same sale therefore counts for several roles, and their totals must not be added
      // together.
      const own = sales.filter(({ course }) => {
        if (group === ROLES.CONSULTANT) return true
        return id === (group === ROLES.LECTURER ? course.lecturer_id : course.co_organizer_id)
      })
      // goods_num is taken out here, so team rows go without it.
      const { goods_num: _, ...figures } = salesFigures(own.map(({ order }) => order))
      const course_num = new Set(own.map(({ course }) => course.id)).size
      return { id, user_name, group, ...figures, course_num }
    })
  return paged(rows, page)
})

// --- what they earn ---

answer(kelmontIncomeApi.commissions, ({ keyword = '', start, end, ...page }, visit) => {
  // change_num is a number and contributor_money a text: a commission of 1250 cents goes out as
  // 12.5.
  const rows = ownSales({ start, end }, visit).map(({ course, order }) => ({
    id: order.id,
    contributor_nickname: buyerName(order.userId, visit.mall),
    contributor_id: order.userId,
    change_num: commissionOf(order) / 100,
    course_name: course.name,
    goods_name: order.price.lines.map(({ name }) => name).join('、'),
    contributor_money: priceText(order.price.total),
    order_no: order.no,
  }))
  // Both names are joined by a space, so the keyword may be found in either. Filtering comes
  // before paging to keep the page count right.
  return paged(
    rows.filter(({ course_name, goods_name }) => `${course_name} ${goods_name}`.includes(keyword)),
    page,
  )
})

/**
 * The position is the status, so the order matters: 1 must stay the paid one, as actual_num
 * depends on it.
 */
const statusTexts = ['待审核', '已打款', '已驳回']
answer(kelmontIncomeApi.withdrawals, ({ start, end, ...page }, visit) => {
  // Until a payout is made, and also when it is rejected, actual_num is 0. With an amount of 10000
  // cents and a fee of 100, status 1 shows the price of 9900.
  const rows = visit
    .of(sellerPayouts)
    .of(staff.kelmont.caller(visit).group)
    .filter(({ time }) => isBetween(dayText(time), start, end))
    .map(({ id, amount, fee, way, time, status, remark }) => ({
      id,
      num: priceText(amount),
      poundage_num: priceText(fee),
      actual_num: priceText(status === 1 ? amount - fee : 0),
      status,
      status_text: statusTexts[status] ?? '',
      created_at_text: timeText(time),
      type_text: way,
      remark,
    }))
  return paged(rows, page)
})

/**
 * In cents, with a missing balance counted as 0.
 */
const holdingOf = (visit: Visit) => readCents(staff.kelmont.caller(visit).withdrawable_money ?? 0)
answer(kelmontIncomeApi.setting, (_, visit) => {
  // Takes over the mall's usual withdrawal settings, then puts the seller's own balance in their
  // place and keeps only the bank and Alipay ways.
  const usual = setting('balance', visit)
  return {
    ...usual,
    balance: priceText(holdingOf(visit)),
    balance_cash_type: usual.balance_cash_type.filter(({ type }) => ['bank', 'alipay'].includes(type)),
  }
})
answer(kelmontIncomeApi.withdraw, ({ price, type, transaction_password }, visit) => {
  // Comes first, so a wrong password stops the call before a payout is entered.
  checkPayPassword(transaction_password, visit)
  const amount = readCents(price)
  // Written as a negation so that NaN is refused too; amount < leastCents would let it pass.
  if (!(amount >= leastCents)) refuse(`最少提现${priceText(leastCents)}元`)
  // Rounded to whole cents: at one percent, 12345 cents would cost 123.
  const fee = Math.round((amount * feePercent) / 100)
  const { group } = staff.kelmont.caller(visit)
  const way = payoutWays[type]?.name ?? refuse('请选择提现方式')
  // The full amount is passed with the fee beside it; the fee is taken off only when the payout is
  // listed.
  visit.of(sellerPayouts).ask({ group, amount, fee, way }, holdingOf(visit))
  visit.msg = '提现申请已提交'
  return null
})
