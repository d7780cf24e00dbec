/*
 * Plays the clinic through its public calls, switching between the patient and the staff who
 * handle the visit. The long test follows one registration through payment, check-in,
 * prescription, delivery choice, pharmacy, treatment and comment; each stage needs the state that
 * the one before has left, so its steps can't be reordered. Two short tests check that a refund
 * frees the booked place and that a finished half day isn't offered. Statuses are written as plain
 * numbers, as the calls return them.
 */
import { expect, it } from 'vitest'
import {
  clerkApi,
  clinicOrderApi,
  medicalRecordApi,
  pharmacyApi,
  prescriptionApi,
  registrationApi,
  staffCommentApi,
  staffPatientApi,
  treatmentApi,
} from '@/routes/customDesigns/Tovimar/api'
import { OrderSource } from '@/routes/customDesigns/Tovimar/records/orders'
import { MedicineShipping, type Prescription } from '@/routes/customDesigns/Tovimar/records/prescriptions'
import { mallApi } from '@/utils/api'
import { PayType } from '@/utils/api/records/payment'
import { tovimarStaff } from '@/utils/session/backOffices'
import { openApp } from '@tests/kit'
import { Mall } from '../../index'
import { addresses } from '../people/addresses'
import { demoPeople } from '../people/people'
import { staffSession, type StaffRole } from '../people/staff'
import { clinicians, diaries } from './team'

/**
 * Opens the app as the shopper and returns the helpers of the long test. The address is the
 * shopper's first; 0 stands for having none.
 */
async function openClinic() {
  const { mall } = await openApp('/pages/index/index', { as: 'shopper' })
  const [address] = mall.of(addresses).of(demoPeople.shopper.user_id)
  return {
    address_id: address?.id ?? 0,
    // Changes the staff session alone: the shopper stays logged in, so patient and staff calls can
    // alternate without opening the app again.
    workAs(role: StaffRole) {
      const { token } = tovimarStaff.session
      tovimarStaff.setToken(staffSession(role, mall)[token.key] ?? '')
    },
    pay: ({ trade_no, trade_id }: { trade_no: string; trade_id: number }) =>
      mallApi.order.payment({
        pay_type: PayType.balance,
        trade_type: 'default',
        trade_no,
        trade_id,
        transaction_password: '123456',
      }),
  }
}

