import type { RegionChoice } from '@/components/region/regions'
import type { NewComment } from '@/modules/goods/commentApi'
import type { Parcels } from '@/modules/orders/parcelApi'
import type { Carrier } from '@/modules/refunds/refundApi'
import type { OrderListQuery } from '@/utils/api/orders'
import type { GoodsComments, GoodsCommentsQuery } from '@/utils/api/records/goods'
import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { PageList } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** An order as its seller sees it. */
export interface SoldOrder extends OrderRecord {
  /** `PayType` */
  payment_type?: number
}

/** To whom an order goes. */
export interface Receiver {
  receiver_name: string
  mobile: string
  region: RegionChoice | null
  address: string
}

/** Buyers cancel, pay and receive these orders like all others of the mall. */
export const miniMallOrderApi = coreApi('mini-mall/v1/order', {
  numbers: ['reached'],
  purchases: get<OrderListQuery, PageList<OrderRecord> & OrderTexts>('purchases'),
  purchase: get<{ order_id: number }, OrderRecord & OrderTexts>('purchase'),
  sales: get<OrderListQuery, PageList<SoldOrder> & OrderTexts>('sales'),
  sale: get<{ order_id: number }, SoldOrder & OrderTexts>('sale'),
  /** What isn't sent stays as it is. */
  changeAddress: post<{ order_id: number } & Partial<Receiver>, null>('change-address'),
  changePrice: post<{ order_id: number; price: string }, null>('change-price'),
  carriers: get<{}, Carrier[]>('express-list'),
  /** Of an order that the caller has sent. */
  parcels: get<{ order_id: number }, Parcels>('express', { texts: ['status'] }),
  send: post<{ order_id: number; express: string; express_no: string }, null>('send'),
})

export const miniMallCommentApi = coreApi('mini-mall/v1/comment', {
  numbers: ['good_rate'],
  /** One video for the whole order. */
  publish: post<{ order_id: number; comments: NewComment[]; video_url: string }, null>('publish'),
  list: get<GoodsCommentsQuery, GoodsComments>('list'),
})
