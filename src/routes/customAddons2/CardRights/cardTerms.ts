import { dayText } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import { CardStatus, ExpireType, type AnyHeldCard, type MainCardRecord } from './records'

type Terms = Pick<MainCardRecord, 'expire_type' | 'expire_day' | 'begin_at' | 'end_at'>

const sincePurchase = ({ expire_day = 0 }: Terms) => `购买后${expire_day}日内有效`

/** How long a main card is good for, as its face says it. */
export function faceValidity(card: Terms) {
  if (card.expire_type === ExpireType.days) return sincePurchase(card)
  return card.expire_type === ExpireType.dates ? `有效期：${card.begin_at ?? ''}至${card.end_at ?? ''}` : ''
}

/** The same in its terms. */
export function cardValidity(card: Terms) {
  if (card.expire_type !== ExpireType.dates) return sincePurchase(card)
  return `${card.begin_at || '--'}至${card.end_at || '--'}有效`
}

/** A sub card has days of its own. */
export const subCardDays = (from?: Amount, to?: Amount) => `${dayText(from)} 至 ${dayText(to)}`

export const subCardValidity = ({ start_time, end_time }: AnyHeldCard) =>
  `${dayText(start_time)}至${dayText(end_time)}有效`

/** Its days are over, or it has been used up. */
export const isOver = ({ card_status }: AnyHeldCard) =>
  card_status === CardStatus.expired || card_status === CardStatus.ended

/** The card as it was sold, where that is known, with the number, the days and the sub cards of the one that is held. */
export function heldFace(held: AnyHeldCard, isSubCard: boolean) {
  const { id, main_card, start_time, end_time, send_sub_card_number } = held
  const sub_card_number = held.sub_card_number ?? main_card?.sub_card_number
  const face = { name: '', expire_type: 0, ...main_card, id, sub_card_number, send_sub_card_number }
  return isSubCard ? { ...face, begin_at: start_time, end_at: end_time } : face
}

/** Those of a main card that can still be given away. */
export const subCardsLeft = ({
  sub_card_number = 0,
  send_sub_card_number = 0,
}: {
  sub_card_number?: Amount
  send_sub_card_number?: Amount
}) => Number(sub_card_number) - Number(send_sub_card_number)
