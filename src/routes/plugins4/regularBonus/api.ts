import type { AccountTile, InterestTip } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface RegularBonusInfo extends InterestTip {
  nickname?: string
  avatar_url?: string
  user_id?: number | string
  /** Each with the records that make it up. */
  accounts?: (AccountTile & { type: string })[]
  /** The kinds of commission that the records can be narrowed to. */
  sources?: { type: string; text: string }[]
}

/** A commission that comes back in parts over time. */
interface RegularBonus {
  settlement_status: number
  settlement_status_text: string
  goods_name: string
  order_amount: Amount
  order_no?: string
  source_text: string
  commissionInfo?: {
    total_commission?: Amount
    /** What has been returned of it, and what is still to come. */
    unfreeze_commission?: Amount
    freeze_commission?: Amount
  } | null
}

/** All parts of a commission have been returned. */
export const returnedWhole = 1

export const regularBonusApi = coreApi('regular-bonus/v1/user', {
  texts: ['type'],
  info: get<{}, RegularBonusInfo>('info'),
  settlements: get<PageQuery & { type?: string; source?: string }, PageList<RegularBonus>>('settlement-list'),
})
