/*
 * Serves a service worker's desk: the orders, accepting or declining them, redeeming a booking
 * code, revenue, ratings and the home page. Nearly everything starts from ordersOf, which takes
 * the bookings of the worker who calls and works out a state for each at the time of asking.
 * Actions go to the serviceOrders store, so the next read shows their effect without any status
 * being kept here. Revenue figures rest on earned and count cents until they are formatted.
 */
import { ServiceStatus } from '@/modules/booking/orderApi'
import {
  RevenueFilter,
  workerApi,
  workerFolder,
  WorkerOrderStatus,
} from '@/routes/plugins4/ReservationService/api'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { mallConfig } from '../../../stock/config'
import { ratingRow, ratingsLike } from '../../../stock/goods/serviceReplies'
import type { PricedLine } from '../../../stock/orders/orderParts'
import { serviceOrders, type ServiceBooking } from '../../../stock/orders/serviceOrders'
import { writeOffs } from '../../../stock/orders/writeOffs'
import { perCent } from '../../../stock/people/teamOrders'
import { workers } from '../../../stock/people/workers'

const pages = `${workerFolder}/techWorker`
const worker = { as: 'promoter' } as const
sample(`${pages}/index`, {}, { ...worker, title: '服务人员工作台' })
sample(`${pages}/orderList`, {}, worker)
sample(`${pages}/myRating`, {}, worker)
sample(`${workerFolder}/masterWorker/writeOff`, {}, worker)
sample(`${workerFolder}/serviceRevenue/index`, {}, worker)

// --- orders ---

const states: Record<number, { status: number; status_text: string }> = {
  [ServiceStatus.served]: { status: WorkerOrderStatus.served, status_text: '待验收' },
  [ServiceStatus.accepted]: { status: WorkerOrderStatus.done, status_text: '已完成' },
  [ServiceStatus.cancelled]: { status: 0, status_text: '已取消' },
}
/**
 * A booked order splits in two by whether the worker has taken it; other statuses are looked up in
 * the table. One without an entry gives undefined, which is how ordersOf knows to leave it out.
 */
function stateOf(booking: ServiceBooking, visit: Visit) {
  const status = visit.of(serviceOrders).statusOf(booking)
  if (status !== ServiceStatus.booked) return states[status]
  return booking.isTaken
    ? { status: WorkerOrderStatus.awaitingService, status_text: '待服务' }
    : { status: WorkerOrderStatus.awaitingAnswer, status_text: '待接单' }
}

/** What has been booked with who calls; not what is still to be paid. */
function ordersOf(visit: Visit) {
  // A visitor who is not a worker gets an empty list, so callers need no check of their own.
  const found = visit.of(workers).find(visit)
  const bookings = found ? visit.of(serviceOrders).of(found.technician) : []
  return bookings.flatMap((booking) => {
    const state = stateOf(booking, visit)
    // An empty array drops the booking and an array of one keeps it, so flatMap filters and maps
    // in a single pass.
    return state ? [{ booking, ...state }] : []
  })
}
type Shown = ReturnType<typeof ordersOf>[number]

/**
 * Searches the visitor's own visible orders, so another worker's order is refused just like an
 * unknown one. The id may be text.
 */
const own = (id: number | string, visit: Visit) =>
  ordersOf(visit).find(({ booking }) => booking.order.id === Number(id))?.booking ?? refuse('订单不存在')

const goodsOf = ({ name, picture, attr, count, price }: PricedLine) => ({
  goods_name: name,
  pic_url: picture,
  attr,
  num: count,
  price: priceText(price),
})
const shopOf = (visit: Visit) => {
  const { mall_name, basic } = visit.of(mallConfig)
  return { mall_name, mall_logo: basic?.logo }
}
/**
 * The worker's cut is 60 percent of the order's total: 20000 cents bring 12000. Asking for the
 * booking alone lets the order list call it without a full row.
 */
const earned = ({ booking }: Pick<Shown, 'booking'>) => perCent(booking.order.price.total, 60)

answer(workerApi.orders, ({ status, ...page }, visit) =>
  paged(
    ordersOf(visit)
      .filter((one) => !status || one.status === status)
      .map(({ booking, ...state }) => {
        // The list shows the first line only. If an order has none, spreading undefined adds no
        // orderDetail.
        const [line] = booking.order.price.lines
        // A cut of zero is sent as an empty text instead of a price.
        return {
          id: booking.order.id,
          ...state,
          ...shopOf(visit),
          ...(line && { orderDetail: goodsOf(line) }),
          is_secondary_card: booking.card ? 1 : 0,
          service_start_at_text: booking.moment,
          commission: earned({ booking }) ? priceText(earned({ booking })) : '',
        }
      }),
    page,
  ),
)
answer(workerApi.answerOrder, ({ id, is_accept, reason = '' }, visit) => {
  // Found through own, so a worker can answer only orders booked with them. A reason is required
  // just for declining, and its absence is refused before turnDown runs.
  const booking = own(id, visit)
  if (is_accept) visit.of(serviceOrders).take(booking)
  else visit.of(serviceOrders).turnDown(booking, reason || refuse('请输入拒绝原因'))
  visit.msg = is_accept ? '已接单' : '已拒单'
  return null
})

