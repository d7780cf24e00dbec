import { defineOrderList } from '@/modules/orders/defineOrderList'
import { refundCard } from '@/modules/refunds/refundContent'
import { dollarsSymbol } from '@/utils/values/money'
import { sellerRefundApi } from './api'

export default defineOrderList({
  title: '售后列表',
  list: sellerRefundApi.list,
  order: (refund, { refund_status_text, mall_name }) =>
    refundCard(refund, refund_status_text, mall_name, dollarsSymbol('store')),
  link: ({ id }) => `/plugins2/Store/admin/refundDetail?id=${id}`,
})
