import { defineRefundForm } from '@/modules/refunds/defineRefund'
import { juheShopRefundApi } from './api'

export default defineRefundForm(juheShopRefundApi)
