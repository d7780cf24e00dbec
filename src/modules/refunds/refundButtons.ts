import { askModal } from '@/platform/modal'
import { mallApi } from '@/utils/api'
import type { RefundRecord } from '@/utils/api/records/refund'
import type { OrderButton } from '../orders/orderButtons'

/** Service orders name the order's line; all others the request. */
interface Named {
  id: number
  order_detail_id: number
}

/** Sellers call the same in their own name. */
type RefundCalls = Pick<typeof mallApi.order, 'cancelRefund' | 'refundTakeDelivery'>

export const withdrawal = (
  named: Named,
  { cancelRefund }: RefundCalls = mallApi.order,
): OrderButton<RefundRecord> => ({
  key: 'withdraw',
  name: '撤销申请',
  async act(_, { settle }) {
    if (await askModal({ content: '确定撤销申请吗？' }))
      await settle(cancelRefund.reply(named, { showLoading: true }))
  },
})

/** Goods have come: exchanged ones to their buyer, or what was given back to its seller. */
export const arrival = (
  named: Named,
  { refundTakeDelivery }: RefundCalls = mallApi.order,
): OrderButton<RefundRecord> => ({
  key: 'delivery',
  name: '确认收货',
  look: 'main',
  async act(_, { settle }) {
    if (await askModal({ content: '确认收到所有商品了吗？' }))
      await settle(refundTakeDelivery.reply(named, { showLoading: true }))
  },
})
