import { defineSellerRefunds } from '@/modules/backOffice/defineSellerRefunds'
import { refundCard } from '@/modules/refunds/refundContent'
import { officePage } from '../officePage'
import { clinicRefundApi } from './api'

export default officePage(
  defineSellerRefunds({
    list: clinicRefundApi.list,
    reload: 'show',
    order: (refund, { refund_status_text }) => ({
      ...refundCard(refund, refund_status_text),
      head: { name: refund.mall_name, logo: refund.mall_logo },
    }),
    link: ({ id }) => `/customDesigns/Zentaro/Store/adminOrder/refundDetail?id=${id}`,
  }),
)
