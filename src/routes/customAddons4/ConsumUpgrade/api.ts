import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const Market = { self: 1, direct: 2, indirect: 3, channel: 4 } as const
type Market = (typeof Market)[keyof typeof Market]
export const CountStatus = { counted: 1, pending: 0 } as const
type CountStatus = (typeof CountStatus)[keyof typeof CountStatus]
/** The mall counts an order some time after it was placed. */
export const countsLater = 2

export interface UpgradeUserData {
  /** What the mall calls the page and its total. */
  custom_system?: { title?: string; member_total_calc_count?: string }
  total_num?: number
  frontend_names?: Partial<Record<keyof typeof Market, string>>
  statistics_type?: number
}

export interface UpgradeOrder {
  order_no: string
  goods_name: string
  goods_num: number
  /** Who ordered. */
  nickname: string
  original_goods_price?: string
  goods_price?: string
  /** What the member gets by it. */
  compute_num: number
  order_time_text: string
  order_status_text: string
}

type OrderQuery = PageQuery & { tab: Market; statistics_status?: CountStatus }
type OrderList = PageList<UpgradeOrder> & { settled_num?: number; unsettled_num?: number }

export const consumUpgradeApi = coreApi('consum-upgrade/v1/order', {
  texts: ['member_total_calc_count'],
  getUserInfo: get<{}, UpgradeUserData>('get-user-data'),
  getList: get<OrderQuery, OrderList>('get-order-list', { numbers: ['tab'] }),
})
