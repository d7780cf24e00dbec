import type { Member } from '@/modules/records/recordParts'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { CustomerLevel } from '@/utils/api/records/team'
import { get, type Endpoints } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface TeamMember extends Member {
  level_name?: string
}

export interface TeamCentre extends TeamMember {
  total_bonus: Amount
  settled_bonus: Amount
  unsettled_bonus: Amount
}

/** What a member gets for an order of their team. */
export interface TeamBonus extends Member {
  buyuser?: Member | null
  goods_name: string
  order_no: string
  money: Amount
  bonus_money: Amount
  created_at: number
  /** 1: settled, 0: still to come, else void. */
  status: number
}

export interface ClientHead extends TeamMember {
  /** 1: the clients may be phoned. */
  callPhone?: number
}

export interface Client extends TeamMember {
  user?: { avatar_url?: string; mobile?: string } | null
  order_num?: number
  order_money?: Amount
}

/** With 1 for both, the member has reached their target. */
export interface Target {
  is_thaw?: number
  is_show_target?: number
}

export interface SettledBonus extends TeamMember, Target {
  pool_income?: Amount
  /** The unit of `pool_income`, when it isn't money. */
  pool_income_msg?: string
}

export interface BonusPayment {
  bonus_money: Amount
  created_at: number
  /** "score": paid in points, whose unit is `money_msg`. */
  reward_currency?: string
  money_msg?: string
}

/** What a programme that pays for a member's team is asked, below its own path. */
export const teamBonusCalls = {
  centre: get<{}, TeamCentre>('index'),
  bonuses: get<PageQuery & { status: 0 | 1 }, PageList<TeamBonus>>('bonus-list'),
  clientHead: get<{}, ClientHead>('client', { numbers: ['callPhone'] }),
  clients: get<PageQuery & { level: CustomerLevel }, PageList<Client>>('client-list'),
  settled: get<{}, SettledBonus>('settled'),
  payments: get<PageQuery, PageList<BonusPayment>>('settled-list'),
}

export type TeamBonusApi = Endpoints<typeof teamBonusCalls>

/** For programmes that one joins by buying. */
export const entranceCalls = {
  goods: get<PageQuery, PageList<GoodsRow>>('goods-list'),
}

export type EntranceApi = Endpoints<typeof entranceCalls>
