import { handleTime } from '@/utils/values/dates'
import { dollarsSymbol } from '@/utils/values/money'
import { askedBack } from '../orders/afterSales'
import { piecesOf, plainLine } from '../orders/mallOrder'
import type { OrderContent } from '../orders/types'
import type { WriteOffOrder } from './api'

/** An order that is collected in a store; `isClerkLog`: it has been. */
export function pickupOrder(order: WriteOffOrder, isClerkLog: boolean): OrderContent {
  const { detail = [] } = order
  return {
    head: { name: order.store_name, logo: order.logo_img },
    goods: detail.map((line) => ({ ...plainLine(line), order_source: 'Store', ...askedBack(line) })),
    total: { words: `${piecesOf(detail)}合计:`, amount: `${dollarsSymbol('store')}${order.pay_money ?? 0}` },
    lines: {
      提货码: order.clerk_code || order.id,
      下单时间: handleTime(order.created_at),
      支付时间: handleTime(order.pay_time),
      核销时间: (isClerkLog && handleTime(order.appointment_time)) || undefined,
      下单门店: order.store_name,
      自提手机号: order.user_mobile || order.mobile,
      买家姓名: order.receiver_name || '--',
      买家地址: order.region_name || '--',
    },
  }
}
