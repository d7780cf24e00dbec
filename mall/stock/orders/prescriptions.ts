import type { OrderData, OrderRecord } from '@/utils/api/records/order'
import { prescriptionOnly } from '@/utils/api/records/goods'
import { slice } from '../../engine'
import type { Mall, Visit } from '../../engine'
import { minuteMs } from '../../engine/format'
import { recipients } from '../people/recipients'
import type { Order } from './orders'

type Prescription = OrderRecord['orderPrescriptionDetails']

/** By the order whose medicine a doctor prescribes. */
const prescriptions = slice(() => new Map<number, Prescription>())

/** Notes for whom a new order is, and against what. */
export function prescribe(orderId: number, order: OrderData, visit: Visit) {
  if (!order.medication_recipient_id) return
  visit.of(prescriptions).set(orderId, {
    medication_recipient: visit.of(recipients).find(visit.user.user_id, order.medication_recipient_id),
    symptom: order.symptom && [{ items: order.symptom.items }],
  })
}

/** What an order of medicine tells besides. The doctor is done a minute after the payment. */
export function prescriptionFields({ id, paidAt }: Order, mall: Mall): Partial<OrderRecord> {
  const noted = mall.of(prescriptions).get(id)
  if (!noted) return {}
  const isWritten = paidAt > 0 && mall.now() > paidAt + minuteMs
  return {
    goods_subtype: prescriptionOnly,
    orderPrescriptionDetails: { ...noted, prescription_status: isWritten ? 1 : 0 },
  }
}
