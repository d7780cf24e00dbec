/*
 * Keeps the clinic's visits and moves each from booking to comment, over two order books: one for
 * registrations, one for what doctors prescribe. A checked-in visit gets a record, and the record
 * gets a single unpaid order holding everything. Paying that order splits it into orders by type
 * and way of delivery, which pharmacists hand out and technicians work off line by line. Records,
 * visits and orders point at each other as objects, so a record is changed in place and not
 * replaced. Status, the counts taken and the running count together decide what may happen next.
 */
import { OrderSource } from '@/routes/customDesigns/Tovimar/records/orders'
import {
  MedicineShipping,
  type Diagnosis,
  type HistoryEntry,
  type Prescription,
} from '@/routes/customDesigns/Tovimar/records/prescriptions'
import { ServiceStatus, type PickupCounts } from '@/routes/customDesigns/Tovimar/records/tasks'
import { OrderStatus } from '@/utils/api/records/order'
import { refuse, type Mall, type Visit } from '../../engine'
import type { OrderAddress } from '../people/addresses'
import { dayMs, dayText, readCents } from '../../engine/format'
import { wallet } from '../money/wallet'
import { orderBook, orderById, type Booked } from '../orders/orderBook'
import type { ClinicPatient } from './patients'
import { diaries, type Clinician, type Slot } from './team'

export interface Comment {
  id: number
  userId: number
  at: number
  content: string
  answer?: string
}

/** A patient with a doctor: all that a visit is. */
interface Registered {
  /**
   * register() starts a visit with nurseId 0, place 0 and an empty album; checkIn() fills in the
   * first two.
   */
  patient: ClinicPatient
  doctor: Clinician
  storeId: number
  slot: Slot
  illness: string
  /** Who has checked the patient in; 0: nobody. */
  nurseId: number
  /** Where the patient stands in the doctor's queue. */
  place: number
  album: string[]
  comment?: Comment
}
export type Registration = Booked<Registered>

/** What a doctor has written on one visit. */
export interface ClinicRecord extends Omit<Diagnosis, 'id' | 'content' | 'created_at' | 'next_visit_time'> {
  id: number
  no: string
  visit: Registration
  createdAt: number
  /** As it was sent: "2027-01-05 09:30:00". */
  next_visit_time: string
  current_medical_history: HistoryEntry[]
  content: Prescription[]
  /**
   * Set by split() when the order is paid; from then on the prescriptions and their shipping can't
   * be changed.
   */
  isPaid: boolean
  /**
   * 0 until the medicine is packed; this decides which of the pharmacist's two lists shows the
   * record.
   */
  packedAt: number
}

export interface Line {
  id: number
  name: string
  picture?: string
  count: number
  unit: string
  /**
   * The price of one unit: a dose of herbs, a pack or a session. The line costs this times count.
   */
  cents: number
  herbs?: { goods_name: string; num?: number | string; unit?: string }[]
}

/** Medicine or a treatment; before it is paid, all that a record prescribes. */
interface Prescribed {
  record: ClinicRecord
  /**
   * "all" until payment, then one of the others; isMedicine() and the refund rules depend on it.
   */
  kind: 'all' | 'sent' | 'fetched' | 'treatment'
  name: string
  lines: Line[]
  /** "chinese": herbs. */
  type: Prescription['type']
  address?: OrderAddress
  /** How much of each line the patient has got. */
  taken: Record<string, number>
  /**
   * Set just for kind "treatment"; it also says which technician gives it.
   */
  treatment?: Extract<Prescription, { type: 'project' }>
  /** Of a treatment: how many are being given. */
  running: number
  sentAt: number
  receivedAt: number
  comment?: Comment
}
export type VisitOrder = Booked<Prescribed>

const { unpaid, paid, shipped, received, cancelled, awaitingPickup, awaitingComment, closed } = OrderStatus
/**
 * Paying leads straight to awaitingPickup, whose meaning here is that a patient can be checked in,
 * or something collected or given.
 */
const states = { unpaid, paid: awaitingPickup, closed }

const sum = (amounts: readonly number[]) => amounts.reduce((total, one) => total + one, 0)

