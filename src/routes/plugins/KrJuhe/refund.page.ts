import { defineRefundChoice } from '@/modules/refunds/defineRefund'
import { mallApi } from '@/utils/api'

export default defineRefundChoice(mallApi.krJuhe)
