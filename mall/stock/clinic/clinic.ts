/*
 * Seeds the clinic with visits, prescriptions, orders and comments at many stages, from unpaid to
 * commented. `visit` registers, `prescribe` writes the record, `pay` settles its orders, and
 * `clinic.pack` and `handOut` carry the medicine further; how far a sample is passed along decides
 * where it waits. Each step goes through the `Clinic` methods first and then overwrites numbers
 * and times, so that IDs are fixed and dates lie in a believable past. The steps build on each
 * other and must run in that order.
 */
import {
  currentMedicalHistoryType,
  MedicineShipping,
  type Prescription,
} from '@/routes/customDesigns/Tovimar/records/prescriptions'
import { OrderStatus } from '@/utils/api/records/order'
import { slice } from '../../engine'
import { dayMs, minuteMs, priceText, timeText } from '../../engine/format'
import { addresses } from '../people/addresses'
import { demoPeople } from '../people/people'
import { patients } from './patients'
import { formulas, goodsById } from './pharmacy'
import { clinicianById, diaries } from './team'
import { Clinic, split, type ClinicRecord, type Registration, type VisitOrder } from './visits'

const { awaitingPickup, awaitingComment, completed, closed, cancelled, received } = OrderStatus
const nurse = 2

/**
 * Adds up in hundredths, which is what `priceText` is given. Two at '12.50' make 1250 times 2, so
 * 2500.
 */
const priceOf = (lines: readonly { price: number | string; num: number }[]) =>
  priceText(lines.reduce((sum, { price, num }) => sum + Number(price) * 100 * num, 0))

/**
 * Each entry is goods ID, number and, if wanted, a way of shipping; left out, `shipping_type`
 * stays undefined for that line.
 */
function western(...goods: [id: number, num: number, shipping?: string][]): Prescription {
  const medicine_list = goods.map(([id, num, shipping_type]) => ({
    ...goodsById(id),
    num,
    use_method: 0,
    dosage: 1,
    dosage_unit: '袋',
    frequency: '1日3次(tid)',
    frequency_unit: '',
    days: 7,
    days_unit: '天',
    meal_time: 2,
    shipping_type,
  }))
  const total_price = priceOf(medicine_list)
  return {
    prescription_name: '成药处方1',
    type: 'western',
    usage_instructions: '忌生冷油腻',
    medicine_list,
    total_price,
  }
}

function herbal(formulaId: number, doses: number, shipping_type?: string): Prescription {
  // An unknown ID falls back to the first formula, and to an empty one if there are none. Goods
  // and price are taken out here so that the spread below doesn't carry them along under those
  // names.
  const {
    goods = [],
    price = 0,
    ...formula
  } = formulas.find(({ id }) => id === formulaId) ?? formulas[0] ?? {}
  // The order decides who wins: the formula's own fields replace the defaults above the spread,
  // while those below it hold for any formula. Lines are copied so that a change to one
  // prescription doesn't reach the shared formula.
  return {
    id: formulaId,
    prescription_name: '',
    unit: '剂',
    prescription_use_method: 1,
    total_price: price,
    ...formula,
    type: 'chinese',
    usage_instructions: '早晚饭后温服',
    medicine_list: goods.map((line) => ({ ...line })),
    unit_price: price,
    prescription_amount: doses,
    prescription_use_amount: 2,
    shipping_type,
  }
}

