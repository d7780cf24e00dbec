import type { DiyPage } from '@/utils/api/records/decoration'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { paymentApi } from '@/utils/phone/pay'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What the list of one's places is narrowed to. */
export const RankingListType = { all: 0, queueing: 1, issuing: 2, complete: 3 } as const
export type RankingListType = (typeof RankingListType)[keyof typeof RankingListType]

export interface RankingMemberSummary {
  total_rewards?: Amount
  /** What rewards are still paid for; it can be exchanged. */
  remaining_equity_value?: Amount
  total_ranking_orders?: number
  queueing_counts?: number
  issuing_counts?: number
  complete_counts?: number
}

export interface RankingSetting {
  equity_exchange_enabled?: boolean
}

export const queueing = 1

/** An order's place in the queue: first it moves forward, then it earns rewards. */
export interface RankingQueueEntry {
  id: number
  /** `queueing`, or any other number once rewards are paid. */
  type: number
  type_text: string
  /** Both in per cent. */
  queue_progress?: number
  reward_progress?: number
  /** So many places the mall's staff have moved it forward. */
  adjust_ranking?: number
  rewarded?: Amount
  remaining_equity_value?: Amount
  /** Of the activity. */
  title: string
  pic_url: string
  goods_name?: string
  goods_number?: number
  amount_paid?: Amount
  order_no: string
  queue_name?: string
  created_at: number | string
}

export interface RankingQueueChange {
  /** "adjust": moved by the staff, so many places; anything else is a reward. */
  type: string
  time: number | string
  value?: Amount
}

/** An account that takes equity value: so much of it for 1. */
export interface EquityExchangeType {
  type: string
  name: string
  ratio: Amount
}

export interface EquityExchangeInfo {
  remaining_equity_value?: Amount
  /** In per cent of what is used. */
  equity_exchange_fee?: Amount
  exchange_types: EquityExchangeType[]
}

export interface EquityExchangeRecord {
  id: number
  type_name?: string
  num?: Amount
  actual_use_equity_value: Amount
  handling_fee: Amount
  created_at: number | string
}

export interface RankingGoodsRecord extends GoodsRecord {
  is_can_participate: boolean
  /** Why not. */
  not_can_message?: string
}

export const publicRankingApi = {
  ...addonApi('public-ranking/v1', {
    numbers: ['adjust_ranking', 'goods_number', 'total_ranking_orders'],
    /** An empty list when it was never decorated. */
    getHome: get<{}, DiyPage | never[]>('default/index'),
    getPublicRankingMemberInfo: get<{}, RankingMemberSummary>('user/info'),
    getPublicRankingDetail: get<PageQuery & { type: RankingListType }, PageList<RankingQueueEntry>>(
      'user/scheduling-list',
    ),
    getPublicRankingSchedulingInfo: getRecord<
      { id: number },
      { scheduling_detail?: RankingQueueEntry; change_details?: RankingQueueChange[] }
    >('user/scheduling-info'),
    getPublicRankingConfig: get<{}, RankingSetting>('setting/info'),
    getEquityTransferOutInfo: get<{}, EquityExchangeInfo>('user/exchange-info', { texts: ['type'] }),
    submitEquityTransferOut: post<{ type: string; equity_value: string }, null>('user/exchange'),
    getEquityTransferOutRecord: get<PageQuery, PageList<EquityExchangeRecord>>('user/exchange-list', {
      texts: ['num'],
    }),
    getGoodsDetail: get<{ goods_id: number; addonsFields: string[] }, RankingGoodsRecord>('goods/detail'),
  }),
  getPayResult: paymentApi.trade,
}

/** A goods with the one further price that its page shows. */
export const rankingGoods = (goods_id: number) =>
  publicRankingApi.getGoodsDetail({ goods_id, addonsFields: ['system_score'] })
