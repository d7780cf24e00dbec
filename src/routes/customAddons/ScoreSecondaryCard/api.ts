import type { CardOnSale, HeldCard, HeldCardTerms } from '@/editions/serviceCards/records'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { TradeReply } from '@/utils/api/records/payment'
import type { PlaceQuery } from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A shop that serves a project. */
export interface CardShop {
  shop_name?: string
  address?: string
  logo_img?: string
  /** In km. */
  distance?: Amount
  business_time_start?: string
  business_time_end?: string
}

/** A project that a card covers. */
export interface CardProject {
  cover_pic: string
  project_name: string
  /** Empty or the number 0 where it has none. */
  price?: Amount
  shop_list?: CardShop[]
}

export interface ScoreCard extends CardOnSale {
  service?: CardProject[]
  /** Set: the shop that is chosen with the card gets points for it. */
  is_reward_shop_score?: boolean | number
}

export interface ScoreCardOrder {
  card_id: number
  /** Gets the card's gift, where there is one. */
  shop_id?: number
}

export const CardStatus = { usable: 1, expired: 2, invalid: 3 } as const

export interface HeldScoreCard extends HeldCard {
  /** `CardStatus` */
  status: number
}

interface HeldScoreCardDetail extends HeldScoreCard, HeldCardTerms {
  service?: CardProject[]
  /** The order of the service that was booked with it. */
  main_order_id?: number
}

/** One use of a held card. */
export interface CardUse {
  shop?: { id?: number; shop_name?: string; logo_img?: string }
  created_at: number | string
  detail: { project_name: string; service_min?: number; total_price: Amount; num: number }[]
}

const loads = { showLoading: true } as const

export const scoreCardApi = coreApi('score-game/v1/secondary-card', {
  numbers: ['end_time_u'],
  cards: get<PageQuery & { name?: string }, PageList<ScoreCard>>('get-secondary-card', loads),
  /** A card on sale. */
  card: getRecord<PlaceQuery & { id: number }, ScoreCard>('get-secondary-card-detail', {
    ...loads,
    asSent: ['price'],
  }),
  order: post<ScoreCardOrder, TradeReply>('create-order', { ...loads, once: false }),
  held: get<PageQuery & { type: number }, PageList<HeldScoreCard>>('get-user-card', loads),
  /** The same path tells of a held card, where one is named. */
  heldCard: getRecord<PlaceQuery & { id: number; user_card_id: number }, HeldScoreCardDetail>(
    'get-secondary-card-detail',
    { ...loads, asSent: ['price'] },
  ),
  uses: get<PageQuery & { user_card_id: number }, PageList<CardUse>>('get-use-log', loads),
})

export const courseApi = coreApi('score-game/v1/user', {
  /** Where an outside platform knows the member. */
  address: get<{ redirect_uri: string }, { url?: string } | null>('get-xiaoe-user', loads),
})
