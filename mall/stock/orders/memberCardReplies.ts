/*
 * Turns merchants, cards and card orders into the replies that pages expect, without changing
 * stored state. Both kinds of held card go through `heldReply`, which nests the replies for the
 * card and its merchant, while `cardOrderReply` puts holder and merchant around the ordered item.
 * Whether a card is usable is asked of `memberCards`, so that rule stays in one place.
 */
import {
  CardStatus,
  ExpireType,
  OrderType,
  ServiceOrderStatus,
  type CardMerchant as MerchantReply,
  type CardRightsOrder,
  type MainCardRecord,
  type UserMainCard,
  type UserSubCard,
} from '@/routes/customAddons2/CardRights/records'
import { refuse, type Visit } from '../../engine'
import { metresBetween } from '../../engine/distance'
import { priceText, timeText } from '../../engine/format'
import { friends, people } from '../people/people'
import { cardMerchants, type CardMerchant, type MainCard } from '../shops/cardMerchants'
import { memberCards, orderedItem, type CardOrder, type HeldMainCard, type HeldSubCard } from './memberCards'
import type { Booked } from './orderBook'

/** Where the distance counts from, if it is known. */
type From = { latitude?: number | string; longitude?: number | string }

export function merchantReply(merchant: CardMerchant, { latitude, longitude }: From = {}): MerchantReply {
  // A missing latitude becomes NaN, which is falsy, so `distance` stays undefined. With a
  // position, 1234 metres become '1.2' kilometres.
  const here = { latitude: Number(latitude), longitude: Number(longitude) }
  return {
    id: merchant.id,
    merchant_name: merchant.name,
    logo_img: merchant.logo,
    address: merchant.address,
    latitude: String(merchant.latitude),
    longitude: String(merchant.longitude),
    distance: here.latitude ? (metresBetween(merchant, here) / 1000).toFixed(1) : undefined,
    business_status_text: merchant.isOpen ? '营业中' : '休息中',
    business_time_start: '10:00',
    business_time_end: merchant.id % 5 ? '21:30' : undefined,
    merchant_desc: merchant.about,
    merchant_phones: merchant.phones,
  }
}

export function mainCardReply({ id, name, cents, sold, term, subs }: MainCard): MainCardRecord {
  // A numeric term is a number of days, otherwise it is a pair of first and last date; the reply
  // carries the fields of one kind only.
  const validity =
    typeof term === 'number'
      ? { expire_type: ExpireType.days, expire_day: term }
      : { expire_type: ExpireType.dates, begin_at: term[0], end_at: term[1] }
  return {
    id,
    name,
    price: priceText(cents),
    total_sales: sold,
    background_type: 0,
    background: '',
    font_color: id % 2 ? '#f3d9a4' : '',
    ...validity,
    sub_card_number: subs,
    rule: `<p>持卡到店，服务享会员价；本卡仅限购买门店使用。</p><p>${subs ? `随卡赠送 ${subs} 张子卡，可转赠亲友，每张限用一次。` : '本卡不含子卡。'}</p>`,
  }
}

function heldReply(held: HeldMainCard | HeldSubCard, visit: Visit, from?: From) {
  const isExpired = held.endsAt <= visit.now
  // Matters only if the card isn't usable. Expiry wins over use: a used sub card that has also run
  // out shows as expired. A main card has no `isUsed`, so only its end can spend it.
  const spent = isExpired ? CardStatus.expired : CardStatus.ended
  return {
    id: held.id,
    main_card: mainCardReply(held.card),
    merchant: merchantReply(visit.of(cardMerchants).find(held.merchantId), from),
    card_status: visit.of(memberCards).isUsable(held) ? CardStatus.usable : spent,
  }
}

export function heldMainReply(held: HeldMainCard, visit: Visit, from?: From): UserMainCard {
  // If the first of three subs is given away, the reply says 3 in all and '1' sent, and offers the
  // second for transfer. Once all are given, there is none to offer.
  const kept = held.subs.filter(({ given }) => !given)
  return {
    ...heldReply(held, visit, from),
    sub_card_number: held.subs.length,
    send_sub_card_number: String(held.subs.length - kept.length),
    transfer_sub_card_id: kept[0]?.id,
  }
}

export function heldSubReply(held: HeldSubCard, visit: Visit, from?: From): UserSubCard {
  // Times are kept in milliseconds and leave as whole seconds, the flags as 0 or 1.
  return {
    ...heldReply(held, visit, from),
    start_time: Math.floor(held.startsAt / 1000),
    end_time: Math.floor(held.endsAt / 1000),
    is_use: Number(held.isUsed),
    is_giving: Number(held.given !== undefined),
  }
}

/** Who has ordered or holds something: one who tries the mall, or a friend of theirs. */
export function cardHolder(userId: number, visit: Visit) {
  const holder = visit.of(people).byId(userId) ?? friends.find(({ id }) => id === userId)
  const { nickname, avatar_url, mobile } = holder ?? refuse('会员不存在')
  return { id: userId, nickname, avatar_url, mobile }
}

export function cardOrderReply(order: Booked<CardOrder>, visit: Visit): CardRightsOrder {
  const { name, cents, off, picture } = orderedItem(order)
  // A refused order counts as paid here too, so it keeps its amount and time of payment.
  const isPaid = order.status !== ServiceOrderStatus.unpaid
  const item = { cover_pic: picture, name, price: priceText(cents), num: 1 }
  // `price` is before the discount, `pay_money` after it: a service of 10000 cents taken with a
  // main card has 4000 off and 6000 paid. An unpaid order of a card has no related card yet, as
  // that is created on payment.
  return {
    id: order.id,
    order_no: order.no,
    order_status: order.status,
    price: priceText(cents),
    discount_quota: priceText(off),
    rand_fee: isPaid ? '0.00' : undefined,
    pay_money: isPaid ? priceText(cents - off) : undefined,
    pay_time_text: isPaid ? timeText(order.paidAt) : undefined,
    pay_type_text: isPaid ? '余额支付' : undefined,
    relate_card_id: order.mainId ?? order.subId,
    card_type: order.subId ? 2 : 1,
    user: cardHolder(order.userId, visit),
    merchant: merchantReply(visit.of(cardMerchants).find(order.merchantId)),
    ...(order.type === OrderType.card ? { main_card_snapshot: item } : { service_snapshot: item }),
  }
}
