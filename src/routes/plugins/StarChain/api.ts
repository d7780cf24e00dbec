import { supplierRefundApi } from '@/modules/refunds/refundApi'

export const starChainRefundApi = supplierRefundApi('star-chain/v1/default')
