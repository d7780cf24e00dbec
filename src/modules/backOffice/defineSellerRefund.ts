import { h } from 'vue'
import type { RefundRecord } from '@/utils/api/records/refund'
import { defineOrderPage } from '../orders/defineOrderPage'
import type { OrderPageFrame } from '../orders/types'
import { refundContent } from '../refunds/refundContent'
import RefundSteps from '../refunds/RefundSteps.vue'

function sellerRefund(refund: RefundRecord) {
  const { lines, ...content } = refundContent(refund, 'Store')
  const { base_user, order_no } = refund.order ?? {}
  const number = order_no ? { text: order_no, copy: true } : undefined
  return { ...content, lines: { 买家: base_user?.nickname, 订单编号: number, ...lines } }
}

/** One of them, with all that has been said and done; `buttons` are what the seller can do. */
export const defineSellerRefund = <Refund extends RefundRecord>(detail: OrderPageFrame<Refund>) =>
  defineOrderPage<Refund>({
    title: '订单售后',
    order: sellerRefund,
    panel: (refund) => h(RefundSteps, { refund }),
    ...detail,
  })
