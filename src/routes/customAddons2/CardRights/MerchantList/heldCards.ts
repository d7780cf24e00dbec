import { cardRightsApi } from '../api'
import { CardStatus, type UserMainCard, type UserSubCard } from '../records'

export const CardKind = { main: 1, sub: 2 } as const
export type CardKind = (typeof CardKind)[keyof typeof CardKind]

/** One of the shopper's cards, with which a service can be taken. */
export interface HeldCard {
  kind: CardKind
  id: number
  name: string
}

const mainCard = ({ id, main_card }: UserMainCard): HeldCard => ({
  kind: CardKind.main,
  id,
  name: main_card?.name || '-',
})
const subCard = ({ id, main_card }: UserSubCard): HeldCard => ({
  kind: CardKind.sub,
  id,
  name: main_card?.name ? `${main_card.name}(子卡ID: ${id})` : '-',
})

/** The cards of one kind that can be used at a merchant. */
export async function usableCards(kind: CardKind, merchant_id: number): Promise<HeldCard[]> {
  const usable = { page: 1, limit: 100, merchant_id, card_status: CardStatus.usable }
  return kind === CardKind.main
    ? ((await cardRightsApi.getPersonalCardList(usable)).list ?? []).map(mainCard)
    : ((await cardRightsApi.getPersonalSubCardList(usable)).list ?? []).map(subCard)
}
