import { askerLines } from '@/modules/backOffice/defineSellerRefund'
import { defineSellerRefunds } from '@/modules/backOffice/defineSellerRefunds'
import { refundCard } from '@/modules/refunds/refundContent'
import { sellerRefundApi } from './api'

export default defineSellerRefunds({
  list: sellerRefundApi.list,
  order: (refund, { refund_status_text, mall_name }) => ({
    ...refundCard(refund, refund_status_text, mall_name, 'Store'),
    lines: askerLines(refund),
  }),
  link: ({ id }) => `/plugins2/Store/admin/refundDetail?id=${id}`,
})
