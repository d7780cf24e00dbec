import type { OrderLine } from '@/modules/orderPieces/orderLine'
import { OrderSource, type ClinicOrder } from '../records/orders'

/** 90 is "1小时30分钟". */
function minutesText(minutes: number) {
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60]
  return [hours && `${hours}小时`, (rest || !hours) && `${rest}分钟`].filter(Boolean).join('')
}

const row = (
  order: ClinicOrder,
  patient: string | undefined,
  lines: (string | undefined | false)[],
): OrderLine => ({
  goods_name: patient ?? '',
  pic_url: order.store?.logo_img ?? '',
  price: order.pay_money,
  attr: [...lines, order.attr].filter(Boolean).join('\n'),
})

/** Whom an order is for and what it is, in place of its goods. */
export const registrationLine = (order: ClinicOrder) =>
  row(order, order.registration?.patient?.name, [
    '类型：挂号订单',
    `预约医生：${order.registration?.doctor?.account ?? ''}`,
  ])

/** The same of medicine, or of a treatment. */
export function prescriptionLine(order: ClinicOrder) {
  const { extra_data, detail_cnt, order_source, service_min } = order
  return row(order, extra_data?.patient?.name, [
    `类型：${extra_data?.prescription_name ?? ''}`,
    `药品数量：${detail_cnt ?? ''}`,
    order_source === OrderSource.treatment && service_min
      ? `治疗时长：${minutesText(service_min)}`
      : undefined,
  ])
}
