import type { ServiceCard } from '@/decorate/serviceCards/card'
import { dayText } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** A card on sale with which services can be used several times. */
export interface CardOnSale extends Omit<ServiceCard, 'id' | 'title'> {
  id: number
  name: string
  /** 0: no longer. */
  is_on_sales?: number
  /** Lines of text. */
  rule?: string
}

/** One that somebody has bought. */
export interface HeldCard {
  id: number
  /** What it was bought as. */
  card?: Pick<CardOnSale, 'id' | 'name' | 'background' | 'background_type' | 'font_color'>
  card_no?: string
  begin_at: string | number
  end_at: string | number
  /** Its end in seconds; 0: it has none. */
  end_time_u?: number
  /** Uses left. */
  num: number
}

/** A held card on its own page, with the terms that it was sold on. */
export type HeldCardTerms = Pick<CardOnSale, 'expire_type' | 'expire_day' | 'rule'>

export const cardNumbers = [
  'id',
  'background_type',
  'expire_type',
  'expire_day',
  'total_sales',
  'virtual_sales',
  'is_on_sales',
] as const

/** Why a card can't be used. */
export type CardEnd = 'expired' | 'invalid' | 'stopped'

type Terms = Pick<CardOnSale, 'expire_type' | 'expire_day'> & Partial<Pick<HeldCard, 'begin_at' | 'end_at'>>

const between = ({ begin_at, end_at }: Terms) =>
  `${dayText(begin_at) || '--'} 至 ${dayText(end_at) || '--'} 有效`

/** How long a card will count that isn't bought yet. */
export const termOnSale = (card: Terms) =>
  card.expire_type === 1 ? `购买后${card.expire_day ?? 0}日内有效` : between(card)

/** The same of a card that has been bought. */
export const termOfHeld = (card: Terms) =>
  card.expire_type === 2 ? between(card) : `${card.expire_day || 0}日内有效`

/** Within a day, or since. */
export const endsSoon = ({ end_time_u = 0 }: HeldCard) =>
  end_time_u !== 0 && end_time_u * 1000 - Date.now() <= 86_400_000

/** What costs nothing by itself has no price; "0.00" is one. */
export const isPriced = (price: Amount | undefined): price is Amount =>
  price !== undefined && price !== '' && price !== 0
