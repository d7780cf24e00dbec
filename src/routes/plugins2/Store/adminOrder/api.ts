import { mallApi } from '@/utils/api'
import { orderNumbers } from '@/utils/api/records/order'
import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { OrderListQuery } from '@/utils/api/orders'
import type { PageList } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'

export type SellerOrders = PageList<OrderRecord> & {
  /** The words for the codes of orders. */
  order_status_list: Record<string, string>
  shipping_type_list: Record<string, string>
  mall_name: string
  mall_logo: string
  /** How many orders are in each state. */
  stat_tab: { order_status: number; num: number }[]
}

/** The orders of the store whose staff are logged in. */
export const sellerOrderApi = storeAdmin.api('', {
  list: get<OrderListQuery, SellerOrders>(mallApi.Store.sellerOrderList.path, { numbers: orderNumbers }),
  detail: get<{ order_id: number }, OrderRecord & OrderTexts>('store/v1/store/seller-order-detail', {
    numbers: orderNumbers,
  }),
})
