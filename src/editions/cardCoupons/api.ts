import type { OrderListQuery, OrderListReply } from '@/utils/api/orders'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A card of points puts its value onto the shopping card; a pack holds further cards. */
export const CardKind = { points: 1, pack: 2 } as const
export type CardKind = (typeof CardKind)[keyof typeof CardKind]

export const CardState = { unused: 0, used: 1, lapsed: 2 } as const
export type CardState = (typeof CardState)[keyof typeof CardState]

/** A card that somebody got with what they bought. */
export interface CardCoupon {
  id: number
  kind: CardKind
  status: CardState
  name: string
  /** The part of the shopping card that its value is for. */
  zone_name?: string
  value?: Amount
  /** What a pack holds. */
  cards?: string[]
  expired_at?: string
}

interface CardQuery extends PageQuery {
  /** The kind, as goods of an order name it too that gave cards; empty for all. */
  type: string | number
  status: CardState
}

export const cardApi = addonApi('card-coupons/v1', {
  numbers: ['kind'],
  list: get<CardQuery, PageList<CardCoupon>>('card/list'),
  use: post<{ id: number }, null>('card/use', { showLoading: true }),
  orders: get<OrderListQuery, OrderListReply>('order/list'),
})