export const newestFirst = (one: { createdAt: number }, other: { createdAt: number }) =>
  other.createdAt - one.createdAt

export const costOf = (lines: readonly Line[]) => sum(lines.map(({ cents, count }) => cents * count))

/**
 * The fee is the doctor's. A registration that closes gives its half day back to the diary, or the
 * place would stay taken.
 */
const registrationBook = orderBook<Registered>({
  seed: () => [],
  states,
  cents: ({ doctor }) => doctor.fee,
  closed: ({ slot }, mall) => mall.of(diaries).release(slot),
})

/**
 * The price is added up from the lines, so they have to be filled before anything asks for it. The
 * patient has seven days to pay, and payment runs split().
 */
const prescribedBook = orderBook<Prescribed>({
  seed: () => [],
  states,
  cents: ({ lines }) => costOf(lines),
  payWithin: 7 * dayMs,
  paid: split,
})

/** What of a prescription is ordered by itself: each medicine, or herbs by the dose. */
function linesOf(prescription: Prescription, firstId: number): (Line & { shipping?: string })[] {
  if (prescription.type === 'chinese') {
    const { prescription_name: name, medicine_list, prescription_amount, unit, shipping_type } = prescription
    // Each herb is rounded to whole cents before adding up. Herbs at 12 cents times 15 and 8 cents
    // times 9.5 give 180 + 76 = 256 for a dose, and seven doses cost 1792.
    const cents = sum(medicine_list.map(({ price, num }) => Math.round(readCents(price) * Number(num))))
    const count = Number(prescription_amount)
    const [first] = medicine_list
    const picture = first?.cover_pic
    // Herbs are one line however many there are, so they are sent or fetched together.
    return [{ id: firstId, name, picture, count, unit, cents, herbs: medicine_list, shipping: shipping_type }]
  }
  // The line takes the id of its goods, which the technician's counts use as their key; without
  // shipping, it doesn't count as something to send.
  if (prescription.type === 'project')
    return prescription.medicine_list.map(({ goods, num }) => ({
      id: goods.id,
      name: goods.goods_name,
      picture: goods.cover_pic,
      count: Number(num),
      unit: goods.unit ?? '次',
      cents: readCents(goods.price),
    }))
  return prescription.medicine_list.map((line, index) => ({
    id: firstId + index,
    name: line.goods_name,
    picture: line.cover_pic,
    count: Number(line.num),
    unit: line.unit ?? '',
    cents: readCents(line.price),
    shipping: line.shipping_type,
  }))
}

/**
 * Anything but courier, a missing choice included, means that the patient fetches it.
 */
const isSent = (shipping: string | undefined) => shipping === MedicineShipping.courier

/** The orders that a paid record becomes: medicine by how it reaches the patient, and each treatment. */
function partsOf({ id, content }: ClinicRecord) {
  // Line ids come from the record and the position: prescription 1 of record 12 starts at 12100.
  // They stay the same when an order is filled again, and stay apart for up to 10 prescriptions of
  // 100 medicines.
  const all = content.map((prescription, index) => ({
    prescription,
    lines: linesOf(prescription, id * 1000 + index * 100),
  }))
  // Tries the four pairs of type and delivery, so two western prescriptions that are both fetched
  // end up in one order under joined names, while one with mixed shipping is divided over two.
  const medicine = (['western', 'chinese'] as const).flatMap((type) =>
    (['sent', 'fetched'] as const).map((kind) => {
      const own = all.filter(({ prescription }) => prescription.type === type)
      const chosen = own.map(({ prescription, lines }) => ({
        name: prescription.prescription_name,
        lines: lines.filter(({ shipping }) => isSent(shipping) === (kind === 'sent')),
      }))
      // Prescriptions without a line for this way of delivery go first, so that they don't lend
      // their name to the order.
      const filled = chosen.filter(({ lines }) => lines.length)
      const name = filled.map((one) => one.name).join('、')
      return { kind, type, name, lines: filled.flatMap(({ lines }) => lines), treatment: undefined }
    }),
  )
  // Treatments aren't merged: each prescription keeps an order of its own, with its own
  // technician.
  const treatments = all.flatMap(({ prescription, lines }) =>
    prescription.type === 'project'
      ? [
          {
            kind: 'treatment' as const,
            type: prescription.type,
            name: prescription.prescription_name,
            lines,
            treatment: prescription,
          },
        ]
      : [],
  )
  // Drops the pairs that nothing fell into. Medicine comes before treatments, which decides what
  // takes over the paid order in split().
  return [...medicine, ...treatments].filter(({ lines }) => lines.length)
}

