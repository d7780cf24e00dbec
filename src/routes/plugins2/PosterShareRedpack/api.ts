import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Red packets of one amount each that a member has put up. */
export interface SharedRedpack {
  id: number
  nickname: string
  avatar_url?: string
  /** Of one of them. */
  money?: Amount
  num?: number
  left_num: number
  created_at: number | string
  is_own: boolean | number
  /** Whether who asks has taken one. */
  is_received: boolean | number
}

/** The texts of the page on which they are put up. */
export interface GrantTexts {
  navbar: { title: string }
  red_packet_text: string
  amount_text: string
  number_text: string
  button_text: string
  notes: string
  /** Asked before the payment. */
  content: string
  confirm_text: string
}

export interface GrantedRedpack {
  /** There once it is paid. */
  id: number
  trade: { trade_no: string; trade_id: number }
  money: Amount
}

export const posterRedpackApi = addonApi('poster-share-redpack/v1/default', {
  /** The given red packets, else one's own newest ones; null where there are none. */
  home: getRecord<{ id?: number }, { redpack: SharedRedpack | null }>('index'),
  receive: post<{ id: number }, { money: Amount }>('receive', { showLoading: true }),
  wording: getRecord<{}, GrantTexts>('grant-config'),
  grant: post<{ RedPackMoney: string; RedPackNum: string }, GrantedRedpack>('grant', {
    showLoading: true,
    once: false,
  }),
  records: get<PageQuery, PageList<SharedRedpack>>('record-list'),
})
