import { defineRefundChoice } from '@/modules/refunds/defineRefund'
import { juheShopRefundApi } from './api'

export default defineRefundChoice(juheShopRefundApi)