/** What was ordered as one is sent, fetched and done by itself from now on. */
export function split(order: VisitOrder, mall: Mall) {
  const { record, userId, address, paidAt } = order
  record.isPaid = true
  const [first, ...others] = partsOf(record)
  const statusOf = ({ kind }: Pick<VisitOrder, 'kind'>) => (kind === 'sent' ? paid : awaitingPickup)
  // The first part takes over the order that was paid, so its id lives on. What a courier brings
  // goes back to "paid", because it still has to be shipped.
  if (first) Object.assign(order, first, { status: statusOf(first) })
  for (const part of others) {
    // Without the old id, each further part gets its own; "part" is spread last so that its kind,
    // name and lines win. The fresh "taken" matters too: the spread alone would share one object
    // of counts between the orders.
    const { id: _, ...same } = order
    const added = mall
      .of(prescribedBook)
      .add({ ...same, ...part, taken: {}, address }, { user: { user_id: userId }, now: mall.now() })
    // These orders were added and not paid by themselves, so they get their status and the time of
    // the common payment here.
    Object.assign(added, { status: statusOf(part), paidAt })
  }
}

/** How many are still to be had of a line. */
export const leftOf = ({ taken }: VisitOrder, { id, count }: Line) => count - (taken[id] ?? 0)
/**
 * True for an order without lines as well, since every() holds for an empty list.
 */
const isDone = (order: VisitOrder) => order.lines.every((line) => !leftOf(order, line))

export const isMedicine = ({ kind }: Pick<VisitOrder, 'kind'>) => kind === 'sent' || kind === 'fetched'

/**
 * What is running comes first. Of 10 sessions with 3 given and none under way, the treatment is
 * waiting again; it is finished at 10.
 */
export function serviceStatus(order: VisitOrder) {
  if (order.running) return ServiceStatus.running
  return isDone(order) ? ServiceStatus.finished : ServiceStatus.waiting
}

export const sourceOf = ({ kind }: VisitOrder) =>
  kind === 'treatment' ? OrderSource.treatment : 'TovimarMedicine'

/** What the staff scan: to check a patient in, to hand medicine out, to treat. */
const codeOf = ({ id }: { id: number }, kind: 6 | 8) => `${kind}${String(id).padStart(9, '0')}`
export const registrationCode = (order: Registration) => codeOf(order, 6)
/**
 * The leading 6 or 8 tells the two books apart: id 72002 gives 6000072002 for a registration and
 * 8000072002 for an order.
 */
export const visitCode = (order: VisitOrder) => codeOf(order, 8)

/** The visits of the demo clinic, from the booking to the comment. */
export class Clinic {
  readonly registrations
  readonly orders
  /**
   * Newest first. A new record makes a new array, so a list handed out earlier doesn't change.
   */
  private written: ClinicRecord[] = []

  constructor(readonly mall: Mall) {
    this.registrations = mall.of(registrationBook)
    this.orders = mall.of(prescribedBook)
  }

  // --- booked and checked in ---

  /** All registrations; who didn't come on their day has lost theirs. */
  get visits() {
    // Reading has an effect: a paid visit whose day is past moves to awaitingComment, though its
    // nurseId stays 0. Dates compare as text, year first, and today's visits are left alone.
    const today = dayText(this.mall.now())
    for (const visit of this.registrations.all)
      if (visit.status === awaitingPickup && visit.slot.date < today) visit.status = awaitingComment
    return this.registrations.all
  }

  visit(id: number | string) {
    return orderById(this.visits, id)
  }

