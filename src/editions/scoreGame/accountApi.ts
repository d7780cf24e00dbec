import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PayOrder } from '@/utils/api/records/payment'
import type { RechargeConfig } from '@/utils/api/recharge'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import type { ScoreLogRow } from './incomeList'

export type ScoreAccountKind = 'gold_score' | 'cost_score' | 'partner_score'

/** What can be filled with money. */
export type RechargeWallet = 'gold_score' | 'consumer_card'

/** Which recharges a bonus comes with. */
export const RewardType = { once: 1, always: 2 } as const

/** An amount on offer that may bring a bonus. */
export interface ConsumerCardRechargeItem {
  recharge_money: Amount
  /** `RewardType` */
  type: number
  /** 1: this person has had the bonus that is given once. */
  is_reward?: number
  reward_money?: Amount
}

/** What the account holds stands under its own name. */
export interface ScoreRechargeSetting extends Partial<Record<RechargeWallet, Amount>> {
  list?: (Amount | ConsumerCardRechargeItem)[]
  config?: RechargeConfig & { show_notice?: string }
}

export interface ScoreRechargeRequest {
  amount: string
  wallet_type: RechargeWallet
  /** The shop that gives something for it. */
  shop_id?: number
}

export const scoreAccountApi = coreApi('score-game/v1', {
  numbers: ['give_cond', 'source'],
  texts: ['after_num', 'min_recharge_num', 'order_type', 'show_notice'],
  log: get<
    PageQuery & { type: ScoreAccountKind | 'consumer_card'; settlement?: 0 | 1 },
    PageList<ScoreLogRow>
  >('score/log-list', { showLoading: true, numbers: ['settlement'] }),
  rechargeSetting: get<{ wallet_type: RechargeWallet }, ScoreRechargeSetting>('recharge/setting'),
  recharge: post<ScoreRechargeRequest, PayOrder>('recharge/recharge', { once: false }),
})
