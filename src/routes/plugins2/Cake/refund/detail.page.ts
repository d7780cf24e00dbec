import { defineRefundPage } from '@/modules/refunds/refundPage'
import { cakeApi } from '../api'

export default defineRefundPage(cakeApi.refund)
