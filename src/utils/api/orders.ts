import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { OrderRecord, OrderTexts } from './records/order'
import type { PageList, PageQuery } from './records/page'

export interface OrderListQuery extends PageQuery {
  order_status: number
  keyword?: string
}

export type OrderListReply = PageList<OrderRecord> &
  OrderTexts & {
    /** 1: the mall writes invoices. */
    is_show_invoice?: number
    /** Set: addresses can't be changed from the list. */
    is_show_update_address?: number
  }

/** Where a placed order goes to. */
export interface DeliveryAddress {
  /** Some orders have it as `name`. */
  receiver_name?: string
  name?: string
  mobile: string
  region_name: string
  address: string
}

/** Further calls of the mall's orders beside those of the endpoint table. */
export const orderApi = coreApi('v1/order/order', {
  list: get<OrderListQuery, OrderListReply>('list'),
  deliveryAddress: get<{ order_id: number }, DeliveryAddress>('get-order-delivery-address'),
  remove: get<{ id: number }, null>('delete', { once: true }),
  giveUpExchange: get<{ order_id: number }, null>('give-up-exchange', { once: true }),
})
