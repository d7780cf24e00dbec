import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { CustomerLevel } from '@/utils/api/records/team'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const FreezeState = { none: -1, frozen: 0, released: 1 } as const

/** What releases the frozen income: so many members of a level in the channel. */
interface FreezeRule {
  /** How many are still missing. */
  differ_num: number
  level_name: string
  level_num: number
  /** What is frozen of each order's income, in per cent. */
  frozen_scale: Amount
}

interface FrozenBonus {
  is_freeze_fund: number
  freeze_fund?: Amount
  freeze_fund_data?: FreezeRule | null
  /** How near the release is. */
  percentage?: number
}

interface BossBonusCentre extends FrozenBonus {
  avatar_url?: string
  nickname: string
  id: number
  level_name?: string
  /** What the amounts below are called, by their fields. */
  income: Record<string, string>
  total_income?: Amount
  settled_income?: Amount
  unsettled_income?: Amount
}

/** What a shareholder gets for an order of their channel. */
interface BossBonusRow extends Member {
  created_at: number
  /** In words, with the number that colours them. */
  status: string
  status_type: number
  order_no: string
  order_money: Amount
  bonus_money: Amount
  frozen_money?: Amount
}

interface BossClient extends Member {
  mobile?: string
  level_name?: string
  order_num?: number
  order_money?: Amount
}

export const BonusFilter = { all: 0, settled: 1, unsettled: 2 } as const
type BonusFilter = (typeof BonusFilter)[keyof typeof BonusFilter]

export const bossBonusApi = coreApi('boss-bonus/v1/default', {
  numbers: ['percentage'],
  texts: ['status'],
  centre: get<{}, BossBonusCentre>('index'),
  bonuses: get<PageQuery & { type: BonusFilter }, PageList<BossBonusRow>>('bonus-list'),
  /** Who has brought the member to the mall. */
  inviter: get<{}, { parent_data?: Member | null }>('client'),
  clients: get<PageQuery & { level: CustomerLevel }, PageList<BossClient>>('client-list'),
})
