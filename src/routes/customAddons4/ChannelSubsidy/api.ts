import { coreApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

/** What the list is narrowed to; a record's own status counts differently. */
export const SubsidyFilter = { settled: 1, unsettled: 2 } as const
type SubsidyFilter = (typeof SubsidyFilter)[keyof typeof SubsidyFilter]

export const SubsidyStatus = { expired: -1, unsettled: 0, settled: 1 } as const

export interface SubsidyInfo {
  settled_amount: string
  unsettled_amount: string
}

export interface SubsidyRow {
  /** Whose order brought the subsidy. */
  user?: { avatar_url: string; nickname: string; id: number }
  settlement_status: number
  order_create_text: string
  reward_type_text: string
  reward_money: string
}

export const channelSubsidyApi = coreApi('channel-subsidy/v1/default', {
  getUserData: get<{}, SubsidyInfo>('index'),
  getCapitalList: get<PageQuery & { settlement_status?: SubsidyFilter }, PageList<SubsidyRow>>('list'),
})
