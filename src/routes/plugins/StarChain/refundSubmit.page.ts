import { defineRefundForm } from '@/modules/refunds/defineRefund'
import { starChainRefundApi } from './api'

export default defineRefundForm(starChainRefundApi)
