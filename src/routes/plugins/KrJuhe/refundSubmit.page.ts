import { defineRefundForm } from '@/modules/refunds/defineRefund'
import { mallApi } from '@/utils/api'

export default defineRefundForm(mallApi.krJuhe)
