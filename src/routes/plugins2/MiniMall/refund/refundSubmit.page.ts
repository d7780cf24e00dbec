import { defineRefundForm } from '@/modules/refunds/defineRefund'
import { refundApi } from '@/modules/refunds/refundApi'

export default defineRefundForm(refundApi, './refundetail')
