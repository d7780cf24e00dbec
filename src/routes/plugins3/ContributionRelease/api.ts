import type { PasswordRule } from '@/modules/payPassword/passwordRule'
import type { SentAmount, SentGift } from '@/modules/transfer/accountTransfers'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'

interface DigitalCoinAccount extends PasswordRule {
  name?: string
  digital?: string
  /** In the server's words. */
  forwarding_charge: string
}

/** Where the coin can be moved. */
interface CoinWays {
  /** 1: there. */
  enable_to_balance?: number
  enable_to_score?: number
  enable_transfer?: number
  balance_name?: string
  score_name?: string
  digital_name?: string
}

interface CoinChange {
  id: number
  created_at: number
  source_text: string
  desc?: string
  change_type: string
  change_num: string
}

/** `from_ratio` of the one account give `to_ratio` of the other. */
interface DigitalConvertPreview extends PasswordRule {
  currency: string
  from_text: string
  to_text: string
  from_ratio: number
  to_ratio: number
}

/** What the server calls the accounts that the coin is turned into. */
export type CoinAccount = 'digital' | 'balance' | 'score'

interface Conversion {
  from: string
  to: string
}

export const digitalApi = coreApi('v1/user/digital', {
  numbers: ['from_ratio', 'to_ratio'],
  account: get<{}, DigitalCoinAccount>('user-info'),
  log: get<PageQuery & { change_type?: 'add' | 'sub' }, PageList<CoinChange> & CoinWays>('log-list'),
  transfer: post<SentGift, null>('transfer', { showLoading: true }),
  previewConvert: get<Conversion, DigitalConvertPreview>('preview-convert'),
  convert: post<Conversion & SentAmount, null>('convert', { showLoading: true }),
})

export const ReleaseStatus = { frozen: 0, releasing: 1, released: 2 } as const

interface RedPackets {
  frozen_redpack_name?: string
  frozen_redpack: string
  active_redpack_name?: string
  redpack: string
}

/** Red packets that an order or a member has brought, and how many of them are free by now. */
interface ReleaseRecord {
  created_at: number
  status: number
  status_msg: string
  order?: { detail: { pic_url: string; goods_name: string; num: number; price?: string }[] }
  user?: { avatar_url: string; nickname: string; id: number }
  desc?: string
  frozen_num: string
  frozen_num_name: string
  wait_frozen_num: string
  wait_frozen_num_name: string
  free_num: string
  free_num_name: string
  deduct?: { deduct_num: string; deduct_name: string }[]
}

interface ReleaseChange {
  created_at: number
  order_no?: string
  desc: string
  change_type: string
  change_num: string
}

export const releaseApi = addonApi('contribution-release/v1/default', {
  texts: ['deduct_num', 'free_num', 'frozen_num', 'wait_frozen_num'],
  singles: ['order', 'user'],
  redPackets: get<{}, RedPackets>('index'),
  records: get<PageQuery & { order_no?: string }, PageList<ReleaseRecord>>('release-list'),
  log: get<PageQuery & { type: 'frozen' | 'active' }, PageList<ReleaseChange>>('log-list'),
  /** What brings red packets when it is bought. */
  goods: get<PageQuery & { keyword?: string }, PageList<GoodsRow>>('goods-list'),
})
