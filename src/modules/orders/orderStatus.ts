import { OrderStatus } from '@/utils/api/records/order'
import { isPartlyShipped } from './orderButtons'
import type { MallOrder, OrderState } from './types'

const looks: Record<number, { icon: string; tips?: string }> = {
  [OrderStatus.unpaid]: { icon: 'clock-o' },
  [OrderStatus.paid]: { icon: 'gift-o', tips: '买家已付款' },
  [OrderStatus.shipped]: { icon: 'logistics', tips: '14天后自动收货' },
  [OrderStatus.received]: { icon: 'passed', tips: '交易完成' },
  [OrderStatus.completed]: { icon: 'passed', tips: '交易完成' },
  [OrderStatus.cancelled]: { icon: 'close', tips: '订单已取消' },
  [OrderStatus.awaitingPickup]: { icon: 'shop-o' },
  [OrderStatus.awaitingComment]: { icon: 'comment-o', tips: '交易完成' },
  [OrderStatus.closed]: { icon: 'close', tips: '已关闭交易' },
  [OrderStatus.awaitingConsultationFee]: { icon: 'clock-o', tips: '30分钟后订单自动关闭' },
}

/** How one of the mall's own orders stands, in the server's words. */
export function orderState(order: MallOrder): OrderState {
  const { order_status: status, order_status_text, partial_shipment_text, auto_receiving_time } = order
  const look = looks[status]
  const receives = status === OrderStatus.shipped && auto_receiving_time
  return {
    text: (isPartlyShipped(order) && partial_shipment_text) || order_status_text?.[status],
    icon: look?.icon,
    tips: receives ? `${auto_receiving_time}天后自动收货` : look?.tips,
    closesIn: status === OrderStatus.unpaid ? Number(order.payment_remaining_seconds) || 0 : undefined,
  }
}

/** 59 is "00:59", 3725 is "01:02:05". */
export function countdownText(seconds: number) {
  const parts = [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60]
  const shown = parts[0] ? parts : parts.slice(1)
  return shown.map((part) => String(part).padStart(2, '0')).join(':')
}
