import { defineRefundChoice } from '@/modules/refunds/defineRefund'
import { addonCalls } from '@/utils/api/addons'

export default defineRefundChoice(addonCalls.krJuhe)
