import { askForm } from '@/modules/form/askForm'
import type { OrderLine } from '@/modules/orderPieces/orderLine'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { domesticHotelsApi, HotelOrderStatus, RefundStatus, type HotelOrder } from '../api'
import { roomPicture } from '../pictures'
import { nightsOf, stayText } from '../stay'

export const isUnpaid = ({ order_status }: HotelOrder) => order_status === HotelOrderStatus.unpaid

/** Closed before anything was paid for it. Not every record tells the time of its payment. */
const wasNeverPaid = ({ order_status, pay_time }: HotelOrder) =>
  order_status !== HotelOrderStatus.paid && pay_time !== undefined && Number(pay_time) === 0

/** What the order's amount is called. */
export function amountName(order: HotelOrder, name = '实付款') {
  return !isUnpaid(order) && wasNeverPaid(order) ? '订单金额' : name
}

export function roomLine({ room_name, rooms_data, settAmount, num }: HotelOrder): OrderLine {
  return {
    goods_name: room_name || '--',
    pic_url: rooms_data?.images?.[0] || roomPicture(),
    attr: rooms_data?.policyRules?.map(({ desc }) => desc || '--').join('\n'),
    price: settAmount ?? 0,
    num,
  }
}

export const daysOf = ({ checkInDate, checkOutDate, checkInDateText, checkOutDateText }: HotelOrder) =>
  stayText(checkInDateText, checkOutDateText, nightsOf(checkInDate, checkOutDate))

type Button = OrderButton<HotelOrder>

const cancel: Button = {
  key: 'cancel',
  name: '取消订单',
  async act({ id }, { changed }) {
    const question = { title: '温馨提示', content: '您确定要取消订单吗？', cancelText: '关闭' }
    if (!(await askModal(question))) return
    await domesticHotelsApi.toCancel({ id }, { showDone: '取消成功' })
    await changed()
  },
}

const pay: Button = {
  key: 'pay',
  name: '继续付款',
  look: 'main',
  act: ({ id }) => openPage('/customAddons3/DomesticHotels/order/detail', { id }),
}

const refundTexts: Partial<Record<number, string>> = {
  [RefundStatus.refused]: '退款已拒绝',
  [RefundStatus.underReview]: '退款审核中',
  [RefundStatus.refunded]: '退款已完成',
}

const showRefund: Button = {
  key: 'progress',
  name: '退款进度',
  async act({ refund }) {
    const state = refundTexts[refund?.refund_status ?? 0] ?? ''
    const content = `申请原因：${refund?.refund_resone || '--'}\n退款状态：${state}`
    await askModal({ title: '退款进度', content, confirmText: '我知道了', showCancel: false })
  },
}

const askRefund: Button = {
  key: 'refund',
  name: '申请退款',
  async act({ id }, { changed }) {
    const isSent = await askForm({
      title: '申请退款',
      submitText: '提交',
      values: { refund_reason: '' },
      fields: [
        {
          name: 'refund_reason',
          kind: 'textarea',
          placeholder: '请输入原因',
          required: '请输入申请原因',
          maxlength: 200,
        },
      ],
      send: ({ refund_reason }) =>
        domesticHotelsApi.toRefund({ id, refund_reason }, { showDone: '申请成功' }),
    })
    if (isSent) await changed()
  },
}

/** What can be done with an order in the list. */
export function hotelButtons(order: HotelOrder): Button[] {
  if (isUnpaid(order)) return [cancel, pay]
  if (order.is_refund === 1) return [showRefund]
  const isRefundable = order.order_status === HotelOrderStatus.paid && order.push_status !== 1
  return isRefundable ? [askRefund] : []
}
