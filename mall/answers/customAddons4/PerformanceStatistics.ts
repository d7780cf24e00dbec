/*
 * Reports what the visitor and the visitor's friends have sold, by list price and by amount paid.
 * Own orders and team orders are first brought into the common shape Sale, so the same functions
 * can sum either. A friend together with the people that friend brought forms a line, and figures
 * sets the largest line apart from the rest. Date ranges bear on the totals and the details, while
 * the month's news is reckoned without them.
 */
import {
  DetailStatus,
  DetailType,
  performanceStatisticsApi,
} from '@/routes/customAddons4/PerformanceStatistics/api'
import { answer, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { broughtBy, customersOf, type Customer } from '../../stock/people/customers'
import { orders } from '../../stock/orders/orders'
import { briefly } from '../../stock/people/people'
import { isWithin } from '../../stock/people/teamFigures'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons4/PerformanceStatistics/index', {}, { title: '业绩统计' })

/** An order as it counts: what its goods cost, and what was paid for them. */
interface Sale {
  no: string
  at: number
  /**
   * In cents, like paid; both are turned into text on the way out.
   */
  price: number
  paid: number
  isFinished: boolean
  buyer: { id: number; nickname: string; avatar_url: string }
}

/**
 * For a team order the amount paid is derived as 95 per cent of its price: 10000 cents count as
 * 9500 paid.
 */
const saleOf = ({ no, at, cents, isSettled, buyer }: TeamOrder): Sale => ({
  no,
  at,
  price: cents,
  paid: perCent(cents, 95),
  isFinished: isSettled,
  buyer,
})

/**
 * The visitor's own orders carry both amounts, so nothing is derived here. An order counts as
 * finished once it has been received.
 */
function ownSales(visit: Visit): Sale[] {
  const { user_id, nickname, avatar_url } = visit.user
  return visit
    .of(orders)
    .paidBy(user_id)
    .map(({ no, paidAt, price, receivedAt }) => ({
      no,
      at: paidAt,
      price: price.goods,
      paid: price.total,
      isFinished: Boolean(receivedAt),
      buyer: { id: user_id, nickname, avatar_url },
    }))
}

/** What somebody has bought, and each friend with all whom that friend has brought: the largest of these is the region. */
function figures(own: readonly Sale[], lines: readonly (readonly Sale[])[]) {
  // Runs the same sums over one of the two amounts. With 100 bought personally and lines of 500,
  // 300 and 200, the region is 500, the rest 1000 - 500 = 500 and the total 1100.
  const counted = (basis: 'price' | 'paid') => {
    const sum = (sales: readonly Sale[]) => sumOf(sales, (sale) => sale[basis])
    const personal = sum(own)
    const all = sumOf(lines, sum)
    // The 0 covers a member without lines, as Math.max of nothing would be -Infinity.
    const region = Math.max(0, ...lines.map(sum))
    // The order matters: both callers below unpack the four by position, and as all are of one
    // type, a swap would go unnoticed by the type checker.
    return [personal, region, all - region, personal + all].map(priceText)
  }
  const [personal_achievement_amount_paid, max_amount_paid, min_amount_paid, total_performance_amount_paid] =
    counted('paid')
  const [personal_achievement_price, max_price, min_price, total_performance_price] = counted('price')
  return {
    personal_achievement_amount_paid,
    max_amount_paid,
    min_amount_paid,
    total_performance_amount_paid,
    personal_achievement_price,
    max_price,
    min_price,
    total_performance_price,
  }
}

/**
 * Counts orders of the current calendar month, matched by the first seven characters of their
 * time. The increment adds up the price, not the amount paid.
 */
function monthNews(sales: readonly Sale[], { now }: Visit) {
  const month = timeText(now).slice(0, 7)
  const recent = sales.filter(({ at }) => timeText(at).startsWith(month))
  return { month_increment: priceText(sumOf(recent, ({ price }) => price)), month_activity: recent.length }
}

const salesOf = ({ orders: bought }: Customer) => bought.map(saleOf)
/**
 * The friend's own purchases belong to the line as well, hence the friend at its head.
 */
const lineOf = (visit: Visit, friend: Customer) => [friend, ...broughtBy(visit, friend.id)].flatMap(salesOf)

answer(performanceStatisticsApi.summary, (range, visit) => {
  const isAsked = isWithin(range)
  const lines = customersOf(visit, 1).map((friend) => lineOf(visit, friend))
  // The news gets the unfiltered sales on purpose of its month, and the totals get those in the
  // range; filtering lines earlier would empty the news whenever an older range is asked for.
  return {
    user: {
      ...monthNews([...ownSales(visit), ...lines.flat()], visit),
      promotion_criteria: ['小区业绩满20000元', '本月活跃度满10'],
      according_actual_payment: 1,
      according_selling_price: 1,
    },
    total: figures(
      ownSales(visit).filter(isAsked),
      lines.map((line) => line.filter(isAsked)),
    ),
    show_performance_attribution: 1,
    show_performance_type: 1,
  }
})

// The same figures one step further down: the friend's purchases are the personal part, and each
// person the friend brought is a line of one.
answer(performanceStatisticsApi.friends, ({ startDate, endDate, ...page }, visit) => {
  const isAsked = isWithin({ startDate, endDate })
  return paged(
    customersOf(visit, 1).map((friend) => ({
      ...figures(
        salesOf(friend).filter(isAsked),
        broughtBy(visit, friend.id).map((one) => salesOf(one).filter(isAsked)),
      ),
      ...monthNews(lineOf(visit, friend), visit),
      directChild: { ...briefly(friend), mobile: friend.mobile },
    })),
    page,
  )
})

answer(performanceStatisticsApi.details, ({ startDate, endDate, type, status, ...page }, visit) => {
  // Widened to number so that own and team sales fit one array and can be compared with the
  // requested type.
  const own = ownSales(visit).map((sale) => ({ ...sale, type: DetailType.personal as number }))
  const team = teamOrdersOf(visit).map((order) => ({ ...saleOf(order), type: DetailType.team as number }))
  // Without a type both kinds pass. Status has no such opening: anything but finished selects the
  // unfinished sales. Sorting comes after the two lists are joined, so own and team sales mix by
  // time, newest first.
  return paged(
    [...own, ...team]
      .filter(isWithin({ startDate, endDate }))
      .filter((sale) => !type || sale.type === type)
      .filter(({ isFinished }) => isFinished === (status === DetailStatus.finished))
      .sort((one, other) => other.at - one.at)
      .map((sale) => ({
        order_no: sale.no,
        orderUser: sale.buyer,
        goods_price: priceText(sale.price),
        amount_paid: priceText(sale.paid),
        performance_type_text: sale.type === DetailType.personal ? '个人业绩' : '团队业绩',
        performance_attribution: visit.user.nickname,
        order_created_at: Math.floor(sale.at / 1000),
      })),
    page,
  )
})
