import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What the list is narrowed to; a record's own `settlement_status` counts differently. */
export const SettlementFilter = { unsettled: 1, settled: 2 } as const
type SettlementFilter = (typeof SettlementFilter)[keyof typeof SettlementFilter]

interface GoldBeanAccount {
  /** What the mall calls its beans. */
  custom_name?: string
  total_frozen_amount: Amount
  total_unfrozen_amount: Amount
  frozen_amount: Amount
}

interface GoldBeanRow {
  id: number
  user?: Member
  change_type: number
  order_created_at: number
  order_no: string
  original_goods_price: Amount
  reward_text: string
  /** With its sign. */
  change_money: Amount
  /** 0: not settled. */
  settlement_status: number
  actual_money?: Amount
  /** More is to be had by buying again. */
  is_tip?: boolean
}

export const goldBeanApi = coreApi('gold-bean/v1/default', {
  numbers: ['change_type'],
  getInfo: get<{}, GoldBeanAccount>('index'),
  getList: get<PageQuery & { settlement_status: SettlementFilter }, PageList<GoldBeanRow>>('list'),
})
