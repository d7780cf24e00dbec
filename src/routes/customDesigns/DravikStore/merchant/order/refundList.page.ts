import { defineSellerRefunds } from '@/modules/backOffice/defineSellerRefunds'
import { merchantOrderApi } from '../api'

export default defineSellerRefunds({
  list: merchantOrderApi.refunds,
  reload: 'show',
  link: ({ id }) => `/customDesigns/DravikStore/merchant/order/refundDetail?id=${id}`,
})
