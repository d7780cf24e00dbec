import type { Amount } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import type { PickedData } from '../picked'

/** A card with which a service can be used several times. */
export interface ServiceCard {
  id: number | string
  title: string
  /** 0: `background` is a path below the static root. */
  background_type?: number
  background?: string
  font_color?: string
  /** 1: for `expire_day` days; 2: between two dates. */
  expire_type?: number
  expire_day?: number
  begin_at?: string
  end_at?: string
  total_sales?: number
  virtual_sales?: number
  original_price?: Amount
  price: Amount
}

/** Stands for a card's missing picture; below the static root. */
export const usualFace = '/addons/ScoreSecondaryCard/background3.png'

/** As the mall counts them, unless more were sold. */
export function issuedCount({
  total_sales = 0,
  virtual_sales = 0,
}: Pick<ServiceCard, 'total_sales' | 'virtual_sales'>) {
  return Math.max(total_sales, virtual_sales)
}

export function validity({ expire_type, expire_day, begin_at, end_at }: Omit<ServiceCard, 'id'>) {
  if (Number(expire_type) === 2) return told`${begin_at}至${end_at}` ?? ''
  return Number(expire_type) === 1 ? (told`${expire_day} 日内有效` ?? '') : ''
}

export interface ServiceCardsData extends PickedData<ServiceCard> {
  secondaryInfo?: {
    title?: string
    secondTitle?: string
    /** 0: with a way to all cards. */
    isJump?: number
    /** 0: the picked cards; else one for all. */
    card_type?: number
  }
  /** The card that stands for all. */
  cardInfo?: Pick<ServiceCard, 'title' | 'virtual_sales' | 'original_price' | 'price'>
}
