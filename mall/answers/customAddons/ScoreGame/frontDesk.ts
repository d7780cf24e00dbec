/*
 * Runs the front desk of one shop: its orders, sales figures, projects, therapists and device
 * seats. `deskOf` ties the caller to that shop or refuses, and the answers reach their data
 * through it, directly or by way of `ordersOf`. Sales figures share `soldIn` for the choice of
 * orders and `sumOf` for the money. The two setters write `isOut` on the shop's own records.
 */
import { ScoreOrderStatus } from '@/editions/scoreGame/orderApi'
import { frontDeskApi, WorkState } from '@/routes/customAddons/ScoreGame/shopReception/api'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, isBetween, priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { orderById } from '../../../stock/orders/orderBook'
import {
  paidCents,
  scoreOrders,
  scoreStatus,
  seatState,
  therapistState,
  type ScoreOrder,
} from '../../../stock/orders/scoreOrders'
import { staffOrder } from '../../../stock/orders/scoreReplies'
import { demoPeople } from '../../../stock/people/people'
import { scoreProjects, scoreShop, staffedScoreShop } from '../../../stock/shops/scoreShops'

const folder = '/customAddons/ScoreGame/shopReception'
const as = 'promoter'
sample(`${folder}/orderList`, {}, { as, title: '理疗馆前台' })
sample(`${folder}/orderDetail`, { id: 1 }, { as })
sample(`${folder}/index`, {}, { as })
for (const type of [1, 2, 3]) sample(`${folder}/manage`, { type }, { as })

/** The shop at whose front desk the caller works. */
const deskOf = (visit: Visit) =>
  visit.user.user_id === demoPeople.promoter.user_id
    ? scoreShop(visit, staffedScoreShop)
    : refuse(`您不是实体店前台，请使用前台账号登录，演示可用 ${demoPeople.promoter.mobile}`)

/**
 * Compares shop objects by identity, so orders must refer to the same object that `deskOf`
 * returns.
 */
const ordersOf = (visit: Visit) => {
  const shop = deskOf(visit)
  return visit.of(scoreOrders).all.filter((order) => order.shop === shop)
}

answer(frontDeskApi.orders, (page, visit) =>
  paged(
    ordersOf(visit).map((order) => {
      // Reshapes the staff's reply for this page: `created_at` becomes the text `created_time`,
      // and each line's `price` moves to `original_price`.
      const { detail, created_at, ...record } = staffOrder(order, visit)
      const lines = detail.map(({ price, ...line }) => ({ ...line, original_price: price }))
      return { ...record, created_time: String(created_at), goods_num: 1, detail: lines }
    }),
    page,
  ),
)
answer(frontDeskApi.order, ({ id }, visit) => staffOrder(orderById(ordersOf(visit), id), visit))

/**
 * Picks the orders that count as sales: paid, not returned, and paid on a day within the given
 * range. The day of payment decides, not the day of ordering.
 */
function soldIn({ start_date, end_date }: { start_date?: string; end_date?: string }, visit: Visit) {
  const isIn = ({ paidAt, status }: ScoreOrder) =>
    paidAt > 0 && status !== ScoreOrderStatus.returned && isBetween(dayText(paidAt), start_date, end_date)
  return ordersOf(visit).filter(isIn)
}
/**
 * Adds up cents and formats once at the end, so nothing is rounded in between. An empty list gives
 * the price text of 0.
 */
const sumOf = (orders: readonly ScoreOrder[]) =>
  priceText(orders.reduce((sum, order) => sum + paidCents(order), 0))

answer(frontDeskApi.statistics, (days, visit) => {
  const sold = soldIn(days, visit)
  // Goes through all orders of the shop, whatever days were chosen, and asks `scoreStatus` for the
  // status where `soldIn` reads the stored field.
  const count = (status: number) =>
    ordersOf(visit).filter((order) => scoreStatus(order, visit.mall) === status).length
  return {
    shop_name: deskOf(visit).name,
    pay_money: sumOf(sold),
    order_num: sold.length,
    user_num: new Set(sold.map(({ userId }) => userId)).size,
    wait_num: count(ScoreOrderStatus.waiting),
    service_num: count(ScoreOrderStatus.inService),
  }
})

