import type { OrderData } from '@/utils/api/records/checkout'
import type { OrderRecord } from '@/utils/api/records/order'
import { prescriptionOnly } from '@/utils/api/records/goods'
import { slice, type Mall, type Visit } from '../../engine'
import { minuteMs } from '../../engine/format'
import { clinicById } from '../outpatient/clinics'
import { papers, type ClinicOrder } from '../outpatient/papers'
import { briefRecipient, recipients } from '../people/recipients'
import type { Order } from './orders'

type Prescription = OrderRecord['orderPrescriptionDetails']

/** The kind of sale of what the outpatient clinics sell. */
const outpatient = 'Zentaro'

/** By the order whose medicine a doctor prescribes. */
const prescriptions = slice(() => new Map<number, Prescription>())

/** Notes for whom a new order is, and against what. */
export function prescribe(orderId: number, order: OrderData, visit: Visit) {
  const prescriptionId = order.extra_info?.zentaro_rp_order_rp_id
  if (prescriptionId || order.marketing_type === outpatient) {
    visit.of(papers).orders.set(orderId, {
      prescriptionId: Number(prescriptionId) || undefined,
      clinicId: Number(order.zentaro_store_id) || 1,
    })
  }
  if (!order.medication_recipient_id) return
  visit.of(prescriptions).set(orderId, {
    medication_recipient: briefRecipient(
      visit.of(recipients).find(visit.user.user_id, order.medication_recipient_id),
    ),
    symptom: order.symptom && [{ items: order.symptom.items }],
  })
}

/** An order that an outpatient clinic makes up, with the prescription that it hangs on. */
function outpatientFields({ prescriptionId, clinicId }: ClinicOrder, mall: Mall): Partial<OrderRecord> {
  return {
    order_source: outpatient,
    mall_name: clinicById(mall, clinicId).store_name,
    ...(prescriptionId && { extra_info: JSON.stringify({ zentaro_rp_order_rp_id: prescriptionId }) }),
  }
}

/** What an order of medicine tells besides. The doctor is done a minute after the payment. */
export function prescriptionFields({ id, paidAt }: Order, mall: Mall): Partial<OrderRecord> {
  const fromClinic = mall.of(papers).orders.get(id)
  if (fromClinic) return outpatientFields(fromClinic, mall)
  const noted = mall.of(prescriptions).get(id)
  if (!noted) return {}
  const isWritten = paidAt > 0 && mall.now() > paidAt + minuteMs
  return {
    goods_subtype: prescriptionOnly,
    orderPrescriptionDetails: { ...noted, prescription_status: isWritten ? 1 : 0 },
  }
}
