/*
 * Turns what the clinic stores into the replies that pages receive: registrations, orders and
 * parcels for patients; rows, diagnoses, pickups and treatments for the staff. The functions read
 * the stored records and do not change them. An order leads back through its record to the visit,
 * which supplies patient, doctor and store. Small helpers for times, slots and the head of a row
 * are shared, so that the same facts look alike in different replies.
 */
import {
  StaffPosition,
  type Institution as InstitutionRecord,
} from '@/routes/customDesigns/Tovimar/records/clinics'
import {
  OrderSource,
  registrationStates,
  visitStates,
  type ClinicOrder,
} from '@/routes/customDesigns/Tovimar/records/orders'
import type { Diagnosis } from '@/routes/customDesigns/Tovimar/records/prescriptions'
import type { RegistrationRow } from '@/routes/customDesigns/Tovimar/records/registrations'
import type { PickupRecord, ServiceRow } from '@/routes/customDesigns/Tovimar/records/tasks'
import { OrderStatus } from '@/utils/api/records/order'
import type { Mall, Visit } from '../../engine'
import { dayMs, dayText, isBetween, priceText, timeText } from '../../engine/format'
import { parcelsFor } from '../orders/parcels'
import { people } from '../people/people'
import { minutesOfTreatment } from './pharmacy'
import { departments, institution, type Clinician, type Institution } from './team'
import {
  costOf,
  registrationCode,
  serviceStatus,
  sourceOf,
  technicianOf,
  visitCode,
  type ClinicRecord,
  type Registration,
  type VisitOrder,
} from './visits'
import { clinic } from './clinic'

/** A front with the clinic's own name over its door. */
const logoOf = (id: number) => `/static/store/${institution(id).name.split('·')[0]}${id}.svg`
/**
 * Picks one of 97 pictures, 600 to 696, by the id: 100 gives 603. The same clinician keeps the
 * same face.
 */
export const faceOf = ({ id }: Clinician) => `/static/avatar/${600 + (id % 97)}.svg`
export const departmentOf = ({ departmentId }: Clinician) =>
  departments.find(({ id }) => id === departmentId)?.name ?? ''
export const addressOf = ({ province, city, district, street, streetNumber }: Institution) =>
  province + city + district + street + streetNumber

export const institutionRecord = (one: Institution): InstitutionRecord => ({
  id: one.id,
  store_name: one.name,
  ...(one.about && { store_desc: one.about }),
  logo_img: logoOf(one.id),
  address: addressOf(one),
  latitude: one.latitude,
  // As text, like some of its numbers.
  longitude: String(one.longitude),
})

/**
 * A time of 0 means that it has not happened yet; undefined drops the field once the reply is
 * written as JSON.
 */
const timeOr = (at: number) => (at ? timeText(at) : undefined)
/**
 * The text names no zone, so +08:00 is added; otherwise it would be read in the zone of the
 * machine. "2027-01-05 09:00:00" gives 1799110800, and an empty text 0.
 */
export const secondsOf = (text: string) => (text ? Date.parse(`${text.replace(' ', 'T')}+08:00`) / 1000 : 0)

/** "2027-01-05 上午 09:00-12:00" */
export const slotText = ({ slot }: Registration) =>
  `${slot.date} ${slot.schedule_name} ${slot.start_time}-${slot.end_time}`

// --- orders, as their patients see them ---

const cancelledText = { [OrderStatus.cancelled]: '已取消' }
/**
 * The cancelled text is spread last, so it wins over one from the states.
 */
export const registrationTexts = { order_status_text: { ...registrationStates, ...cancelledText } }
export const visitTexts = { order_status_text: { ...visitStates, ...cancelledText } }

/**
 * Decides whether clerk_code goes out: the code is given just while an order awaits pickup.
 */
const isWaiting = ({ status }: { status: number }) => status === OrderStatus.awaitingPickup

/**
 * The price is the doctor's fee, and the text of the slot serves both as the date and as attr.
 */
