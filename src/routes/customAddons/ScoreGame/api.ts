/*
 * Describes the replies about shop scores, a partner's wallets, earnings and the consumer card,
 * and ties each to its request. The header requests take no parameters, while the lists are paged.
 * Most fields are optional, so the pages that read them bring their own fallbacks.
 */
import type { ScoreLogRow } from '@/editions/scoreGame/incomeList'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface ShopScoreHeader {
  wallet_txt?: string
  now_msg?: string
  /** What the score is. */
  msg?: string
  total?: Amount
}

/** What one shop has given and is still there. */
interface ShopBalance {
  shop_id: number
  logo_img?: string
  shop_name: string
  wallet_txt?: string
  num?: Amount
}

/** One of a partner's wallets. */
export interface ScoreWalletEntry {
  wallet_type: string
  wallet_txt: string
  now_num?: Amount
  freeze_num?: Amount
  total_num?: Amount
  withdraw_num?: Amount
}

/**
 * One shop with the partner's wallets in it. The list itself is called `wallet_type` here, and
 * each entry has a text of the same name.
 */
interface ShopWallets {
  shop?: { shop_id: number; logo_img?: string; shop_name: string; role?: string[] }
  wallet_type?: ScoreWalletEntry[]
}

/**
 * Holds the same kind of entries as a shop's, but under `wallet`, and with a person in place of
 * the shop.
 */
interface PlatformWallets {
  user?: { avatar?: string; nickname: string; role?: string[] }
  wallet?: ScoreWalletEntry[]
}

interface NamedAmount {
  name: string
  value: Amount
}

/**
 * The sum lies one level deeper than its name suggests, at `total.total`, next to yesterday's.
 */
export interface EarningsHeader {
  /** In yuan. */
  total: { total: Amount; yesterday_total?: Amount }
  increment_arr?: NamedAmount[]
  /** What yesterday's earnings are made of. */
  yesterday_arr?: NamedAmount[]
  tags?: string[]
  /**
   * Each tab pairs its name with a `type` string; `earningsLog` takes an optional `type` of that
   * kind.
   */
  tabs?: { name: string; type: string }[]
}

/**
 * A `discount` of "9" leaves nine tenths to pay: 90 for a price of 100.
 */
export interface ConsumerCardHeader {
  score_name?: string
  pic_url?: string
  /** In tenths of the price: "9". */
  discount?: Amount
  score_num?: Amount
  /**
   * May be a boolean or a number, so test it for truth.
   */
  enable_recharge?: boolean | number
  card_explain?: string
}

/**
 * The paths continue the prefix given first. Mind two that are easily confused: `shop-score/list`
 * brings the log of score changes, `shop-score/info` the balance in each shop.
 */
export const scoreWalletApi = coreApi('score-game/v1', {
  texts: ['after_num', 'freeze_num', 'now_num', 'num', 'score_num', 'total_num', 'type', 'wallet_type'],
  shopScore: get<{}, ShopScoreHeader>('shop-score/header', { showLoading: true }),
  shopScoreLog: get<PageQuery, PageList<ScoreLogRow>>('shop-score/list', { showLoading: true }),
  shopBalances: get<PageQuery, PageList<ShopBalance>>('shop-score/info', { showLoading: true }),
  shopWallets: get<PageQuery, PageList<ShopWallets>>('partner-score/shop-list', { showLoading: true }),
  platformWallets: get<PageQuery, PageList<PlatformWallets>>('partner-score/platform-list', {
    showLoading: true,
  }),
  earnings: get<{}, EarningsHeader>('income/header', { showLoading: true }),
  earningsLog: get<PageQuery & { type?: string }, PageList<ScoreLogRow>>('income/list', {
    showLoading: true,
  }),
  consumerCard: get<{}, ConsumerCardHeader>('score/consumer-card', { showLoading: true }),
})