  /**
   * Takes no place in the diary itself, while closing or refunding gives one back, so the slot
   * should come from Diaries.book. The order belongs to the patient's account unless another user
   * is named.
   */
  register(registered: Omit<Registered, 'nurseId' | 'place' | 'album'>, userId = registered.patient.userId) {
    return this.registrations.add(
      { nurseId: 0, place: 0, album: [], ...registered },
      { user: { user_id: userId }, now: this.mall.now() },
    )
  }

  checkIn(code: string, nurseId: number) {
    const visit = this.visits.find((one) => registrationCode(one) === code) ?? refuse('未找到该报到核销码')
    // Asked before the status, because a checked-in visit has left awaitingPickup too and would
    // get the wrong message.
    if (visit.nurseId) refuse('该核销码已使用')
    if (visit.status !== awaitingPickup) refuse('该挂号未支付、已过期或已取消')
    // One queue runs through all visits: with places 0, 3 and 5 the next is 6. The list can't be
    // empty here, since the visit itself is in it.
    const place = Math.max(...this.visits.map((one) => one.place)) + 1
    Object.assign(visit, { status: awaitingComment, nurseId, place })
    return visit
  }

  // --- prescribed ---

  /** The newest first. */
  get records(): readonly ClinicRecord[] {
    return this.written
  }

  recordsOf(visit: Registration) {
    // Compares the objects themselves, so it needs the visit as the book holds it, not a copy.
    return this.written.filter((record) => record.visit === visit)
  }

  record(id: number | string) {
    return this.written.find((record) => record.id === Number(id)) ?? refuse('病历不存在')
  }

  recordByNo(no: string) {
    return this.written.find((record) => record.no === no) ?? refuse('病历不存在')
  }

  /**
   * One order before payment; afterwards as many as split() has made of it.
   */
  ordersOf(record: ClinicRecord) {
    return this.orders.all.filter((order) => order.record === record)
  }

  /** Writes a record, or changes one that isn't paid. */
  prescribe(
    visit: Registration,
    diagnosis: Omit<ClinicRecord, 'id' | 'no' | 'visit' | 'createdAt' | 'isPaid' | 'packedAt'>,
    id = 0,
  ) {
    // The rules for a new record also hold for a changed one, which is why they come before the id
    // is looked at; 0 means new.
    if (!visit.nurseId) refuse('患者尚未报到')
    if (!diagnosis.content.length) refuse('请添加至少一个处方')
    if (id) return this.change(this.record(id), diagnosis)
    const recordId = this.mall.nextId()
    const record: ClinicRecord = {
      ...diagnosis,
      id: recordId,
      no: `BL${String(this.mall.now()).slice(0, 10)}${recordId}`,
      visit,
      createdAt: this.mall.now(),
      isPaid: false,
      packedAt: 0,
    }
    // The record has to exist before its order, which points to it and gets its lines from it.
    this.written = [record, ...this.written]
    // Name and lines are blank just until fill() below; kind "all" marks the order as not split
    // yet.
    const ordered: Prescribed = {
      record,
      kind: 'all',
      name: '',
      lines: [],
      type: 'western',
      taken: {},
      running: 0,
      sentAt: 0,
      receivedAt: 0,
    }
    // The order goes to the account that booked the visit, whoever the patient is.
    const patient = { user: { user_id: visit.userId }, now: this.mall.now() }
    this.fill(this.orders.add(ordered, patient))
    return record
  }

  private change(record: ClinicRecord, diagnosis: Partial<ClinicRecord>) {
    if (record.isPaid) refuse('处方已支付，不能修改')
    // Changes the same object, so the orders and the list that point to the record see it at once.
    Object.assign(record, diagnosis)
    for (const order of this.ordersOf(record)) this.fill(order)
    return record
  }

  /** An unpaid order holds all that its record does. */
  private fill(order: VisitOrder) {
    // Lines are rebuilt from the record at each call, so nothing of an older version is left. A
    // name that occurs twice is shown once.
    const parts = partsOf(order.record)
    order.name = [...new Set(order.record.content.map((one) => one.prescription_name))].join('、')
    order.lines = parts.flatMap(({ lines }) => lines)
  }