export const registrationOrder = (visit: Registration): ClinicOrder => ({
  id: visit.id,
  order_no: visit.no,
  order_status: visit.status,
  order_source: OrderSource.registration,
  is_comment: visit.comment ? 1 : 0,
  pay_money: priceText(visit.doctor.fee),
  created_at: timeText(visit.createdAt),
  pay_time: timeOr(visit.paidAt),
  payment_expire_time: 30,
  clerk_code: isWaiting(visit) ? registrationCode(visit) : undefined,
  registration: {
    department: { name: departmentOf(visit.doctor) },
    doctor: { account: visit.doctor.name },
    patient: { name: visit.patient.name, medical_no: visit.patient.medical_no },
    date: slotText(visit),
  },
  store: { logo_img: logoOf(visit.storeId) },
  attr: slotText(visit),
})

/**
 * Medicine that is sent has an address and shipping type 1, what is fetched has type 2, and a
 * treatment has no shipping type but service fields instead. Its minutes come from the first line
 * alone: a count of 3 makes 90.
 */
export function visitOrder(order: VisitOrder): ClinicOrder {
  const { record, kind, treatment, address } = order
  const { visit } = record
  const way = kind === 'sent' ? 1 : 2
  const receiver = kind === 'sent' ? address : undefined
  return {
    id: order.id,
    order_no: order.no,
    order_status: order.status,
    order_source: sourceOf(order),
    is_comment: order.comment ? 1 : 0,
    pay_money: priceText(costOf(order.lines)),
    original_goods_price: priceText(costOf(order.lines)),
    created_at: timeText(order.createdAt),
    pay_time: timeOr(order.paidAt),
    consign_time: timeOr(order.sentAt),
    sign_time: timeOr(order.receivedAt),
    shipping_type: treatment ? undefined : way,
    region_name: receiver && `${receiver.province}${receiver.city}${receiver.district}`,
    address: receiver?.detail,
    auto_receiving_time: 14,
    clerk_code: isWaiting(order) ? visitCode(order) : undefined,
    extra_data: {
      type: order.type,
      patient: { name: visit.patient.name },
      prescription_name: order.name,
      address: treatment?.address,
      address_detail: treatment?.address_detail,
    },
    detail_cnt: order.lines.length,
    ...(treatment && {
      service_min: minutesOfTreatment * (order.lines[0]?.count ?? 1),
      service_status: serviceStatus(order),
    }),
    store: { logo_img: logoOf(visit.storeId) },
    attr: institution(visit.storeId).name,
  }
}

/** The parcel of medicine that was sent. */
export function clinicParcels(id: number | string, visit: Visit) {
  // Times of 0 steer the reply: before sending there are no parcels, though the goods are listed,
  // and the parcel counts as received once receivedAt is set. The first line's picture stands for
  // the whole parcel.
  const { lines, sentAt: shippedAt, receivedAt } = visit.of(clinic).orders.own(id, visit)
  const pictures = lines.slice(0, 1).map(({ picture = '' }) => picture)
  const shipment = { id: Number(id), pictures, shippedAt, isReceived: receivedAt > 0 }
  return {
    list: shippedAt ? parcelsFor(shipment, visit.mall) : [],
    goods_list: lines.map(({ name, picture = '', count }) => ({
      goods: { goods_name: name, cover_pic: picture },
      num: count,
    })),
  }
}

// --- patients, as the staff see them ---

export function headOf({ userId, patient, doctor }: Registration, mall: Mall) {
  // Fields are picked one by one, so the patient's identity number and mobile stay out of the
  // rows.
  const { name, age, gender, medical_no } = patient
  return {
    user: { id: userId, avatar_url: mall.of(people).known(userId)?.avatar_url },
    patient: { name, age, gender, medical_no },
    doctor: { account: doctor.name },
  }
}
export const nicknameOf = (userId: number, mall: Mall) => mall.of(people).known(userId)?.nickname ?? ''

/** The rows of registrations have numbers of their own. */
const rowNumbers = 50_000
/**
 * Undoes the shift made in registrationRow: row 50012 belongs to visit 12. Both have to use the
 * same offset; main_order_id carries the plain id.
 */
export const visitOfRow = (id: number | string) => Number(id) - rowNumbers

