import { RefundType } from '@/utils/api/records/refund'
import { slice } from '../../engine'
import { firstClinicDrug } from '../goods/clinicDrugs'
import { kindOrders } from '../orders/kindOrders'
import { orders } from '../orders/orders'
import { refunds } from '../orders/refunds'
import { papers } from './papers'

export const firstClinicOrder = 9501
const examples = kindOrders(
  'Zentaro',
  firstClinicOrder,
  [3, 0, 1, 2].map((place) => firstClinicDrug + place),
)

/** What the outpatient clinics have sold, the newest first, and what comes back of it. */
export const clinicOrders = slice((mall) => {
  const [book, cases] = [mall.of(orders), mall.of(refunds)]
  mall.of(examples)
  const [, returned, received, sent] = Array.from({ length: 6 }, (_, index) => {
    const order = book.find(firstClinicOrder + index)
    // One of them belongs to another clinic.
    mall.of(papers).orders.set(order.id, { clinicId: index === 0 ? 2 : 1 })
    return order
  })
  if (received) cases.askBefore(received, 0, RefundType.money, '不想要了')
  const onItsWay = returned && cases.askBefore(returned, 0, RefundType.goods, '商品破损')
  if (onItsWay) {
    cases.agree(onItsWay)
    cases.sendBack(onItsWay, '顺丰速运', 'SF2027010188')
  }
  if (sent) sent.remark = '请放在前台，谢谢'

  const ofClinic = (clinicId: number) =>
    book.all
      .filter(({ id }) => mall.of(papers).orders.get(id)?.clinicId === clinicId)
      .sort((one, other) => other.createdAt - one.createdAt)
  return {
    ofClinic,
    refundsOf: (clinicId: number) =>
      ofClinic(clinicId).flatMap(({ id, price }) =>
        price.lines.flatMap((_, index) => cases.ofLine(id * 100 + index) ?? []),
      ),
  }
})
