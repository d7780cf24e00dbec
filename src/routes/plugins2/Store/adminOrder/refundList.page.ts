import { defineSellerRefunds } from '@/modules/backOffice/defineSellerRefunds'
import { sellerRefundApi } from './api'

export default defineSellerRefunds({
  list: sellerRefundApi.list,
  link: ({ id }) => `/plugins2/Store/admin/refundDetail?id=${id}`,
})
