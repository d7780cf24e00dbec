/*
 * Shows members the cards they hold and lets sub cards pass from one person to another. Lists,
 * counts and details start from the caller's own cards, while the page of a gift opens for any
 * caller. A card that was given keeps a link to the card made for the receiver, and the gift logs
 * follow these links to the present holder. Filters run on finished replies, since the state and
 * the merchant are read from there, and paging follows the filters.
 */
import { cardRightsApi } from '@/routes/customAddons2/CardRights/api'
import { CardStatus, type CardGiftRecord } from '@/routes/customAddons2/CardRights/records'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import {
  cardHolder,
  heldMainReply,
  heldSubReply,
  mainCardReply,
  merchantReply,
} from '../../../stock/orders/memberCardReplies'
import { memberCards, type HeldMainCard, type HeldSubCard } from '../../../stock/orders/memberCards'
import { cardMerchants } from '../../../stock/shops/cardMerchants'

const folder = '/customAddons2/CardRights/PersonalCard'
sample(`${folder}/index`, {}, { title: '我的会员卡' })
sample(`${folder}/index`, { current: 1, orderCurrent: 1 })
sample(`${folder}/cardDetail`, { id: 1, isSubCard: 0 })
sample(`${folder}/cardDetail`, { id: 72, isSubCard: 1 })
sample(`${folder}/receiveList`, { id: 1, isSub: 0 })
sample(`${folder}/receiveList`, { id: 73, isSub: 1 })
sample(`${folder}/receiveCard`, { id: 1, subId: 12 }, { as: 'promoter' })
sample(`${folder}/receiveCard`, { id: 71, subId: 0 }, { as: 'promoter' })

/**
 * Everything that shows a member's cards starts here, so this filter is what keeps other members'
 * cards out of the lists, counts and logs.
 */
function ownCards(visit: Visit) {
  const isOwn = ({ userId }: HeldMainCard | HeldSubCard) => userId === visit.user.user_id
  const { main, received } = visit.of(memberCards)
  return { main: main.filter(isOwn), sub: received.filter(isOwn) }
}

/**
 * Searches just the list it is given. As callers pass their own cards, somebody else's card is
 * refused in the same words as one that doesn't exist.
 */
function ownCard<Card extends { id: number }>(cards: readonly Card[], id: number) {
  return cards.find((card) => card.id === id) ?? refuse('会员卡不存在')
}

// --- held cards ---

type HeldQuery = QueryOf<typeof cardRightsApi.getPersonalCardList>

/** Those of a merchant and in a state, where the call names them. */
const isWanted =
  ({ merchant_id, card_status }: HeldQuery) =>
  (card: { card_status: number; merchant?: { id: number } }) =>
    (!merchant_id || card.merchant?.id === merchant_id) && (!card_status || card.card_status === card_status)

const mainReplies = (visit: Visit) => ownCards(visit).main.map((card) => heldMainReply(card, visit))
const subReplies = (visit: Visit) => ownCards(visit).sub.map((card) => heldSubReply(card, visit))

answer(cardRightsApi.getPersonalCardList, (query, visit) =>
  paged(mainReplies(visit).filter(isWanted(query)), query),
)
answer(cardRightsApi.getPersonalSubCardList, (query, visit) =>
  paged(subReplies(visit).filter(isWanted(query)), query),
)

answer(cardRightsApi.getPersonalInfo, (_, visit) => {
  const main = mainReplies(visit)
  const sub = subReplies(visit)
  // Counts replies and not stored cards, so the numbers agree with what the lists show under the
  // same state.
  const count = (cards: { card_status: number }[], status: number) =>
    cards.filter(({ card_status }) => card_status === status).length
  // The totals take in cards of any state, so they may exceed usable and expired together. With no
  // expired sub cards the last field is undefined instead of 0.
  return {
    total_main_card_count: main.length,
    total_main_card_available_count: count(main, CardStatus.usable),
    total_main_card_expired_count: count(main, CardStatus.expired),
    total_sub_card_count: sub.length,
    total_sub_card_available_count: count(sub, CardStatus.usable),
    total_sub_card_expired_count: count(sub, CardStatus.expired) || undefined,
  }
})

answer(cardRightsApi.getPersonalCardDetail, ({ id, ...from }, visit) =>
  heldMainReply(ownCard(ownCards(visit).main, id), visit, from),
)
answer(cardRightsApi.getPersonalSubCardDetail, ({ id, ...from }, visit) =>
  heldSubReply(ownCard(ownCards(visit).sub, id), visit, from),
)

// --- gifts of sub cards ---

/** The link of a gift is for everybody: it shows who gives what. */
answer(cardRightsApi.getSubDetail, ({ id }, visit) => {
  // Looks among all sub cards, as the receiver doesn't own this one yet.
  const { userId, card, merchantId, given } = visit.of(memberCards).sub(id)
  // Just the picture and the nickname are taken from the holder, because strangers can open this
  // link.
  const { avatar_url, nickname } = cardHolder(userId, visit)
  // The number is 1 once the card has been given to somebody, else 0.
  return {
    user: { avatar_url, nickname },
    main_card: mainCardReply(card),
    merchant: merchantReply(visit.of(cardMerchants).find(merchantId)),
    is_giving: Number(given !== undefined),
  }
})

answer(cardRightsApi.receiveCard, ({ user_relate_sub_card_id }, visit) => {
  // No check happens here; whether the card can be taken is left to this call, and an error from
  // it reaches the caller.
  visit.of(memberCards).take(user_relate_sub_card_id, visit)
  return null
})

/** Who was given a card may have passed it on. */
function inHand(card: HeldSubCard): HeldSubCard {
  // Follows the gifts to their end: if A gave to B and B to C, A's card leads to B's and that to
  // C's, which has no gift and is returned. The chain must never lead back to an earlier card, or
  // this wouldn't end.
  return card.given ? inHand(card.given.card) : card
}

const giftsOf = (cards: readonly HeldSubCard[], visit: Visit) =>
  cards.flatMap((card): CardGiftRecord[] => {
    // An empty list makes flatMap drop cards that were never given.
    if (!card.given) return []
    // Name and use come from the last card of the chain, while id and time below stay those of the
    // first gift. The log thus tells the giver who holds the card now and when it left their
    // hands. The time is cut from milliseconds to whole seconds.
    const { userId, isUsed } = inHand(card)
    const { nickname } = cardHolder(userId, visit)
    return [
      {
        id: card.id,
        is_use: Number(isUsed),
        user: { nickname },
        created_at: Math.floor(card.given.at / 1000),
      },
    ]
  })

/** 1: used, 2: not used. */
const isAskedFor =
  (use_status?: number) =>
  ({ is_use }: CardGiftRecord) =>
    !use_status || (use_status === 1) === (is_use === 1)

answer(cardRightsApi.getTransferLog, ({ id, use_status, ...page }, visit) => {
  // A main card has many sub cards, so its log can hold many gifts. With a filter of 2 a record
  // passes when its use isn't 1.
  const { subs } = ownCard(ownCards(visit).main, id)
  return paged(giftsOf(subs, visit).filter(isAskedFor(use_status)), page)
})
answer(cardRightsApi.getTransferSubLog, ({ id, use_status, ...page }, visit) => {
  const card = ownCard(ownCards(visit).sub, id)
  // A sub card can be given once by its holder, so this log has one record at most; the list
  // around it lets both logs share the same steps.
  return paged(giftsOf([card], visit).filter(isAskedFor(use_status)), page)
})
