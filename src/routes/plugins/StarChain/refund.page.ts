import { defineRefundChoice } from '@/modules/refunds/defineRefund'
import { starChainRefundApi } from './api'

export default defineRefundChoice(starChainRefundApi)
