/*
 * Answers the member's side of service point bookings: the goods they hold, the points to choose
 * from, making a booking and looking it up afterwards. The records come from `groupGoods`, which
 * also makes the booking, and the handlers narrow them to the visiting member. The exported
 * helpers turn goods, people and bookings into reply rows, so a change to one alters the replies
 * of everything that imports it.
 */
import { servicePointApi, type AppointmentLogRow } from '@/routes/plugins3/ServicePointAppointment/api'
import { answer, refuse, type Visit } from '../../../engine'
import { timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue } from '../../../stock/goods/goods'
import { people } from '../../../stock/people/people'
import {
  groupGoods,
  servicePoints,
  type GroupBooking,
  type GroupHolding,
} from '../../../stock/shops/servicePoints'

const folder = '/plugins3/ServicePointAppointment'
sample(`${folder}/index`, {}, { title: '服务点预约' })
sample(`${folder}/LeaveAppointment`, { order_id: 1 })
sample(`${folder}/AppointmentCheckCode`, { id: 16 })
sample(`${folder}/AppointmentCheckCode`, { id: 14 })
sample(`${folder}/VerificationListLog`)

/**
 * `name` is the subtitle here; the product's real name is in `goods_name`.
 */
export const pictured = (goodsId: number, visit: Visit) => {
  const { name, subtitle, gallery } = visit.of(catalogue).find(goodsId)
  return { goods_name: name, pic_url: gallery[0], name: subtitle }
}
export const goodsLine = (goodsId: number, visit: Visit) => {
  const { goods_name, pic_url } = pictured(goodsId, visit)
  return { goods_name, pic_url }
}

/**
 * An unknown id still yields an object, with an empty nickname and no avatar.
 */
export function memberOf(id: number, visit: Visit) {
  const { nickname = '', avatar_url } = visit.of(people).known(id) ?? {}
  return { id, nickname, avatar_url }
}

/**
 * Carries no id, so the caller decides which one to add; `orderOf` adds the holding's.
 */
export const heldGroups = ({ no, goodsId, num, used }: GroupHolding, visit: Visit) => ({
  order_no: no,
  orderDetail: goodsLine(goodsId, visit),
  num,
  use_num: used,
})

function orderOf(holding: GroupHolding, visit: Visit) {
  // Without an open booking the reply has no `appointment_id` at all.
  const open = visit.of(groupGoods).openBookingOf(holding)
  return { ...heldGroups(holding, visit), id: holding.id, ...(open && { appointment_id: open.id }) }
}

answer(servicePointApi.orders, (page, visit) =>
  paged(
    visit
      .of(groupGoods)
      .holdings.filter(({ userId, isMine, num }) => userId === visit.user.user_id && isMine && num > 0)
      .map((holding) => orderOf(holding, visit)),
    page,
  ),
)

// The keyword may match in the name or the address; left out, it matches every point.
answer(servicePointApi.points, ({ keyword = '', ...page }) =>
  paged(
    servicePoints
      .filter(({ name, address }) => `${name}${address}`.includes(keyword))
      .map(({ id, name, address, desc, contact, userId, days, hours }) => ({
        id,
        name,
        address,
        desc,
        contact_name: contact,
        user_id: userId,
        logo: '/static/icon/store.svg',
        ...(days && { business_day: days }),
        ...(hours && { business_hours: hours }),
      })),
    page,
  ),
)

answer(servicePointApi.book, (form, visit) => ({
  id: visit.of(groupGoods).book(visit.user.user_id, form).id,
}))

answer(servicePointApi.appointment, ({ id }, visit) => {
  const { code, holding, pointId, at, remark, done } = visit.of(groupGoods).booking(id)
  // Stops a member from reading another's booking, whose reply could include the code.
  if (holding.userId !== visit.user.user_id) refuse('预约不存在')
  // If no point matches, `servicePoint` is undefined and the rest of the reply still goes out.
  const point = servicePoints.find((one) => one.id === pointId)
  return {
    id: id,
    reserve_at: at,
    remark,
    servicePoint: point && { name: point.name, address: point.address },
    orderDetail: goodsLine(holding.goodsId, visit),
    ...(done ? { underwrite_at: timeText(done.time) } : { clerk_code: code }),
  }
})

export const numOf = (products: readonly { num: number }[]) => products.reduce((sum, { num }) => sum + num, 0)

export function logRow({ id, at, pointId, done }: GroupBooking, visit: Visit): AppointmentLogRow {
  const point = servicePoints.find((one) => one.id === pointId)
  // Narrows both values: past this line the write-off and its point exist. Open bookings get user
  // id 0.
  if (!done || !point) return { id, reserve_at: at, underwrite_user_id: 0 }
  // Takes the id out of the nested user, as `user_id` beside it already holds it.
  const { nickname, avatar_url } = memberOf(point.userId, visit)
  return {
    id,
    reserve_at: at,
    underwrite_user_id: point.userId,
    underwriter: { user_id: point.userId, user: { nickname, avatar_url } },
    underwrite_at: timeText(done.time),
    servicePoint: { name: point.name },
    reserve_num: numOf(done.products),
    remaining_num: done.left,
  }
}

// The comparison is strict and unconverted, so `order_id` has to arrive as a number; without one,
// all of the member's bookings are listed.
answer(servicePointApi.appointments, ({ order_id, ...page }, visit) =>
  paged(
    visit
      .of(groupGoods)
      .bookings.filter(({ holding }) => holding.userId === visit.user.user_id)
      .filter(({ holding }) => !order_id || holding.id === order_id)
      .map((booking) => logRow(booking, visit)),
    page,
  ),
)