/** Writes down what has happened so far, with a visit that waits at each step. */
function seedVisits(clinic: Clinic) {
  const { mall } = clinic
  const diary = mall.of(diaries)
  const treatment = (goodsId: number, num = 1, technicianId = 5): Prescription => {
    const { id, name } = clinicianById(technicianId)
    const goods = goodsById(goodsId)
    return {
      prescription_name: '治疗项目1',
      type: 'project',
      medicine_list: [
        { goods, num, tech: { id, account: name }, select_time: diary.slot(clinicianById(id), 1) },
      ],
      total_price: priceText(Number(goods.price) * 100 * num),
      address: '浙江省杭州市西湖区文三路478号',
      address_detail: '二楼 3 号治疗室',
      lng: 120.1255,
      lat: 30.2797,
    }
  }

  interface Past {
    /** Half days from this morning. */
    half: number
    illness?: string
    doctorId?: number
    storeId?: number
    status: number
  }
  function visit(
    id: number,
    patientId: number,
    { half, status, illness = '', doctorId = 1, storeId = 1 }: Past,
  ) {
    const doctor = clinicianById(doctorId)
    const slot = diary.slot(doctor, half)
    // Registered the ordinary way, with the result then overwritten below. The object stays the
    // one `register` returned.
    const made = clinic.register({
      patient: mall.of(patients).find(patientId),
      doctor,
      storeId,
      slot,
      illness,
    })
    // Two half days make a day, and coming visits count as made today. With `half` at -10 and a
    // status other than 0 this is five days and two hours ago; with 3 it is two hours ago. A
    // status of 0 leaves only one minute.
    const createdAt = mall.now() + Math.min(0, Math.floor(half / 2)) * dayMs - (status ? 120 : 1) * minuteMs
    // Cancelled visits count as paid here, closed ones don't.
    const isPaid = status !== OrderStatus.unpaid && status !== closed
    return Object.assign(made, {
      id,
      status,
      createdAt,
      paidAt: isPaid ? createdAt + minuteMs : 0,
      place: id,
      nurseId: status === awaitingComment || status === completed ? nurse : 0,
    })
  }

  function prescribe(on: Registration, id: number, words: string[], content: Prescription[]) {
    // The words come in this fixed order: complaint, history, present state, precautions. Missing
    // ones become empty.
    const [chief_complaint = '', medical_history = '', present = '', precautions = ''] = words
    const createdAt = on.createdAt + 60 * minuteMs
    // More than one prescription makes it a revisit with a next appointment, seven days after the
    // record at 09:30. A single one leaves that time empty.
    const record = clinic.prescribe(on, {
      chief_complaint,
      medical_history,
      precautions,
      content,
      current_medical_history: currentMedicalHistoryType.map(({ key }) => ({
        key,
        value: key === 10 ? present : key === 30 ? '青霉素过敏' : '',
      })),
      is_revisit: content.length > 1 ? 1 : 0,
      next_visit_time: content.length > 1 ? `${timeText(createdAt + 7 * dayMs).slice(0, 10)} 09:30:00` : '',
    })
    // The ID has to be in place before `numbered`, which derives the orders' IDs from it.
    Object.assign(record, { id, createdAt })
    clinic.setExpress(record, content)
    return numbered(record)
  }
  /** The same numbers at each start: links and samples lead to them. */
  function numbered(record: ClinicRecord) {
    const orders = clinic.ordersOf(record)
    // Record 74005 gets the orders 740050, 740051 and so on. That leaves room for ten per record;
    // an eleventh would take the first number of record 74006.
    orders.forEach((order, index) =>
      Object.assign(order, { id: record.id * 10 + index, createdAt: record.createdAt }),
    )
    return record
  }
  // The shopper's first address serves for the paid orders of all patients here.
  const [address] = mall.of(addresses).of(demoPeople.shopper.user_id)
  function pay(record: ClinicRecord) {
    const paidAt = record.createdAt + 20 * minuteMs
    // Payment time and address are set before `split` gets the order. Numbering runs once more
    // afterwards, so that the orders the record has by then carry the fixed IDs.
    for (const order of clinic.ordersOf(record)) split(Object.assign(order, { paidAt, address }), mall)
    return numbered(record)
  }
  /** Hands out all that is left of it. */
  function handOut(record: ClinicRecord) {
    clinic.pack(record)
    const orders = clinic.medicineOf(record)
    // Expects for each order a map from line ID to the number handed out; giving the full `count`
    // leaves nothing behind.
    clinic.handOut(
      record,
      Object.fromEntries(
        orders.map(({ id, lines }) => [id, Object.fromEntries(lines.map((line) => [line.id, line.count]))]),
      ),
    )
    // Only orders that were given a sending time get a new one, a day after they were made.
    for (const order of orders) if (order.sentAt) order.sentAt = order.createdAt + dayMs
  }
  // Without an answer the comment stays unanswered. The time is put a day after the order, in
  // place of the one from commenting now.
  const rate = (order: Registration | VisitOrder, content: string, answer?: string) => {
    clinic.comment(order, content)
    Object.assign(order.comment ?? {}, { at: order.createdAt + dayMs, answer })
  }

  const { courier } = MedicineShipping
  const cold = ['咳嗽、咽痛三天', '风热感冒', '三天前受凉后起病，伴低热', '清淡饮食，多饮温水']
  const sleep = ['入睡困难半年', '不寐（心脾两虚）', '多梦易醒，白天乏力', '睡前不饮茶，规律作息']
  const neck = ['颈肩酸痛两周', '颈型颈椎病', '久坐后加重，活动受限', '每小时起身活动，注意保暖']

  visit(72001, 1, { half: 2, status: OrderStatus.unpaid, illness: '近来常觉疲倦' })
  visit(72002, 2, { half: 1, status: awaitingPickup, illness: '血压偏高，复查' })
  visit(72003, 1, { half: 0, status: awaitingComment, illness: '颈肩酸痛' })
  prescribe(visit(72004, 2, { half: 0, status: awaitingComment, illness: '咳嗽三天' }), 74004, cold, [
    western([2, 2], [6, 1]),
    herbal(2, 5),
    treatment(204),
  ])
  // Paid but not packed: one kind of medicine to be sent, and a treatment booked three times.
  pay(
    prescribe(visit(72005, 1, { half: -2, status: awaitingComment, illness: '颈肩酸痛两周' }), 74005, neck, [
      western([12, 2, courier]),
      treatment(201, 3),
    ]),
  )
  // One step further: paid and packed, but not handed out.
  clinic.pack(
    pay(prescribe(visit(72006, 2, { half: -4, status: awaitingComment }), 74006, sleep, [herbal(3, 7)])),
  )
  handOut(
    pay(
      prescribe(visit(72007, 1, { half: -10, status: awaitingComment, illness: '失眠' }), 74007, sleep, [
        western([10, 2, courier], [11, 1, courier]),
      ]),
    ),
  )
  const treated = pay(
    prescribe(visit(72008, 2, { half: -24, status: awaitingComment }), 74008, neck, [treatment(202)]),
  )
  // One session of the first line is marked as taken, without going through the clinic's own
  // steps.
  for (const order of clinic.ordersOf(treated))
    Object.assign(order, { status: awaitingComment, taken: { [order.lines[0]?.id ?? 0]: 1 } })
  const old = visit(72009, 1, {
    half: -60,
    status: awaitingComment,
    doctorId: 201,
    storeId: 2,
    illness: '咳嗽',
  })
  const oldRecord = pay(prescribe(old, 74009, cold, [western([3, 1, courier])]))
  handOut(oldRecord)
  for (const order of clinic.ordersOf(oldRecord)) {
    // Three days after the order, and so two days after the sending time that `handOut` has set.
    Object.assign(order, { status: received, receivedAt: order.createdAt + 3 * dayMs })
    rate(order, '送得很快，包装仔细。', '感谢认可，祝您早日康复。')
  }
  rate(old, '医生很耐心，把注意事项都讲清楚了。')
  old.status = completed
  // Takes back the nurse that `visit` enters for this status.
  visit(72010, 2, { half: -16, status: awaitingComment }).nurseId = 0
  visit(72011, 1, { half: 3, status: closed })
  visit(72012, 1, { half: -6, status: cancelled })
  rate(visit(72013, 1, { half: -40, status: awaitingComment }), '宋医生看得很仔细，推荐。')
  rate(
    visit(72014, 2, { half: -50, status: awaitingComment }),
    '候诊时间有点长。',
    '已增加下午号源，感谢您的建议。',
  )

  // What the staff have with others today.
  const complaints = ['胃胀，食欲差', '失眠多梦', '腰酸', '偏头痛', '过敏性鼻炎', '月经不调', '乏力']
  // Makes the visits 72021 to 72027 for the patients 11 to 17. The first five await a comment, the
  // last two pickup, and the fifth goes to doctor 101 instead of 1. Only the third and fourth get
  // a paid prescription.
  for (const [index, illness] of complaints.entries()) {
    const status = index < 5 ? awaitingComment : awaitingPickup
    const on = visit(72021 + index, 11 + index, { half: 0, status, illness, doctorId: index === 4 ? 101 : 1 })
    if (index === 2) pay(prescribe(on, 74023, neck, [treatment(203), herbal(1, 7, courier)]))
    if (index === 3) pay(prescribe(on, 74024, sleep, [western([2, 1], [11, 2])]))
  }
  // In the second clinic they hand out medicine.
  const second = { half: 0, status: awaitingComment, doctorId: 201, storeId: 2 }
  // Paid but left unpacked, while the next one is packed already, so the second clinic has both
  // stages to show.
  pay(prescribe(visit(72031, 12, second), 74031, cold, [western([2, 1], [6, 1])]))
  clinic.pack(pay(prescribe(visit(72032, 13, second), 74032, sleep, [herbal(3, 7)])))
}

export const clinic = slice((mall) => {
  const begun = new Clinic(mall)
  seedVisits(begun)
  return begun
})
