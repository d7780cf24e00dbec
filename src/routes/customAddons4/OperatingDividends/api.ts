import type { OrderedGoods } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const Role = { partner: 0, operation: 1 } as const
export type Role = (typeof Role)[keyof typeof Role]

export const CountStatus = { counted: 1, pending: 2 } as const
type CountStatus = (typeof CountStatus)[keyof typeof CountStatus]
export const FriendType = { shared: 1, forwarded: 2 } as const
type FriendType = (typeof FriendType)[keyof typeof FriendType]

/** Who is no partner yet becomes one by meeting all of them. */
export interface UpgradeCondition {
  text: string
  result: boolean
}

export interface DividendInfo {
  user_id: number
  level_name?: string
  is_partner?: boolean
  is_operation?: boolean
  /** Only the number 1 lists the cycles. */
  enable_frontend_turnover_detail?: number | string
  share_rows?: number
  forward_rows?: number
  upgrade_info?: {
    enable_upgrade_condition: boolean
    /** The conditions are met, and the mall looks into it. */
    wait_aduit?: boolean
    conditions?: UpgradeCondition[]
  }
}

export interface DividendCycle {
  cycle_id: number
  cycle?: {
    cycle_no: number
    start_time: number
    end_time: number
    total_performance: string
    total_reward_money: string
    total_users?: number
    /** What each of them may expect. */
    avg_dividend?: string
  }
  remark?: string
}

export interface CycleGoods {
  goods?: { cover_pic: string; goods_name: string }
  turnover: string
  reward_money: string
  avg_dividend?: string
}

export interface CycleOrder {
  order_no: string
  performance: string
  reward_money: string
  order?: Omit<OrderedGoods, 'order_no'> & { created_at: number }
}

export interface DividendFriend {
  id: number
  avatar_url?: string
  nickname: string
  mobile: string
  level_name: string
  share_success_count: number
  forward_success_count: number
}

type OfCycle = PageQuery & { cycle_id: number }
type OrdersOfCycle = OfCycle & { settlement_status: CountStatus }

export const operatingDividendsApi = coreApi('operating-dividends/v1', {
  numbers: [
    'result',
    'wait_aduit',
    'cycle_no',
    'end_time',
    'forward_rows',
    'share_rows',
    'start_time',
    'total_users',
  ],
  texts: ['num'],
  asSent: ['enable_frontend_turnover_detail'],
  getUserInfo: get<{}, DividendInfo>('default/index'),
  getListData: get<PageQuery, PageList<DividendCycle>>('partner/reward-list'),
  getRewardList: get<PageQuery, PageList<DividendCycle>>('operation/reward-list'),
  getPartnerGoodsList: get<OfCycle, PageList<CycleGoods>>('partner/goods-list'),
  getPartnerOrderList: get<OrdersOfCycle, PageList<CycleOrder>>('partner/order-list'),
  getOperationGoodsList: get<OfCycle, PageList<CycleGoods>>('operation/goods-list'),
  getOperationOrderList: get<OrdersOfCycle, PageList<CycleOrder>>('operation/order-list'),
  getDefaultFriend: get<PageQuery & { type: FriendType }, PageList<DividendFriend>>('default/friend'),
})
