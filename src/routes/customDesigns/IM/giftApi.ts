import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** The calls of the gifts that members buy each other in their chats. */

export interface GiftItem {
  id: number
  cover_pic: string
  price: string
}

export interface GiftRequest {
  /** A member; in a group the conversation's id. */
  to_user_id: string
  id: number
  num: 1
}

export interface GiftPreview {
  id: number
  name: string
  /** What is paid: the list of gifts may be older. */
  price: string
  /** Its picture, the first that is there. */
  logo?: string
  image?: string
  icon?: string
}

interface GiftPerson {
  avatar_url: string
  nickname: string
}

export interface GiftLogRow {
  user?: GiftPerson
  toUser?: GiftPerson
  isVip?: boolean
  /** In seconds. */
  pay_time: number
  gift_name: string
  pay_money: string
}

export const GiftLogType = { sent: 1, received: 2 } as const
export type GiftLogType = (typeof GiftLogType)[keyof typeof GiftLogType]

export const giftApi = coreApi('im/v1/gift', {
  numbers: ['pay_time'],
  getGiftList: get<object, { list: GiftItem[] }>('index'),
  preview: post<GiftRequest, GiftPreview>('preview'),
  create: post<GiftRequest, { transaction: { trade_no: string; trade_id: number } }>('create', {
    once: false,
  }),
  getGiftLog: get<PageQuery & { type: GiftLogType }, PageList<GiftLogRow>>('gift-log'),
})
