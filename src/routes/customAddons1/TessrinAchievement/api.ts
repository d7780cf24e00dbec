import type { PasswordRule } from '@/modules/payPassword/passwordRule'
import type { SentAmount, SentGift } from '@/modules/transfer/accountTransfers'
import type { AssetLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface GreenScoreAccount {
  tessrin_score: Amount
  ContriButionTitle: string
  /** 1: the score can be given to members, or turned into tokens; the buttons say it in the server's words. */
  score_transfer?: number
  score_transfer_msg: string
  score_to_equity?: number
  score_to_equity_msg: string
  /** The tabs of the log, which asks for them by their place. */
  scoreType: { name: string }[]
}

interface Holding extends PasswordRule {
  title: string
  tessrin_score: Amount
}

export const greenScoreApi = addonApi('tessrin-achievement/v1/default', {
  numbers: ['score_to_equity', 'score_transfer'],
  texts: ['from_type'],
  account: get<{}, GreenScoreAccount>('index'),
  log: get<PageQuery & { type: number }, PageList<AssetLogRow>>('log-list'),
  transferSetting: get<{}, Holding & { score_transfer_rate: Amount }>('transfer-setting'),
  transfer: post<SentGift, null>('transfer', { showLoading: true }),
  conversionSetting: get<{}, Holding & { score_to_equity_msg: string }>('to-equity-setting'),
  convert: post<SentAmount, null>('to-equity', { showLoading: true }),
})
