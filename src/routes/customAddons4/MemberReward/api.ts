import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const IsSettle = { settled: 1, pending: 0 } as const
type IsSettle = (typeof IsSettle)[keyof typeof IsSettle]

export interface RewardSummary {
  avatar_url?: string
  nickname?: string
  user_id?: number | string
  level_name?: string
  /** What has been paid out, and what is still to come. */
  total_money?: string
  frozen_money?: string
}

export interface MemberReward {
  award_text?: string
  money?: string
  created_at: number | string
  order_info?: { order_no?: string; base_user?: { nickname?: string; id: number } | null } | null
}

export const memberRewardApi = coreApi('member-reward/v1/user', {
  summary: get<{}, { info?: RewardSummary } | null>('user-data'),
  rewards: get<PageQuery & { is_settle: IsSettle }, PageList<MemberReward>>('award'),
})

/** What somebody has lately bought in the mall. */
export interface PlatformOrder {
  order_no?: string
  goods_id: number
  goods_name: string
  pic_url: string
  spec_info?: string
  num: number
  nickname?: string
  user_mobile?: string
  shipping_type_text?: string
  receiver_address?: string
  created_at: number | string
}

export const platformOrderApi = coreApi('v1/diy', {
  orders: get<PageQuery & { daysNumber: number }, PageList<PlatformOrder>>('order-broadcast-list', {
    numbers: ['daysNumber'],
  }),
})
