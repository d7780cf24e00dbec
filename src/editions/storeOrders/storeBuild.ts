import type { VNode } from 'vue'
import type { CheckoutRules } from '@/modules/orderKinds'
import type { MallOrder, OrderState } from '@/modules/orders/types'
import type { StoredEntry } from '@/platform/storage'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PlaceQuery } from '@/utils/api/records/store'
import type { OrderData } from '@/utils/api/records/checkout'
import type { OrderGoodsRecord } from '@/utils/api/records/order'
import type { BuildStore, StoreOrderApi } from './api'

/** What sets the orders of one client build with stores apart from those of another. */
export interface StoreBuild {
  folder: string
  api: StoreOrderApi
  /** Around a place, the nearest first. */
  stores(query: PageQuery & PlaceQuery): Promise<PageList<BuildStore>>
  /** In which its server tells how far away a store is. */
  unit: 'km' | 'm'
  storePage(store_id: number): string
  /** The stores that its shopper has chosen, the last one first. */
  chosenStores: StoredEntry<BuildStore[]>
  /** The shopper's store, where the phone keeps one from order to order. */
  currentStore?: StoredEntry<BuildStore | null>
  /** What an order says besides what is bought. */
  order?(): OrderData
  /** The order exists. */
  made?(): void
  /** For a build with a cart of its own. */
  setPieces?: CheckoutRules['setPieces']
  /** On an order's page: how one stands that waits at its store, what a line of goods offers, and whether it says its price. */
  awaitingPickup?: Pick<OrderState, 'tips'>
  line?(line: OrderGoodsRecord, order: MallOrder): VNode
  hidesPrices?: boolean
}