export function registrationRow(visit: Registration, mall: Mall): RegistrationRow {
  // The first record counts. Before there is one, record_id is undefined, and medical_record_id
  // and is_pay are 0.
  const [record] = mall.of(clinic).recordsOf(visit)
  return {
    ...headOf(visit, mall),
    id: visit.id + rowNumbers,
    main_order_id: visit.id,
    record_id: record?.id,
    medical_record_id: record?.id ?? 0,
    medical_no: visit.patient.medical_no,
    reserve_date_time: slotText(visit),
    order_status: visit.status,
    nurse_id: visit.nurseId,
    is_pay: record?.isPaid ? 1 : 0,
  }
}

/** As it was written; the revisit comes in seconds. */
export function diagnosis({ createdAt, next_visit_time, ...record }: ClinicRecord): Diagnosis {
  // Named one by one, so whatever else the record holds, such as its visit, stays out. The content
  // is cloned below, so changes to the reply cannot reach the stored record.
  const { id, chief_complaint, medical_history, current_medical_history, precautions, is_revisit, content } =
    record
  return {
    id,
    created_at: Math.round(createdAt / 1000),
    chief_complaint,
    medical_history,
    current_medical_history,
    precautions,
    is_revisit,
    next_visit_time: secondsOf(next_visit_time),
    content: structuredClone(content),
  }
}

/**
 * taken holds, by line id, how much has been handed over. An order is finished when that equals
 * the count of every line: with 2 ordered and 1 taken, is_pick_finish is 0. While nothing is
 * taken, pick_num is left out. Lines with herbs repeat their count as prescription_amount and list
 * the herbs with amounts of their own.
 */
export const pickupRecord = (record: ClinicRecord, mall: Mall): PickupRecord => ({
  ...headOf(record.visit, mall),
  medical_record_id: record.id,
  created_at: timeText(record.createdAt),
  order_list: mall
    .of(clinic)
    .medicineOf(record)
    .map((order) => ({
      order: {
        detail: order.lines.map(({ id, name, count, unit, herbs }) => ({
          id,
          order_id: order.id,
          goods_name: name,
          num: String(count),
          unit,
          ...(herbs && {
            extra_data: {
              type: order.type,
              prescription_amount: count,
              goods: herbs.map(({ goods_name, num, unit: each }) => ({ goods_name, num, unit: each })),
            },
          }),
        })),
        extra_data: { type: order.type },
      },
      ...(Object.keys(order.taken).length && { pick_num: order.taken }),
      is_pick_finish: order.lines.every(({ id, count }) => order.taken[id] === count) ? 1 : 0,
      shipping_type: order.kind === 'sent' ? 1 : 2,
    })),
})

/**
 * Unlike the rows of registrations, these carry the order's id unshifted.
 */
export const serviceRow = (order: VisitOrder, mall: Mall): ServiceRow => ({
  ...headOf(order.record.visit, mall),
  id: order.id,
  detail: order.lines.map(({ name, count }) => ({ goods_name: name, num: count })),
})

/** The treatments that a technician gives in a store. */
export const treatmentsOf = (
  { user_id, store_id, position_id }: { user_id: number; store_id: number; position_id: number },
  mall: Mall,
) =>
  mall
    .of(clinic)
    .orders.all.filter(
      (order) =>
        order.kind === 'treatment' &&
        position_id === StaffPosition.technician &&
        order.record.visit.storeId === store_id &&
        technicianOf(order) === user_id &&
        order.status !== OrderStatus.cancelled,
    )

/** Days as the lists ask for them: "0" is today, "-1" yesterday alone, "-7" the last seven; dates come on top. */
export function isAskedFor(
  date: string,
  { day = '', start_date, end_date }: { day?: string; start_date?: string; end_date?: string },
  mall: Mall,
) {
  // An empty text turns into 0, which would mean today, so hasDay looks at the text itself. A
  // positive number, or a text that is no number, sets no limit by day.
  const back = Number(day)
  const hasDay = day !== '' && back <= 0
  const before = (days: number) => dayText(mall.now() - days * dayMs)
  // Today counts as one of the days: "-7" starts at before(6), which makes seven. "-1" is handled
  // apart, as the formula would give today instead of yesterday.
  const [first, last] = back === -1 ? [before(1), before(1)] : [before(Math.max(0, -back - 1)), before(0)]
  return (!hasDay || isBetween(date, first, last)) && isBetween(date, start_date, end_date)
}
