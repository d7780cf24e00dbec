import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import { get, getRecord } from '../server/contract'
import type { DiyPage } from './records/decoration'
import type { GoodsRow } from './records/goods'
import type { PageList, PageQuery } from './records/page'

/** In money. */
export interface BonusAccount {
  total_commission: Amount
  frozen_commission: Amount
  /** What the people whom the member has invited have bought. */
  promotion_money?: Amount
}

/** A purchase that takes part in the payouts. */
export interface BonusLog {
  id: number
  order_no: string
  /** "x": by somebody whom the member has invited; "t": a reward for a new member; else the member's own. */
  type?: string
  contribution: Amount
  /** Payouts so far, of how many, and what they have brought. */
  divided_times: number
  total_times: number
  divided_money: Amount
  created_at: Moment
}

export interface BonusPayout {
  order_no?: string
  /** 1: has been paid. */
  is_settlement?: number
  total_contribution: Amount
  /** Of this purchase. */
  contribution: Amount
  total_bonus?: Amount
  created_at: Moment
}

export interface BlindBoxCategory {
  id: number
  name: string
}

/** The calls of a shop of blind boxes below its path. */
export const blindBoxCalls = (addon: string) => ({
  bonusLog: get<PageQuery, PageList<BonusLog>>(`${addon}/bonus-log`, { texts: ['type'] }),
  bonusLogDetail: get<PageQuery & { bonus_log_id: number }, PageList<BonusPayout>>(
    `${addon}/bonus-log-detail`,
  ),
  diyIndex: get<{}, DiyPage>(`${addon}/diy-index`),
  userInfo: get<{}, BonusAccount>(`${addon}/user-info`),
  category: get<{}, { list: BlindBoxCategory[] }>(`${addon}/category`),
  goodsList: get<PageQuery & { cate_id?: number; keyword?: string }, PageList<{ goods?: GoodsRow | null }>>(
    `${addon}/goods-list`,
  ),
  /** HTML. */
  notice: getRecord<{}, { content: string }>(`${addon}/notice`),
})
