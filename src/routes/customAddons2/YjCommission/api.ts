import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What a manager gets for the performance of their store. */
export interface StoreCommission {
  nickname: string
  user_id: number
  avatar_url: string
  /** When it is settled, in words. */
  settle_cycle: string
  level_name: string
  store_id: number
  wait_settle?: Amount
  final_settle?: Amount
  all_settle?: Amount
}

interface CommissionCycle {
  cycle_id: number
  prize_date: string
  settle_status: string
  perform?: Amount
  prize?: Amount
  award_text: string
}

interface CommissionOrder {
  create_time: string
  status: string
  avatar_url: string
  nickname: string
  user_id: number
  order_no: string
  goods_price?: Amount
  /** What the order counts for. */
  all_perform?: Amount
}

export const yjCommissionApi = coreApi('yj-commission/v1/store-statistics', {
  texts: ['settle_status', 'status'],
  summary: get<{}, StoreCommission>('data'),
  cycles: get<PageQuery & { settle_status: '' | '0' | '1' }, PageList<CommissionCycle>>('list'),
  orders: get<PageQuery & { cycle_id: number | string }, PageList<CommissionOrder>>('detail-list'),
})