answer(frontDeskApi.sales, ({ start_date, end_date, ...page }, visit) => {
  const sold = soldIn({ start_date, end_date }, visit)
  const rows = scoreProjects.map((project) => {
    // Filters the orders already chosen by `soldIn`, so each project's row follows the same days
    // and the same rule on returns.
    const orders = sold.filter((order) => order.project === project)
    return {
      project_id: project.id,
      project_name: project.name,
      cover_pic: project.picture,
      num: orders.length,
      pay_money: sumOf(orders),
    }
  })
  // Projects without a sale are left out and the best seller comes first. `filter` makes a new
  // array, so sorting in place does not touch `rows`.
  return paged(
    rows.filter(({ num }) => num).sort((a, b) => b.num - a.num),
    page,
  )
})

answer(frontDeskApi.projects, (page, visit) => {
  // Called only for its refusal. The project list is the same for all shops, so without this call
  // users who are not at the desk would get an answer too.
  deskOf(visit)
  const rows = scoreProjects.map(({ id, picture, name, sold }) => ({
    id,
    cover_pic: picture,
    is_on_sale: 1,
    project_name: name,
    sales_volume: sold,
  }))
  // Not offered any more.
  const former = {
    id: 9,
    cover_pic: '/static/goods/bowl-moss.svg',
    is_on_sale: 0,
    project_name: '中药泡浴',
  }
  return paged([...rows, former], page)
})

/**
 * Indexed by the number `therapistState` returns, so the order of the words must follow those
 * states.
 */
const therapistWords = ['空闲中', '服务中', '停止服务']
answer(frontDeskApi.therapists, (page, visit) =>
  paged(
    deskOf(visit).therapists.map((therapist) => {
      // The review counts are worked out from these fields: 50 served gives 30 good reviews, and
      // an id of 5 gives 2 medium ones.
      const { id, name, avatar, about, served } = therapist
      const service_status = therapistState(therapist, visit.mall)
      return {
        id,
        avatar_url: avatar,
        nickname: name,
        service_status,
        service_status_text: therapistWords[service_status],
        wait_time: service_status === WorkState.busy ? '约20分钟' : undefined,
        service_quantity: served,
        good_reviews: Math.round(served * 0.6),
        medium_reviews: id % 3,
        bad_reviews: 0,
        introduce: about,
      }
    }),
    page,
  ),
)

answer(frontDeskApi.devices, (page, visit) =>
  paged(
    deskOf(visit).devices.map((device) => ({
      id: device.id,
      device: { cover_pic: device.picture, device_name: device.name },
      shopDeviceDetail: device.seats.map((seat) => {
        // The state is worked out per seat, so one device can have busy and free seats side by
        // side. Only busy seats carry a waiting time.
        const device_status = seatState(device, seat, visit.mall)
        return {
          code: seat.code,
          device_status,
          wait_time: device_status === WorkState.busy ? '15分钟' : undefined,
        }
      }),
    })),
    page,
  ),
)

// Only `out` sets the flag; any other state clears it. The search covers this desk's therapists
// alone, so an id from another shop is refused.
answer(frontDeskApi.setTherapist, ({ id, service_status }, visit) => {
  const { therapists } = deskOf(visit)
  const therapist = therapists.find((one) => one.id === id) ?? refuse('理疗师不存在')
  therapist.isOut = service_status === WorkState.out
  return null
})
answer(frontDeskApi.setSeat, ({ id, code, device_status }, visit) => {
  const device = deskOf(visit).devices.find((one) => one.id === id)
  // The optional chaining lets an unknown device and an unknown seat end in the same refusal.
  const seat = device?.seats.find((one) => one.code === code) ?? refuse('号位不存在')
  seat.isOut = device_status === WorkState.out
  return null
})
