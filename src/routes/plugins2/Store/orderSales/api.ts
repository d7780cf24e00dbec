import type { SellerOrder } from '@/modules/backOffice/sellerOrder'
import type { RefundRecord } from '@/utils/api/records/refund'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** Single sales of the person's own store. */
export const storeSalesApi = addonApi('store/v1/store', {
  order: get<{ id: number }, SellerOrder>('ordersales-detail'),
  refund: get<{ id: number }, RefundRecord>('refunds-detail'),
})
