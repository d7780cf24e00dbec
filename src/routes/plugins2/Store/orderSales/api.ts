import type { SellerOrder } from '@/modules/backOffice/sellerOrder'
import type { RefundRecord } from '@/utils/api/records/refund'
import type {
  StoreRefunds,
  StoreRefundsQuery,
  StoreSales,
  StoreSalesQuery,
} from '@/utils/api/records/storeSales'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** Single sales of the person's own store. */
export const storeSalesApi = addonApi('store/v1/store', {
  order: get<{ id: number }, SellerOrder>('ordersales-detail'),
  refund: get<{ id: number }, RefundRecord>('refunds-detail'),
})

export const salesListApi = coreApi('store/v1/store', {
  /** What the person's own store has sold. */
  ordersaleslist: get<StoreSalesQuery, StoreSales>('ordersaleslist', {
    texts: ['latitude', 'longitude', 'search_type'],
  }),
  /** What of it shoppers want to give back. */
  refundslist: get<StoreRefundsQuery, StoreRefunds>('refundslist'),
})
