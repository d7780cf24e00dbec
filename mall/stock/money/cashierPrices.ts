/*
 * Works out what a payment to a store or merchant comes to, in cents, and writes it up as a
 * preview. `cashierPrice` lowers the amount in a fixed order: the card first, then coupons on what
 * the card leaves, then points on what the coupons leave, so each step builds on the one before.
 * `cashierPreview` starts from that same result and adds which coupons and how many points could
 * be used.
 */
import { CouponAppointType } from '@/utils/api/records/coupon'
import type { QuickPayOrder, QuickPayPreview } from '@/utils/api/records/quickPay'
import type { Visit } from '../../engine'
import { priceText, readCents } from '../../engine/format'
import type { CashierPrice } from './cashierOrders'
import { coupons } from './coupons'
import type { Goods } from '../goods/goods'
import { orders } from '../orders/orders'
import { centsPerPoint } from './wallet'

/** Who is paid: a store, or with 0 a merchant. */
export interface Payee {
  id: number
  goods: readonly Goods[]
}

/** Where members' cards count, and goods are named with an amount. */
export const cardStore = 2

/** `discount` in tenths. */
const cards = [
  { id: 1, name: '青禾金卡', discount: 9 },
  { id: 2, name: '青禾银卡', discount: 9.5 },
]

/** Coupons are measured by goods: an amount counts as one of what the payee sells. */
const asLines = ({ goods: [first] }: Payee, cents: number) =>
  first ? [{ goodsId: first.id, count: 1, price: cents }] : []

/** What an amount comes to with what lowers it. */
export function cashierPrice(order: QuickPayOrder, payee: Payee, visit: Visit): CashierPrice {
  const { user } = visit
  const asked = readCents(order.money)
  const card = cards.find(({ id }) => id === order.user_card_id)
  // `user_card_money` is in whole money and the result in cents: 200 with a discount of 9 gives
  // 200 * (100 - 90) = 2000, so 20.00 off. An unknown card id takes nothing off.
  const cardOff = card ? Math.round((order.user_card_money ?? 0) * (100 - card.discount * 10)) : 0
  const withoutCoupons = asked - cardOff
  // A payee without goods has no line for coupons to count against, so a chosen coupon is then
  // refused.
  const couponOff = visit
    .of(coupons)
    .takesOff(user.user_id, order.user_coupon_id ?? [], asLines(payee, withoutCoupons), payee.id)
  const left = withoutCoupons - couponOff
  const scoreUsed = order.is_use_score ? visit.of(orders).usableScore(user, left) : 0
  return { asked, cardOff, couponOff, scoreUsed, due: left - scoreUsed * centsPerPoint }
}

export function cashierPreview(order: QuickPayOrder, payee: Payee, visit: Visit): QuickPayPreview {
  const { user } = visit
  const price = cashierPrice(order, payee, visit)
  const withoutCoupons = price.asked - price.cardOff
  // Counted even when `is_use_score` is off, so the preview can offer points that the order
  // doesn't use yet.
  const score = visit.of(orders).usableScore(user, withoutCoupons - price.couponOff)
  const ofPayee = payee.id ? CouponAppointType.stores : CouponAppointType.merchants
  const scopes: readonly (number | undefined)[] = [CouponAppointType.all, ofPayee]
  return {
    pay_money: priceText(price.due),
    discount_money: priceText(price.cardOff),
    total_pay_money_not_coupon: priceText(withoutCoupons),
    marketing: {
      deduct: {
        coupon: {
          list: visit
            .of(coupons)
            .usable(user.user_id, asLines(payee, withoutCoupons), payee.id)
            .filter(({ appoint_type }) => scopes.includes(appoint_type)),
          discount_money: price.couponOff ? priceText(price.couponOff) : '',
        },
        ...(score > 0 && { score: { deduct_val: score, money: priceText(score * centsPerPoint) } }),
        ...(payee.id === cardStore && {
          member_card: { list: cards, discount_money: priceText(price.cardOff) },
        }),
      },
    },
  }
}
