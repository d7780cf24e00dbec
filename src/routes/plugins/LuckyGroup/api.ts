import type { DiyPage } from '@/utils/api/records/decoration'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { GroupOrder, GroupOrderReply, GroupResult } from '@/utils/api/records/groupOrder'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { TradeReply } from '@/utils/api/records/payment'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

export type LuckyMoney = 'balance' | 'score' | 'commission'

export interface LuckyProfit {
  id: number
  /** What it is for. */
  desc: string
  order_no?: string
  money?: Amount
  created_at: string
}

/** What the lucky groups have brought a member so far. */
export interface LuckyMember extends Partial<Record<LuckyMoney, Amount>> {
  user?: { id: number; nickname: string; avatar_url: string }
  frozen_commission?: Amount
}

export interface LuckyRankRow {
  rank: number
  user?: { avatar_url?: string; nickname?: string } | null
  /** How often they were lucky. */
  win_num: number
  pool_commission?: Amount
}

export interface LuckyConfig {
  /** The mall's own words, where it has some. */
  text_custom?: Record<string, string> | null
  /** 1: what others have bought runs through on the result page. */
  is_show_lunbo?: number
}

interface LuckyResult extends GroupResult {
  goods_id?: number
  list?: { id: number; avatar_url?: string; text: string }[]
}

interface LuckyPeriod {
  number: number
  /** Empty when nobody was lucky. */
  win_order_ids: string
  win_avatar_url: string[]
}

interface BonusPool {
  /** In yuan. */
  total_bonus: Amount
  in_user_num: number
  my_bonus: Amount
  already_give: Amount
  wait_give: Amount
}

interface PastPool {
  created_at: Moment
  money?: Amount
  user_num: number
  user_price?: Amount
}

export const luckyGroupApi = coreApi('lucky-group/v1/default', {
  numbers: ['number'],
  texts: ['payment_type_status', 'win_order_ids'],
  /** Nothing before the mall has set anything. */
  config: get<{}, LuckyConfig | null>('config'),
  goods: get<{ goods_id: number | string }, GoodsRecord>('goods-detail'),
  result: get<{ order_id: number }, LuckyResult>('paid-success'),
  orders: get<PageQuery & { group_status: number | '' }, PageList<GroupOrder>>('order-list'),
  order: getRecord<{ id: number }, GroupOrderReply>('order-detail'),
  toPay: get<{ id: number }, TradeReply>('to-pay'),
  periods: get<PageQuery, PageList<LuckyPeriod>>('join-list'),
  bonusPool: getRecord<{}, BonusPool>('bonus-pool'),
  pastPools: get<PageQuery, PageList<PastPool>>('bonus-log'),
  /** HTML; nothing before the mall has written any. */
  rules: get<{}, { content?: string } | null>('rule'),
  extension: getRecord<{}, { content?: string }>('extension'),
  /** An empty list before the mall has decorated it. */
  index: get<{}, DiyPage | []>('index'),
  myProfitList: get<
    PageQuery & { send_type: 'wait' | 'finish'; money_type: LuckyMoney },
    PageList<LuckyProfit>
  >('my-profit-list'),
  rankList: get<PageQuery, PageList<LuckyRankRow>>('rank-list'),
  userDetail: get<{}, LuckyMember>('user-detail', { texts: ['score'] }),
})
