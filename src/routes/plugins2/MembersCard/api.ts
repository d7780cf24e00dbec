import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A member card that may be given away, or the friends-and-family card that somebody got for it. */
export interface FamilyCardRecord {
  id: number
  name: string
  background_url: string
  /** In tenths of the price. */
  discount: Amount
  /** Who has given it. */
  user?: { user_id: number; nickname: string; avatar_url?: string }
  created_at: string
  expired_at: string
  /** 0: it can still be called back. */
  is_recycle: number
}

export const CardList = { kept: 0, given: 1, lapsed: 2 } as const
export type CardList = (typeof CardList)[keyof typeof CardList]

/** How a link may be used: by one person, or by several. */
export type FamilyCardGiveType = '1' | '2'

export interface FamilyCardUsage {
  store_name: string
  pay_time: string
  goods: {
    pic_url: string
    name: string
    goods_attr_name: string
    discount_money: Amount
    price: Amount
    num: number
  }[]
  pay_money: Amount
}

const path = (call: string) => `members-card/v1/default/${call}`

export const familyCardApi = addonApi('', {
  singles: ['user'],
  list: get<PageQuery & { type: CardList }, PageList<FamilyCardRecord>>(path('list')),
  /** Answers the code by which the card can be claimed. */
  share: post<{ card_give_id: number; type: FamilyCardGiveType }, { code: string }>(path('share-card'), {
    once: false,
  }),
  claim: post<{ card_give_id: string; code: string }, null>(path('receive-card'), { showLoading: true }),
  /** Cards that have come from others, and those that others have got. */
  familyCards: get<PageQuery, PageList<FamilyCardRecord>>(path('family-cards')),
  recycle: post<{ id: number }, null>(path('recycle-card'), { showLoading: true }),
  usages: get<PageQuery & { id: number; month?: string }, PageList<FamilyCardUsage>>(path('usage-list')),
})
