import { defineRefundChoice } from '@/modules/refunds/defineRefund'
import { krJuheRefundApi } from './api'

export default defineRefundChoice(krJuheRefundApi)
