import type { OrderButton } from '@/modules/orders/orderButtons'
import { orderTime } from '@/modules/orders/orderRows'
import type { RecordLines } from '@/modules/records/types'
import { formatAddress } from '@/platform/pages'
import { OrderStatus } from '@/utils/api/records/order'
import { moneyText } from '@/utils/values/money'
import { OrderSource, type ClinicOrder } from '../records/orders'
import { orderAction } from './orderActions'

const isWaiting = ({ order_status }: ClinicOrder) => order_status === OrderStatus.awaitingPickup
const isTreatment = ({ order_source }: ClinicOrder) => order_source === OrderSource.treatment

const inList: [button: OrderButton<ClinicOrder>, applies: (order: ClinicOrder) => boolean][] = [
  [orderAction('pay', '立即支付', 'main'), ({ order_status }) => order_status === OrderStatus.unpaid],
  [orderAction('confrim', '确认收货', 'main'), ({ order_status }) => order_status === OrderStatus.shipped],
  [orderAction('verificationCode', '报到核销码', 'main'), (order) => isWaiting(order) && isTreatment(order)],
  [orderAction('verificationCode', '取货码', 'main'), (order) => isWaiting(order) && !isTreatment(order)],
  [orderAction('afterSales', '取消订单'), (order) => isWaiting(order) && isTreatment(order)],
  [
    orderAction('comment', '去评价', 'main'),
    ({ order_status, is_comment }) =>
      (order_status === OrderStatus.received || order_status === OrderStatus.awaitingComment) && !is_comment,
  ],
]

/** What medicine or a treatment offers. */
export const visitButtons = (order: ClinicOrder) =>
  inList.filter(([, applies]) => applies(order)).map(([button]) => button)

/** A treatment that has begun isn't given back any more. */
export const isVerified = (order: ClinicOrder) => isTreatment(order) && Boolean(order.service_status)

/** How it gets to its patient, or where the patient goes for it; `titles` names the ways of delivery. */
function wayLines(order: ClinicOrder, titles: Record<string, string>): RecordLines {
  const { extra_data, shipping_type = '', region_name, address } = order
  if (extra_data?.type === 'project')
    return { 服务地点: extra_data.address ?? '', 治疗房间: extra_data.address_detail || '-' }
  return { 配送方式: titles[shipping_type] ?? '', 收货地址: [region_name, address].join('') || undefined }
}

export function visitLines(order: ClinicOrder, titles: Record<string, string>): RecordLines {
  const sentAt = orderTime(order.consign_time)
  const parcels = formatAddress({
    route: '/customDesigns/Tovimar/ViewLogistics',
    query: { order_id: order.id },
  })
  return {
    订单编号: { text: order.order_no, copy: true },
    订单金额: moneyText(order.original_goods_price),
    实付金额: moneyText(order.pay_money),
    创建时间: orderTime(order.created_at),
    支付时间: orderTime(order.pay_time),
    发货时间: sentAt,
    确认收货: orderTime(order.sign_time),
    ...wayLines(order, titles),
    买家留言: order.remark || undefined,
    查看物流: sentAt ? { text: '', opens: parcels } : undefined,
  }
}