  // --- paid ---

  /** Keeps what is to be sent. */
  setExpress(record: ClinicRecord, chosen: readonly Prescription[]) {
    if (record.isPaid) refuse('处方已支付')
    // Choices are matched by position, and one whose type differs is skipped, so a list in another
    // order can't put its shipping on the wrong prescription.
    for (const [index, own] of record.content.entries()) {
      const choice = chosen[index]
      if (own.type === 'project' || choice?.type !== own.type) continue
      if (own.type === 'chinese' && choice.type === 'chinese') own.shipping_type = choice.shipping_type
      // A medicine missing from the choice loses its shipping and so becomes one to be fetched.
      for (const [at, line] of own.medicine_list.entries())
        line.shipping_type = (choice.medicine_list[at] as typeof line | undefined)?.shipping_type
    }
    // The parts depend on shipping, so the order's lines are built again; their prices don't
    // change.
    for (const order of this.ordersOf(record)) this.fill(order)
  }

  /** Whether a courier brings some of it. */
  needsAddress(record: ClinicRecord) {
    return partsOf(record).some(({ kind }) => kind === 'sent')
  }

  /** Gives the money back for what hasn't been written off. */
  refund(id: number | string, visit: Visit) {
    // Looks among the visitor's own orders in both books, so an id of somebody else isn't found.
    const own = [...this.registrations.list(visit), ...this.orders.list(visit)]
    const order = orderById<Registration | VisitOrder>(own, id)
    // Having lines tells a prescribed order from a registration. Medicine can't be returned here,
    // and a treatment has to be waiting.
    const isOver = 'lines' in order && (order.kind !== 'treatment' || serviceStatus(order) !== 0)
    if (order.status !== awaitingPickup || isOver) refuse('该订单不能取消')
    order.status = cancelled
    // A registration gives back the doctor's fee, say 5000 cents, and an order the sum of its
    // lines; both go to the wallet's balance.
    const cents = 'lines' in order ? costOf(order.lines) : order.doctor.fee
    this.mall.of(wallet).credit(order.userId, 'balance', cents, '订单退款', { kind: 'refund' })
    // A cancelled registration also frees its half day for others.
    if (!('lines' in order)) this.mall.of(diaries).release(order.slot)
  }

  // --- handed out and treated ---

  medicineOf(record: ClinicRecord) {
    // The order of an unpaid record is of kind "all" and so doesn't count: there is nothing to
    // hand out yet.
    return this.ordersOf(record).filter((order) => isMedicine(order) && order.status !== cancelled)
  }

  /** What a pharmacist has to do in a store: to pack, or to hand out what is packed. */
  recipes(storeId: number, isPacked: boolean) {
    // A record whose medicine has all been handed out is on neither list, packed or not.
    return this.written.filter(
      (record) =>
        record.isPaid &&
        record.visit.storeId === storeId &&
        record.packedAt > 0 === isPacked &&
        this.medicineOf(record).some((order) => !isDone(order)),
    )
  }

  pack(record: ClinicRecord) {
    if (!record.isPaid) refuse('处方尚未支付')
    if (record.packedAt) refuse('该处方已配药')
    record.packedAt = this.mall.now()
  }

  /**
   * Checks the whole request before it changes a count, so a refused one leaves nothing half done.
   * For an unpaid record nothing can be asked, and it is refused as empty.
   */
  handOut(record: ClinicRecord, counts: PickupCounts) {
    const asked = this.medicineOf(record).flatMap((order) =>
      order.lines.map((line) => ({ order, line, count: counts[order.id]?.[line.id] || 0 })),
    )
    if (asked.every(({ count }) => !count)) refuse('提取药品及数量为空')
    if (asked.some(({ order, line, count }) => count < 0 || count > leftOf(order, line)))
      refuse('提取数量超出剩余数量')
    // Handing out something that wasn't packed counts as packing it; an earlier time is kept.
    record.packedAt ||= this.mall.now()
    for (const { order, line, count } of asked) order.taken[line.id] = (order.taken[line.id] ?? 0) + count
    // Looks just at orders that got something now. Otherwise a parcel that the patient has already
    // received would be set back to shipped when other medicine is collected.
    for (const order of new Set(asked.filter(({ count }) => count).map((one) => one.order)))
      if (isDone(order))
        Object.assign(
          order,
          order.kind === 'sent' ? { status: shipped, sentAt: this.mall.now() } : { status: awaitingComment },
        )
  }

