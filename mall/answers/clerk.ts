import { clerkApi } from '@/routes/customDesigns/Tovimar/api'
import { answer, refuse } from '../engine'
import { headOf, pickupRecord } from '../stock/clinic/replies'
import { leftOf, serviceStatus } from '../stock/clinic/visits'
import { clinic } from '../stock/clinic/clinic'
import { writeOffs } from '../stock/orders/writeOffs'

/** The nurse of whoever tries the clinic. */
const nurse = 2

/** What stands behind the codes of the clinic's orders: medicine comes as a list, a treatment by itself. */
answer(clerkApi.find, ({ clerk_code }, visit) => {
  visit.of(writeOffs).caller(visit)
  const order = visit.of(clinic).byCode(clerk_code) ?? refuse('未找到该核销码')
  if (order.kind !== 'treatment') return [pickupRecord(order.record, visit.mall)]
  return {
    ...headOf(order.record.visit, visit.mall),
    list: order.lines.map((line) => ({
      goods_attr_id: line.id,
      pic_url: line.picture,
      goods_name: line.name,
      num: leftOf(order, line),
      unit: line.unit,
      service_status: serviceStatus(order),
    })),
  }
})

answer(clerkApi.writeOff, ({ clerk_code }, visit) => {
  visit.of(writeOffs).caller(visit)
  visit.of(clinic).checkIn(clerk_code, nurse)
  visit.msg = '报到成功'
  return null
})
