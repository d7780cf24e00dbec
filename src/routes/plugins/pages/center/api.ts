import { coreApi } from '@/utils/server/addonApi'
import { getRecord } from '@/utils/server/contract'

export interface VipCentre {
  userInfo?: { avatar_url?: string; nickname?: string; level_name?: string }
  up_data?: { level?: number; expired_date?: string; user_level_expired?: string }
  balance: string
  /** What each higher level brings; empty at the top. */
  member_benefit_list?: {
    name: string
    memberBenefitList?: { picUrl?: string; title?: string; content: string }[]
  }[]
}

export const vipApi = coreApi('v1/user/user', {
  centre: getRecord<{}, VipCentre>('vip-center'),
})
