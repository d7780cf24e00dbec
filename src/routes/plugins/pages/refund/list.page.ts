import { defineRefundList } from '@/modules/refunds/defineRefundList'
import { refundApi } from '@/modules/refunds/refundApi'

export default defineRefundList({ title: '我的订单', list: refundApi.list })
