/*
 * Lets the member who runs a service point see its stock and appointments and redeem a booking by
 * its code. Each answer starts from ownPoint, which finds the point through the visitor and
 * narrows the shared bookings to it. A booking without done is still waiting; once set, done
 * carries the time and the products handed out, from which the use counts are worked out. Only the
 * writeOff answer changes the shared record.
 */
import {
  servicePointApi,
  type PointProduct,
  type RedeemedOrder,
} from '@/routes/plugins3/ServicePointAppointment/api'
import { answer, refuse, type Visit } from '../../../engine'
import { timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { groupGoods, type GroupBooking } from '../../../stock/shops/servicePoints'
import { goodsLine, logRow, heldGroups, memberOf, numOf, pictured } from './appointments'

const folder = '/plugins3/ServicePointAppointment'
sample(`${folder}/ServicePoint/index`, {}, { as: 'promoter', title: '服务点管理' })
sample(`${folder}/WriteOff/submit`, { clerk_code: '50100016' }, { as: 'promoter' })
sample(`${folder}/WriteOff/submit`, { id: 14 }, { as: 'promoter' })
sample(`${folder}/VerificationListLog`, { type: 'point' }, { as: 'promoter' })
for (const page of ['ServicePoint/orderList', 'ServicePoint/productList', 'WriteOff/index'])
  sample(`${folder}/${page}`, {}, { as: 'promoter' })

const clerkApi = servicePointApi.point

/** The service point that the member runs, with its appointments. */
function ownPoint(visit: Visit) {
  const known = visit.of(groupGoods)
  const point = known.pointOf(visit.user.user_id)
  return { known, point, bookings: known.bookings.filter(({ pointId }) => pointId === point.id) }
}

function productsOf(visit: Visit): PointProduct[] {
  const { known, bookings } = ownPoint(visit)
  // Use counts are not stored but gathered afresh from the finished bookings of this point. A
  // waiting booking adds an empty list.
  const handedOut = bookings.flatMap(({ done }) => done?.products ?? [])
  // The stock entries decide the rows: a product at stock 0 is still listed, but one without an
  // entry is not, even if it was handed out before.
  return [...known.stock].map(([id, stock]) => ({
    id,
    ...pictured(id, visit),
    stock,
    use_num: numOf(handedOut.filter((product) => product.id === id)),
  }))
}

answer(clerkApi.home, (_, visit) => {
  const { point, bookings } = ownPoint(visit)
  const products = productsOf(visit)
  // Whatever isn't in stock counts as sold out, so both numbers add up to the total: of 5 products
  // with 2 at zero, 3 are in stock and 2 sold out.
  const in_stock = products.filter(({ stock }) => stock > 0).length
  return {
    name: point.name,
    logo: '/static/icon/store.svg',
    header_image: '/static/goods/teapot-clay-scene.svg',
    address: point.address,
    desc: point.desc,
    user: { nickname: point.contact, id: point.userId, mobile: visit.user.mobile },
    wait_num: bookings.filter(({ done }) => !done).length,
    products: { total: products.length, in_stock, sold_out: products.length - in_stock },
  }
})

/** Without a status all count. */
const hasStatus = ({ done }: GroupBooking, status: number | undefined) =>
  status === undefined || Boolean(done) === (status === 1)

// Status 1 keeps the finished bookings and another number the waiting ones. The fields remark and
// underwrite_at are left out of a row that has no value for them.
answer(clerkApi.orders, ({ status, ...page }, visit) =>
  paged(
    ownPoint(visit)
      .bookings.filter((booking) => hasStatus(booking, status))
      .map(({ id, holding, at, remark, done }) => ({
        id,
        order_no: holding.no,
        user: memberOf(holding.userId, visit),
        orderDetail: goodsLine(holding.goodsId, visit),
        reserve_at: at,
        ...(remark && { remark }),
        ...(done && { underwrite_at: timeText(done.time) }),
      })),
    page,
  ),
)

// An in_stock of 1 asks for products with stock and any other number for those without. The >
// binds tighter than ===, so two booleans are compared.
answer(clerkApi.products, ({ in_stock, ...page }, visit) =>
  paged(
    productsOf(visit).filter(({ stock }) => in_stock === undefined || stock > 0 === (in_stock === 1)),
    page,
  ),
)

answer(clerkApi.log, ({ status, ...page }, visit) =>
  paged(
    ownPoint(visit)
      .bookings.filter((booking) => hasStatus(booking, status))
      .map((booking) => logRow(booking, visit)),
    page,
  ),
)

function redeemed(booking: GroupBooking, products: PointProduct[], visit: Visit): RedeemedOrder {
  // This adds up the stock of the given products. It is therefore 0 for logOrder, which sets each
  // stock to 0.
  const product_num = products.reduce((sum, { stock }) => sum + stock, 0)
  return { ...heldGroups(booking.holding, visit), product_num, products }
}

answer(clerkApi.order, ({ clerk_code }, visit) => {
  const { known, point } = ownPoint(visit)
  const products = productsOf(visit).filter(({ stock }) => stock > 0)
  return redeemed(known.byCode(clerk_code, point.id), products, visit)
})

answer(clerkApi.logOrder, ({ id }, visit) => {
  // The search covers this point's bookings only, so the id of another point's booking is refused
  // like an unknown one.
  const booking = ownPoint(visit).bookings.find((one) => one.id === id) ?? refuse('核销记录不存在')
  // Here use_num is what this one booking handed out, while in productsOf it covers all bookings
  // of the point.
  const products = (booking.done?.products ?? []).map((product) => ({
    id: product.id,
    ...pictured(product.id, visit),
    stock: 0,
    use_num: product.num,
  }))
  return redeemed(booking, products, visit)
})

answer(clerkApi.writeOff, ({ clerk_code, products }, visit) => {
  const { known, point } = ownPoint(visit)
  // The booking is found by the same code and point id as in the order answer, so what was shown
  // there is what gets written off.
  known.writeOff(known.byCode(clerk_code, point.id), products)
  visit.msg = '核销成功'
  return null
})