  byCode(code: string) {
    // An unpaid order isn't found by its code; one in any other state is, even when it is finished
    // or cancelled.
    return this.orders.all.find((order) => order.status !== unpaid && visitCode(order) === code)
  }

  treat(code: string, status: number, counts: Record<string, number>) {
    const order = this.byCode(code)
    // Just the first line is worked off here, so a start is counted against that line alone.
    const [line] = order?.lines ?? []
    if (!order || !line || order.kind !== 'treatment') return refuse('未找到该治疗项目')
    if (order.status !== awaitingPickup) refuse('该治疗项目已完成或已取消')
    if (status === ServiceStatus.running) {
      const count = counts[line.id] || 0
      if (order.running) refuse('服务已开始')
      // With 10 ordered and 3 given, 1 to 7 can be started; a missing count reads as 0 and is
      // refused.
      if (count < 1 || count > leftOf(order, line)) refuse('服务数量不正确')
      order.running = count
      return null
    }
    // Any status other than running ends the treatment, and that needs a start before it.
    if (!order.running) refuse('服务尚未开始')
    // The end of a treatment is that of all that was begun, whatever count comes with it.
    order.taken[line.id] = (order.taken[line.id] ?? 0) + order.running
    // Back to 0, so that the next sessions can be started; the order stays open until all of them
    // are given.
    order.running = 0
    if (isDone(order)) order.status = awaitingComment
    return null
  }

  // --- received and rated ---

  receive(id: number | string, visit: Visit) {
    const order = this.orders.own(id, visit)
    // What was fetched doesn't pass through here, since handing it out makes it ready for a
    // comment at once.
    if (order.status !== shipped) refuse('订单还没有发货')
    Object.assign(order, { status: received, receivedAt: this.mall.now() })
    return null
  }

  comment(order: Registration | VisitOrder, content: string) {
    // An order takes one comment, and not before it was received or written off.
    const isOver = order.status === received || order.status === awaitingComment
    if (!isOver || order.comment) refuse('该订单暂不能评价')
    order.comment = { id: this.mall.nextId(), userId: order.userId, at: this.mall.now(), content }
  }

  /** What is said of somebody's work: the doctor's visits, the pharmacist's medicine, the technician's treatments. */
  commentsFor({
    user_id,
    position_id,
    store_id,
  }: {
    user_id: number
    position_id: number
    store_id: number
  }) {
    // Visits go by doctor and store, and a person working there in another position sees none of
    // them.
    const visits = this.visits.filter(
      ({ doctor, storeId }) => position_id === 1 && doctor.id === user_id && storeId === store_id,
    )
    // Treatments go by technician, whatever the store; medicine goes to the pharmacists of the
    // store where the visit was, since no single one is recorded.
    const orders = this.orders.all.filter((order) =>
      order.kind === 'treatment'
        ? technicianOf(order) === user_id
        : position_id === 3 && order.record.visit.storeId === store_id,
    )
    return [...visits, ...orders]
      .flatMap(({ comment }) => comment ?? [])
      .toSorted((one, other) => other.at - one.at)
  }

  /** Where an order stands that the mall's own calls pay and close; nowhere if it isn't the clinic's. */
  bookOf(id: number | string) {
    // Ids may come as text, hence Number(). The caller gets the whole book, because paying and
    // closing work differently in each.
    const isIt = (order: { id: number }) => order.id === Number(id)
    if (this.registrations.all.some(isIt)) return this.registrations
    return this.orders.all.some(isIt) ? this.orders : undefined
  }
}

/** Who gives a treatment. */
export const technicianOf = ({ treatment }: VisitOrder) => Number(treatment?.medicine_list[0]?.tech.id)
