/*
 * Describes the calls of the addon and what they take and return. One part serves applying for an
 * identity: what is offered, the sending, and how the application stands. The other serves the
 * ledger: an overview that names the tabs, and four lists that share one query and one wrapper
 * while their rows differ.
 */
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

type Time = number | string

export interface FissionOverview {
  header?: {
    identity_name?: string
    level_name?: string
    reward_balance?: Amount
    pending_reward_amount?: Amount
    /**
     * Both flags are tested for truth: 0, false and a missing value all leave the button out.
     */
    can_withdraw?: boolean | number
    can_transfer?: boolean | number
  } | null
  /** What the mall offers, in its order. */
  tabs?: { label: string; key: string; visible: boolean | number }[]
}

/** One page of records, with figures about all of them. */
export interface FissionRecords<Row> extends PageList<Row> {
  summary_cards?: { label: string; value?: Amount }[]
  /**
   * Stands in the name of the choice for pending records, as in 待结算(3); at 0 the name goes without
   * a number.
   */
  pending_count?: number
}

interface FissionReward {
  reward_type: number
  reward_type_text?: string
  reward_amount?: Amount
  order_no?: string
  pay_amount?: Amount
  grant_time?: Time
  reward_ratio_text?: string
}

interface FissionDividend {
  income_reward?: Amount
  order_no?: string
  grant_at?: Time
}

interface FissionFundShare {
  period_no?: string
  reward_amount?: Amount
  participant_identity_name?: string
  participant_count?: number
  /**
   * Goes before `grant_at` where both are told.
   */
  distribute_at?: Time
  grant_at?: Time
}

interface FissionPerformance {
  period_no?: string
  reward_amount?: Amount
  total_performance?: Amount
  reward_ratio_text?: string
  grant_time?: Time
}

/**
 * A list is asked for one settlement state at a time, never for both together.
 */
export type RecordsQuery = PageQuery & { settlement_status: 'settled' | 'pending' }

/**
 * As the form holds it: `identity_id` is empty until one is chosen, and the pictures stay an array
 * until they are sent.
 */
export interface FissionApplication {
  identity_id: number | ''
  apply_remark: string
  apply_images: string[]
}

/**
 * These numbers also travel in the query of the result page, which picks its text by them.
 */
export const ApplyStatus = { waiting: 0, approved: 1, refused: 2 } as const

export interface FissionStanding {
  /** 1: there is an application. */
  has_apply: number
  apply_info?: { status: number; audit_remark?: string } | null
}

export const consumptionFissionApi = addonApi('consumption-fission/v1', {
  numbers: ['visible'],
  texts: ['key'],
  getIdentityList: post<{}, { list: { id: number; name: string }[] }>('identity-apply/identity-list'),
  /** The pictures go as JSON text. */
  toApplyInfo: post<Omit<FissionApplication, 'apply_images'> & { apply_images: string }, unknown>(
    'identity-apply/submit',
  ),
  getApplyStatus: post<{}, FissionStanding | null>('identity-apply/apply-status'),
  getInfoData: post<{}, FissionOverview>('user-data/overview'),
  getRewardList: post<RecordsQuery, FissionRecords<FissionReward>>('user-data/reward-list'),
  getEquityList: post<RecordsQuery, FissionRecords<FissionDividend>>('user-data/equity-list'),
  getFundList: post<RecordsQuery, FissionRecords<FissionFundShare>>('user-data/fund-list'),
  getPerformanceList: post<RecordsQuery, FissionRecords<FissionPerformance>>('user-data/performance-list'),
})
