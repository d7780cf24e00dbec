/*
 * Lets clinic staff look up a ticket by its code, write it off and read the logs of what was
 * written off. The clinicClerks slice is the shared state: writeOff adds to it through write, and
 * the log handlers filter its entries and turn them into rows with logRow. ticketRecord shapes
 * both a ticket about to be written off and one opened again from a log. Two fixed rows for a card
 * and a service are joined to the chain-wide log and can be opened by id.
 */
import {
  ClerkKind,
  clinicClerkApi,
  type BookedTicket,
  type ClerkLogRow,
  type CollectedOrder,
} from '@/routes/customDesigns/Zentaro/Store/writeoff/api'
import { answer, type Visit } from '../../../engine'
import { dayText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { sellerRecord } from '../../../stock/orders/orderReplies'
import { writeOffs } from '../../../stock/orders/writeOffs'
import { clinicClerks, type ClinicWriteOff, type Ticket } from '../../../stock/outpatient/clinicClerks'
import { clinicById } from '../../../stock/outpatient/clinics'
import { customers } from '../../../stock/outpatient/customers'
import { outpatients } from '../../../stock/outpatient/patients'
import { caller } from './office'

const folder = '/customDesigns/Zentaro/Store/writeoff'
const asStaff = { staff: 'zentaro' } as const
sample(`${folder}/index`, { type: 'zentaro' }, asStaff)
sample(`${folder}/index`, { type: 'admin', tabIndex: 1 }, asStaff)
for (const clerk_code of ['19000008', '30009521', '1']) sample(`${folder}/detail`, { clerk_code }, asStaff)
sample(`${folder}/detail`, { id: 5 }, asStaff)

/**
 * A ticket holds either an order or a reservation, and the presence of the order key picks the
 * shape. Log entries carry the same keys, so logTicket can pass them here as well.
 */
function ticketRecord(ticket: Ticket, { mall }: Visit): CollectedOrder | BookedTicket {
  if ('order' in ticket) {
    const { order } = ticket
    const { store_name = '', logo_img } = clinicById(mall, 1)
    // The default gives pay_time as '' when the seller's record has none.
    const { id, detail, pay_money, created_at, pay_time = '' } = sellerRecord(order, mall)
    return {
      id,
      detail,
      pay_money,
      created_at,
      pay_time,
      store_name,
      logo_img,
      clerk_type: ClerkKind.order,
      order_status: mall.of(clinicClerks).statusOf(order),
      clerk_code: mall.of(writeOffs).codeOf(order),
      mobile: order.address?.mobile,
      receiver_name: order.address?.name,
    }
  }
  const { patientId, status: reservation_status, at, time: time_str, createdAt } = ticket.reservation
  const { name: patient_name, idCardNo, mobile } = mall.of(outpatients).find(patientId)
  return {
    clerk_type: ClerkKind.reservation,
    patient_name,
    idCardNo,
    mobile,
    reservation_status,
    time_str,
    nickname: mall.of(customers).of(patientId).nickname,
    reservation_time: dayText(at),
    created_at: timeText(createdAt),
  }
}

answer(clinicClerkApi.ticket, ({ clerk_code }, visit) => {
  const { clinicId } = caller(visit)
  return ticketRecord(visit.of(clinicClerks).ticket(clerk_code, clinicId), visit)
})
answer(clinicClerkApi.writeOff, ({ clerk_code }, visit) => {
  // The message is set after write, so it goes out only when the write-off was not refused.
  visit.of(clinicClerks).write(clerk_code, caller(visit))
  visit.msg = '核销成功'
  return null
})
// --- the logs ---

const mallHead = { mall_logo: '/static/logo.svg', mall_name: '安和门诊' }

/**
 * Both kinds share the fields in told. A reservation shows the clinic's logo and name, while an
 * order shows the picture and name of its first item and adds the money paid.
 */
function logRow(one: ClinicWriteOff, visit: Visit): ClerkLogRow {
  const { logo_img: pic, store_name } = clinicById(visit.mall, one.clinicId)
  const told = { id: one.id, nickname: one.clerk, created_at: timeText(one.at), ...mallHead }
  if ('reservation' in one)
    return { ...told, type: ClerkKind.reservation, type_text: '检查预约', pic, name: store_name, extra: {} }
  const { detail = [], pay_money: order_money } = sellerRecord(one.order, visit.mall)
  // The default covers an order with an empty detail list: pic and name are then '' instead of the
  // destructuring failing.
  const [{ pic_url, goods_name: name } = { pic_url: '', goods_name: '' }] = detail
  return { ...told, type: ClerkKind.order, type_text: '自提订单', pic: pic_url, name, extra: { order_money } }
}

/** Cards and services of the chain's other shops stand in its log alone. */
function serviceRows(visit: Visit) {
  // The fixed rows take the time of the last entry in the log, or the current time while the log
  // is empty.
  const { at = visit.now } = visit.of(clinicClerks).all.at(-1) ?? {}
  const told = { ...mallHead, nickname: '周启航', created_at: timeText(at) }
  return [
    {
      ...told,
      id: 901,
      type: ClerkKind.card,
      type_text: '次卡',
      name: '颈肩理疗次卡',
      extra: {
        service_type_text: '到店服务',
        clerk_nums: 2,
        verifiable_times: 6,
        unit_times: 1,
        reservation_model: 1,
        clerk_money: '88.00',
      },
    },
    {
      ...told,
      id: 902,
      type: ClerkKind.service,
      type_text: '上门服务',
      name: '居家护理',
      pic: '/static/store/1.svg',
      extra: { service_type_text: '上门', order_money: '168.00', service_income: 60 },
    },
  ]
}

answer(clinicClerkApi.getStoreClerkLog, (page, visit) => {
  caller(visit)
  const own = visit.of(clinicClerks).all.map((one) => logRow(one, visit))
  // Rows are joined before paging, so the two fixed ones come after the last real entry and fall
  // on the final pages.
  return paged([...own, ...serviceRows(visit)], page)
})
answer(clinicClerkApi.getZentaroStoreClerkLog, (page, visit) => {
  const { clinicId } = caller(visit)
  // Keeps the entries of the clinic in which the caller works now, so changing clinic changes this
  // log.
  const own = visit.of(clinicClerks).all.filter((one) => one.clinicId === clinicId)
  return paged(
    own.map((one) => logRow(one, visit)),
    page,
  )
})
answer(clinicClerkApi.getClerkLog, (page, visit) => {
  const { name } = caller(visit)
  // Entries store the clerk as a name, which is why the caller's name and not an id is compared.
  const own = visit.of(clinicClerks).all.filter(({ clerk }) => clerk === name)
  return paged(
    own.map((one) => logRow(one, visit)),
    page,
  )
})

answer(clinicClerkApi.logTicket, ({ id }, visit) => {
  caller(visit)
  // The fixed rows are built on each call and are not in clinicClerks, so they are tried first. Id
  // 901 is answered from here; an id that matches neither row goes on to the slice.
  const service = serviceRows(visit).find((row) => row.id === id)
  if (service) return { ...service, clerk_type: service.type }
  const found = visit.of(clinicClerks).find(id)
  const written = { extra: { clerk_name: found.clerk }, clerk_time: timeText(found.at) }
  // The clerk's name and the write-off time come from the log entry, since ticketRecord knows only
  // the order or reservation.
  return { ...ticketRecord(found, visit), ...written }
})
