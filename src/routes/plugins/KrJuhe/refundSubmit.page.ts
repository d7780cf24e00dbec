import { defineRefundForm } from '@/modules/refunds/defineRefund'
import { addonCalls } from '@/utils/api/addons'

export default defineRefundForm(addonCalls.krJuhe)
