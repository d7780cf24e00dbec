import { h } from 'vue'
import type { RefundRecord } from '@/utils/api/records/refund'
import { dollarsSymbol } from '@/utils/values/money'
import { defineOrderPage } from '../orders/defineOrderPage'
import type { OrderPageFrame } from '../orders/types'
import { refundContent } from '../refunds/refundContent'
import RefundSteps from '../refunds/RefundSteps.vue'

/** One of them, with all that has been said and done; `buttons` are what the seller can do. */
export const defineSellerRefund = <Refund extends RefundRecord>(detail: OrderPageFrame<Refund>) =>
  defineOrderPage<Refund>({
    title: '订单售后',
    order: (refund) => refundContent(refund, dollarsSymbol('store')),
    panel: (refund) => h(RefundSteps, { refund }),
    ...detail,
  })
