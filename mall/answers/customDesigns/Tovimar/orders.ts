import { clinicOrderApi } from '@/routes/customDesigns/Tovimar/api'
import { OrderFilter, OrderSource } from '@/routes/customDesigns/Tovimar/records/orders'
import { OrderStatus } from '@/utils/api/records/order'
import { answer, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { registrationOrder, registrationTexts, visitOrder, visitTexts } from '../../../stock/clinic/replies'
import { institution, type Clinician } from '../../../stock/clinic/team'
import { newestFirst, type VisitOrder } from '../../../stock/clinic/visits'
import { clinic } from '../../../stock/clinic/clinic'

const folder = '/customDesigns/Tovimar/clientSide'
sample(`${folder}/registerOrderList`, {}, { title: '诊所挂号订单' })
for (const id of [72001, 72002, 72009]) sample(`${folder}/registerOrderDetail`, { id })
sample(`${folder}/visitOrderList`, {}, { title: '诊所就诊订单' })
sample(`${folder}/visitOrderDetail`, { id: 740040, isPay: 1 })
for (const id of [740050, 740060, 740070]) sample(`${folder}/visitOrderDetail`, { id, isPay: 0 })
sample('/customDesigns/Tovimar/ViewLogistics', { order_id: 740070 })
sample(`${folder}/submit`, { id: 740040 })
for (const order_id of [72005, 740080]) sample(`${folder}/comment/edit`, { order_id })
sample(`${folder}/comment/success`, { name: 'comment' })

const byFilter: Record<number, (order: VisitOrder) => boolean> = {
  [OrderFilter.all]: () => true,
  [OrderFilter.toSend]: ({ kind, status }) => kind === 'sent' && status === OrderStatus.paid,
  [OrderFilter.toFetch]: ({ kind }) => kind === 'fetched',
  [OrderFilter.treatments]: ({ kind }) => kind === 'treatment',
}

answer(clinicOrderApi.list, ({ order_status, keyword = '', order_source, ...page }, visit) => {
  const asked = order_status
  const isNamed = (doctor: Clinician, storeId: number) =>
    doctor.name.includes(keyword) || institution(storeId).name.includes(keyword)
  if (order_source === OrderSource.registration) {
    const own = visit
      .of(clinic)
      .visits.filter(({ userId }) => userId === visit.user.user_id)
      .filter(({ status }) => asked === OrderFilter.all || status === asked)
      .filter(({ doctor, storeId }) => isNamed(doctor, storeId))
    return { ...paged(own.toSorted(newestFirst).map(registrationOrder), page), ...registrationTexts }
  }
  const own = visit
    .of(clinic)
    .orders.list(visit)
    .filter((order) => byFilter[asked]?.(order) ?? order.status === asked)
    .filter(({ record }) => isNamed(record.visit.doctor, record.visit.storeId))
  return { ...paged(own.toSorted(newestFirst).map(visitOrder), page), ...visitTexts }
})

function ownOrder(id: number | string, visit: Visit) {
  const found = visit.of(clinic).visits.find((one) => one.id === Number(id))
  return found?.userId === visit.user.user_id ? found : visit.of(clinic).orders.own(id, visit)
}

answer(clinicOrderApi.detail, ({ order_id }, visit) => {
  const order = ownOrder(order_id, visit)
  return 'lines' in order
    ? { ...visitOrder(order), ...visitTexts }
    : { ...registrationOrder(order), ...registrationTexts }
})
answer(clinicOrderApi.refund, ({ order_id }, visit) => {
  visit.of(clinic).refund(order_id, visit)
  visit.msg = '已取消，费用已退回余额'
  return null
})
answer(clinicOrderApi.comment, ({ order_id, comments }, visit) => {
  visit.of(clinic).comment(ownOrder(order_id, visit), comments.map(({ content }) => content).join('\n'))
  visit.msg = '评价成功'
  return null
})
