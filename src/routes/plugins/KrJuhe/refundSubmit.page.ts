import { defineRefundForm } from '@/modules/refunds/defineRefund'
import { krJuheRefundApi } from './api'

export default defineRefundForm(krJuheRefundApi)
