import { OrderStatus } from '@/utils/api/records/order'
import { handleTime } from '@/utils/values/dates'
import { exactSubtract } from '@/utils/values/exact'
import { moneyText } from '@/utils/values/money'
import { PresaleStatus, type PresaleOrder, type PresaleTerms } from './api'

const minutes = 'YYYY-MM-DD HH:mm'

type Stage = Pick<PresaleOrder, 'order_status' | 'goods_status' | 'depositPresaleActive'>
type Prices = Pick<PresaleOrder, 'deposit_price' | 'deposit_presale_price'>
type Shipping = Pick<PresaleTerms, 'delivery_time_way' | 'shipping_days' | 'send_goods_start_at'>

/** When the goods leave once all is paid. */
export function shippingText({ delivery_time_way, shipping_days, send_goods_start_at }: Shipping) {
  if (delivery_time_way === 1) return shipping_days ? `${shipping_days}天后发货` : '准备发货中'
  return delivery_time_way === 0 && send_goods_start_at ? `${send_goods_start_at.slice(0, 10)}后发货` : ''
}

const goodsTexts: Record<number, string> = {
  [OrderStatus.shipped]: '卖家已发货',
  [OrderStatus.received]: '已收货',
  [OrderStatus.completed]: '交易完成',
}

/** What the order waits for. */
export function stageText({ order_status, goods_status, depositPresaleActive: terms }: Stage) {
  const texts: Record<number, string> = {
    [PresaleStatus.depositDue]: `${handleTime(terms?.final_payment_start_at, minutes)}开始支付尾款`,
    [PresaleStatus.finalDue]: `${handleTime(terms?.final_payment_end_at, minutes)}后超时支付尾款`,
    [PresaleStatus.paid]: goodsTexts[goods_status ?? -1] ?? (terms ? shippingText(terms) : ''),
    [PresaleStatus.late]: '超时未支付尾款',
    [PresaleStatus.closed]: '订单已关闭',
  }
  return texts[order_status] ?? ''
}

export const statusTexts: Record<number, string> = {
  [PresaleStatus.depositDue]: '待付定金',
  [PresaleStatus.finalDue]: '待付尾款',
  [PresaleStatus.paid]: '已付尾款',
  [PresaleStatus.late]: '已超时',
  [PresaleStatus.closed]: '已关闭',
}

/** Both payments, each with whether it has been made. */
export function payments({
  order_status,
  deposit_presale_price,
  deposit_price: own,
  depositPresaleActive: terms,
}: Stage & Prices) {
  // The activity names what one piece takes.
  const deposit_price = own ?? terms?.deposit_price
  // It may have been cancelled before anything was paid.
  const isClosed = order_status === PresaleStatus.closed
  return {
    final: {
      name: isClosed ? '尾款' : order_status === PresaleStatus.paid ? '尾款已支付' : '尾款待支付',
      amount: moneyText(exactSubtract(deposit_presale_price, deposit_price)),
    },
    deposit: {
      name: isClosed ? '定金' : order_status === PresaleStatus.depositDue ? '定金待支付' : '定金已支付',
      amount: moneyText(deposit_price),
    },
  }
}
