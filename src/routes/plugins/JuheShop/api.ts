import { supplierRefundApi } from '@/modules/refunds/refundApi'

export const juheShopRefundApi = supplierRefundApi('juhe-shop/v1/default')