it('plays a visit through all hands, from the booking to the answered comment', async () => {
  const { workAs, pay, address_id } = await openClinic()
  const listed = async () => (await clinicOrderApi.list({ order_status: 999, limit: 50 })).list
  // The shopper may have orders from the start; remembering their ids lets orders() below pick out
  // what this visit has added.
  const earlier = new Set((await listed()).map(({ id }) => id))
  const place = { patient_id: 2, store_id: 1, department_id: 1 }
  const { list: doctors } = await registrationApi.doctors(place)
  const [slot] = doctors[0]?.schedules ?? []
  const selection = { ...place, doctor_id: 1, time_id: slot?.id ?? 0, illness: '咳嗽' }
  const { transaction } = await clinicOrderApi.create({ data: selection, type: 'registration_now' })
  const order_id = transaction?.order_ids?.[0] ?? 0
  // Fetches anew at each call, since the assertions follow the same order as its status changes.
  const registration = () => clinicOrderApi.detail({ order_id })
  expect(await registration()).toMatchObject({
    order_status: 0,
    order_source: OrderSource.registration,
    registration: { patient: { name: '林建国' } },
  })
  // Payment moves the registration from 0 to 6, the state in which it can be checked in.
  await pay(await mallApi.order.toPay({ id: [order_id] }))

  workAs('tovimar-1')
  // Finds the visit as the doctor's list shows it; undefined if it isn't there, which fails the
  // match.
  const row = async () => {
    const { list } = await staffPatientApi.ofDoctor({ type: 1, limit: 50 })
    return list.find(({ main_order_id }) => main_order_id === order_id)
  }
  expect(await row()).toMatchObject({ order_status: 6, nurse_id: 0, medical_record_id: 0 })
  const { clerk_code = '' } = await registration()
  await clerkApi.writeOff({ clerk_code, num: 1 })
  // The code works once: the first write-off has set a nurse, and that is what the second one runs
  // into.
  await expect(clerkApi.writeOff({ clerk_code, num: 1 })).rejects.toThrow('已使用')
  expect(await row()).toMatchObject({ order_status: 7, nurse_id: 2 })

  const [formula] = (await prescriptionApi.formulas({})).list
  const [treatment] = (await prescriptionApi.goods({ goods_type: 3 })).list
  const [medicine] = (await prescriptionApi.goods({ goods_type: 70, select_type: 1 })).list
  const [tech] = (await prescriptionApi.technicians({ position_id: 5, select_time: 1 })).list
  // Besides stopping early with a clear message, this narrows the four values, so that the code
  // below can use them without "?".
  if (!formula || !treatment || !medicine || !tech) throw new Error('the clinic is empty')
  // Seven doses make one line with a count of 7, which the pharmacy later hands out in parts.
  const herbal: Prescription = {
    ...formula,
    type: 'chinese',
    medicine_list: formula.goods,
    unit_price: formula.price,
    prescription_amount: 7,
    prescription_use_amount: 2,
  }
  const western: Prescription = {
    type: 'western',
    prescription_name: '成药',
    total_price: medicine.price,
    medicine_list: [{ ...medicine, num: 2 }],
  }
  // The line of a treatment takes the id of its goods, so the technician's counts further down are
  // keyed by treatment.id.
  const project: Prescription = {
    type: 'project',
    prescription_name: '治疗',
    total_price: treatment.price,
    medicine_list: [{ goods: treatment, tech, select_time: tech.schedule_list?.[0], num: 1 }],
    address: '文三路',
    address_detail: '3 号',
    lng: '',
    lat: '',
  }
  await prescriptionApi.send({
    order_id,
    prescription_list: [herbal, western, project],
    chief_complaint: '咳嗽',
    medical_history: '感冒',
    current_medical_history: [],
    next_visit_time: '',
    precautions: '多饮水',
    is_revisit: 0,
  })
  // Sending the prescriptions makes a single unpaid order for all three.
  expect(await row()).toMatchObject({ is_pay: 0 })

  const record = await medicalRecordApi.detail({ order_id })
  // Just the western medicine goes by courier, so that both ways of delivery occur in one record.
  // The array keeps its order, because choices are matched to prescriptions by position.
  const content = record.content.map((one) =>
    one.type === 'western'
      ? {
          ...one,
          medicine_list: one.medicine_list.map((line) => ({
            ...line,
            shipping_type: MedicineShipping.courier,
          })),
        }
      : one,
  )
  await medicalRecordApi.setExpress({ order_no: record.order_no, content })
  // With something to be sent, an address is required; 0 matches none.
  await expect(medicalRecordApi.getPay({ order_no: record.order_no, address_id: 0 })).rejects.toThrow('地址')
  // This payment splits the single order into one for each kind of prescription.
  await pay(await medicalRecordApi.getPay({ order_no: record.order_no, address_id }))
  expect(await row()).toMatchObject({ is_pay: 1 })

  // Keyed by type, which works because this visit has one order of each; two of the same type
  // would overwrite each other.
  const orders = async () => {
    const own = (await listed()).filter(({ id }) => !earlier.has(id))
    return Object.fromEntries(own.map((order) => [order.extra_data?.type, order]))
  }
  const { chinese: fetched, western: sent, project: treated } = await orders()
  // The herbs and the treatment wait to be collected or given (6), while the parcel is paid but
  // not yet shipped (1).
  expect([fetched?.order_status, sent?.order_status, treated?.order_status]).toEqual([6, 1, 6])

  workAs('tovimar-3')
  const packed = async () => (await pharmacyApi.list({ service_status: '1', limit: 50 })).list
  // The newest record comes first, so this is the one just paid.
  const [waiting] = (await pharmacyApi.list({ service_status: '0' })).list
  const medical_record_id = waiting?.medical_record_id ?? 0
  await pharmacyApi.pack({ medical_record_id })
  expect((await packed()).map((one) => one.medical_record_id)).toContain(medical_record_id)
  const lines = (waiting?.order_list ?? []).flatMap(({ order }) => order?.detail ?? [])
  // Counts are nested by order and then by line. Each order here has one line, so finding it by
  // order id is enough.
  const handOut = (id: number | undefined, count: number) => {
    const line = lines.find((one) => one.order_id === id)
    return pharmacyApi.pickUp({ medical_record_id, order_list: { [id ?? 0]: { [line?.id ?? 0]: count } } })
  }
  // 3 of 7 doses leave 4: asking for 5 is refused and changes nothing, so the 4 after it still fit
  // and complete the order.
  await handOut(fetched?.id, 3)
  await expect(handOut(fetched?.id, 5)).rejects.toThrow('超出')
  await handOut(fetched?.id, 4)
  await handOut(sent?.id, 2)
  const after = await orders()
  // Once everything is handed out, the herbs can be rated (7) and the parcel counts as shipped
  // (2).
  expect([after.chinese?.order_status, after.western?.order_status]).toEqual([7, 2])
  // A record with nothing left to hand out drops off the packed list.
  expect((await packed()).map((one) => one.medical_record_id)).not.toContain(medical_record_id)

  workAs('tovimar-5')
  const step = (service_status: 1 | 100) =>
    treatmentApi.clerk({
      clerk_code: treated?.clerk_code ?? '',
      service_status,
      goods_attrs: { [treatment.id]: 1 },
    })
  // A treatment has to be started before it can be ended; the refusal leaves it waiting for the
  // proper start below.
  await expect(step(100)).rejects.toThrow('尚未开始')
  await step(1)
  await step(100)
  expect((await orders()).project).toMatchObject({ order_status: 7, service_status: 100 })

  const comment = { order_detail_id: order_id, goods_id: 0, score: 5, content: '很耐心', pic_url: [] }
  await clinicOrderApi.comment({ order_id, comments: [comment] })
  expect(await registration()).toMatchObject({ is_comment: 1 })
  workAs('tovimar-1')
  // Comments come newest first, so the first is the one just written.
  const [said] = (await staffCommentApi.list({})).list
  await staffCommentApi.reply({ id: said?.id ?? 0, reply_content: '祝早日康复' })
  expect((await staffCommentApi.list({})).list[0]).toMatchObject({
    content: '很耐心',
    reply_content: '祝早日康复',
  })
})

// Compares the free places before and after instead of a fixed number, since the diary invents
// part of its patients.
it('gives the money back for a registration, and its place to others', async () => {
  await openClinic()
  const places = async () => {
    const { list } = await registrationApi.doctors({ patient_id: 1, store_id: 1, department_id: 1 })
    return list[0]?.schedules?.[1]?.quantity ?? 0
  }
  const before = await places()
  await clinicOrderApi.refund({ order_id: 72002 })
  expect(await clinicOrderApi.detail({ order_id: 72002 })).toMatchObject({ order_status: 5 })
  expect(await places()).toBe(before + 1)
  // The first refund has cancelled the order, so a second one can't pay out again.
  await expect(clinicOrderApi.refund({ order_id: 72002 })).rejects.toThrow('不能取消')
})

// The clock stands at 12:50, after the morning's end at 12:00, so the first slot must be the
// afternoon.
it('offers no half day that is over', () => {
  const mall = new Mall(() => Date.parse('2027-01-01T12:50:00+08:00'))
  const [doctor] = clinicians
  expect(doctor && mall.of(diaries).slotsOf(doctor)[0]).toMatchObject({ schedule_name: '下午' })
})
