import { OrderStatus } from '@/utils/api/records/order'

interface StatusLook {
  icon: string
  tips: string
}

const looks: Record<number, StatusLook> = {
  [OrderStatus.unpaid]: { icon: 'clock-o', tips: '' },
  [OrderStatus.paid]: { icon: 'gift-o', tips: '买家已付款' },
  [OrderStatus.shipped]: { icon: 'logistics', tips: '14天后自动收货' },
  [OrderStatus.received]: { icon: 'passed', tips: '交易完成' },
  [OrderStatus.completed]: { icon: 'passed', tips: '交易完成' },
  [OrderStatus.cancelled]: { icon: 'close', tips: '订单已取消' },
  [OrderStatus.awaitingPickup]: { icon: 'shop-o', tips: '' },
  [OrderStatus.awaitingComment]: { icon: 'comment-o', tips: '交易完成' },
  [OrderStatus.closed]: { icon: 'close', tips: '已关闭交易' },
  [OrderStatus.awaitingConsultationFee]: { icon: 'clock-o', tips: '30分钟后订单自动关闭' },
}

export function statusLook(status: number | undefined): StatusLook {
  return looks[status ?? OrderStatus.unpaid] ?? { icon: 'orders-o', tips: '' }
}

/** 59 is "00:59", 3725 is "01:02:05". */
export function countdownText(seconds: number) {
  const parts = [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60]
  const shown = parts[0] ? parts : parts.slice(1)
  return shown.map((part) => String(part).padStart(2, '0')).join(':')
}