answer(workerApi.writeOff, ({ code }, visit) => {
  // The code is compared with that of each of the worker's own orders, so a code for someone
  // else's booking counts as wrong.
  const found = ordersOf(visit).find(({ booking }) => visit.of(writeOffs).codeOf(booking.order) === code)
  if (!found) refuse('预约码不正确')
  // An order must be accepted before it can be served, so this check has to stand ahead of serve.
  if (found.status === WorkerOrderStatus.awaitingAnswer) refuse('请先接单')
  visit.of(serviceOrders).serve(found.booking)
  visit.msg = '核销成功'
  return null
})
// Keeps served bookings alone and restates servedAt as a number, which the sort by latest first
// needs.
answer(workerApi.writtenOff, (page, visit) =>
  paged(
    ordersOf(visit)
      .flatMap(({ booking }) => (booking.servedAt ? [{ ...booking, servedAt: booking.servedAt }] : []))
      .toSorted((a, b) => b.servedAt - a.servedAt)
      .map(({ order, servedAt }) => ({
        id: order.id,
        ...shopOf(visit),
        detail: order.price.lines.map(goodsOf),
        goods_price: order.price.goods ? priceText(order.price.goods) : '',
        created_at: timeText(servedAt),
      })),
    page,
  ),
)

// --- what it brings: money and words ---

const isSettled = ({ status }: Shown) => status === WorkerOrderStatus.done
/**
 * Three conditions: the service took place, the status is not 0, which is cancelled, and the cut
 * is not zero.
 */
const revenueOf = (visit: Visit) =>
  ordersOf(visit).filter((one) => one.booking.servedAt && one.status && earned(one))
/**
 * Adds in cents and formats once at the end; an empty list gives the text for zero.
 */
const sum = (shown: readonly Shown[]) => priceText(shown.reduce((cents, one) => cents + earned(one), 0))

// Settled and unsettled split the same list by one test, so together they make up the total.
answer(workerApi.revenue, (_, visit) => {
  const all = revenueOf(visit)
  const { nickname, avatar_url } = visit.user
  return {
    nickname,
    avatar_url,
    total: sum(all),
    settled: sum(all.filter(isSettled)),
    unsettled: sum(all.filter((one) => !isSettled(one))),
  }
})
// Any filter but all is matched by comparing two booleans: settled keeps the rows that are done,
// and the remaining choice keeps those that are not.
answer(workerApi.revenueList, ({ type, ...page }, visit) =>
  paged(
    revenueOf(visit)
      .filter((one) => type === RevenueFilter.all || isSettled(one) === (type === RevenueFilter.settled))
      .map((one) => {
        // The default only satisfies the type, as revenueOf has already dropped bookings without a
        // time.
        const { order, servedAt = 0 } = one.booking
        return {
          id: order.id,
          order_no: order.no,
          goods_name: order.price.lines[0]?.name,
          commission: priceText(earned(one)),
          is_settled: isSettled(one) ? 1 : 0,
          created_at: timeText(servedAt),
        }
      }),
    page,
  ),
)

const ratingsOf = (visit: Visit) => {
  const { id, storeId } = visit.of(workers).own(visit).technician
  return ratingsLike({ technicianId: id, storeId }, visit)
}
answer(workerApi.ratings, (page, visit) => {
  // The average is taken over every rating, not the page: 5, 4 and 4 make 13 over 3, shown as 4.3.
  // With no ratings the score is left out, which avoids dividing zero by zero.
  const all = ratingsOf(visit)
  const stars = all.reduce((total, { score }) => total + score, 0)
  return {
    ...paged(
      all.map((rating) => ratingRow(rating, visit)),
      page,
    ),
    ...(all.length && { score: Number((stars / all.length).toFixed(1)) }),
  }
})

// --- home ---

const icon = (name: string) => `/addons/ReservationService/${name}.png`
/**
 * Runs in step with the tabs below, one icon for each title, so the two lists must keep the same
 * order and length.
 */
const signs = ['time', 'reserve', 'user', 'star']
const tabs = ['待接单', '待服务', '待验收', '已完成']

answer(workerApi.home, (_, visit) => {
  const found = visit.of(workers).find(visit)
  // A visitor who is not a worker gets an empty object instead of a refusal.
  if (!found) return {}
  const { technician } = found
  const shown = ordersOf(visit)
  // Called with a tab's index plus one, so the first two tabs must match statuses 1 and 2. The
  // later tabs show 0, as nothing there waits for the worker.
  const waiting = (status: number) => shown.filter((one) => one.status === status).length
  // Today's bookings are found by text, so a booking's moment must begin with the day written as
  // dayText writes it.
  const today = dayText(visit.now)
  return {
    info: {
      nickname: technician.name,
      avatar_url: technician.avatar,
      user_id: technician.userId,
      ...(technician.served > 1000 && { staff_level_name: '金牌技师' }),
    },
    store: { store_name: visit.of(mallConfig).mall_name ?? '' },
    header: [
      { name: '今日预约', value: shown.filter(({ booking }) => booking.moment.startsWith(today)).length },
      { name: '累计服务', value: technician.served + revenueOf(visit).length },
      { name: '累计收入', value: sum(revenueOf(visit)) },
    ],
    order_menu: [
      { title: '全部订单', img: icon('all_order'), url: `${pages}/orderList` },
      ...tabs.map((title, index) => ({
        title,
        img: icon(signs[index] ?? ''),
        url: `${pages}/orderList?tabIndex=${index + 1}`,
        num: index < 2 ? waiting(index + 1) : 0,
      })),
    ],
    function_menu: [
      { title: '服务项目', img: icon('bag'), url: `${pages}/serviceProject` },
      { title: '接单设置', img: icon('setting'), url: `${pages}/orderSetting` },
      { title: '预约核销', img: icon('hexiao'), url: `${workerFolder}/masterWorker/writeOff` },
      { title: '我的评价', img: icon('comment'), url: `${pages}/myRating` },
      { title: '服务收入', img: icon('capital'), url: `${workerFolder}/serviceRevenue/index` },
    ],
  }
})
