import { refundApplication } from '@/modules/refunds/refundApi'
import { coreApi } from '@/utils/server/addonApi'

export const krJuheRefundApi = coreApi('kr-juhe/v1/default', refundApplication)
