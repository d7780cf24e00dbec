import type { GoodsRow } from '@/utils/api/records/goods'
import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PayOrder } from '@/utils/api/records/payment'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What the owner of a pickup point can change of it. */
export interface PointSettings {
  logo_img: string
  store_name: string
  shop_mobile: string
  /** "09:00~18:30" */
  business_time: string
  detail_address: string
  notice: string
}

interface OrdersQuery extends PageQuery {
  /** 999: all. */
  order_status: number
  shipping_type?: number
  keyword: string
}

export interface CommunityOrders extends PageList<OrderRecord>, OrderTexts {
  mall_name: string
  mall_logo: string
}

export interface TabCounts {
  pending_shipment?: number
  pending_pickup?: number
  pending_delivery?: number
}

export interface CommunityIncomeSummary {
  commission?: Amount
  today_commission?: Amount
  today_count?: number
}

export interface CommunityIncomeRow {
  order_id?: string
  intro?: string
  is_inflow: boolean
  commission?: Amount
}

/** A goods that the point may hand out. */
export interface PointGoods extends GoodsRow {
  /** The specification that neighbours order there, and how many of it; nothing where it takes no part. */
  joined?: { attr_name: string; num: number } | null
}

const oneOrder = { showLoading: true }

/** The office of those who hand out what their neighbours have ordered together. */
export const communityApi = coreApi('community/v1', {
  numbers: ['pending_delivery', 'pending_pickup'],
  /** Refuses who has no pickup point. */
  point: get<{}, PointSettings>('store/info'),
  /** What isn't sent stays as it is. */
  savePoint: post<Partial<PointSettings>, null>('store/save', { showLoading: true, once: false }),

  orders: get<OrdersQuery, CommunityOrders>('order/index', { showLoading: true }),
  counts: get<{}, { tab_counts?: TabCounts } | null>('order/my-order'),
  order: get<{ order_id: number }, OrderRecord & OrderTexts>('order/detail'),
  pay: post<{ order_id: number }, Pick<PayOrder, 'trade_no' | 'trade_id'>>('order/pay', {
    ...oneOrder,
    once: false,
  }),
  cancel: post<{ order_id: number }, null>('order/cancel', oneOrder),
  /** The goods leave for the point, or for the neighbour who gets them at home. */
  send: post<{ order_id: number }, null>('order/send', oneOrder),
  deliver: post<{ order_id: number }, null>('order/deliver', oneOrder),
  /** Takes the code as it was scanned; a refusal may say by `type` why, as `NoPickup` has it. */
  receive: post<{ order_id: string }, { type?: number } | null>('sign/receive', { showLoading: true }),

  income: get<{}, { commission?: CommunityIncomeSummary; start_date?: string; end_date?: string }>(
    'commission/info',
  ),
  /** `month`: "2027-01". */
  incomes: get<PageQuery & { month?: string }, PageList<CommunityIncomeRow>>('commission/list', {
    texts: ['order_id'],
  }),

  goods: get<PageQuery & { joined?: 0 | 1; keyword?: string }, PageList<PointGoods>>('store/goods', {
    numbers: ['joined'],
  }),
  join: post<{ goods_id: number; attr_id: number; num: number }, null>('store/join-goods', {
    showLoading: true,
  }),
  leave: post<{ goods_id: number }, null>('store/leave-goods', { showLoading: true }),
})
