import { CouponExpireType, CouponFromType, CouponType } from '@/utils/api/records/coupon'
import type { CouponRecord } from '@/utils/api/records/coupon'
import { refuse, slice } from '../engine'
import type { Mall } from '../engine'
import { demoPeople } from './people'

interface Offer extends CouponRecord {
  /** How many each person may take. */
  each: number
}

interface OwnedCoupon {
  user_coupon_id: number
  coupon_id: number
  userId: number
  /** In seconds. */
  start_time: number
  end_time: number
  is_use: 0 | 1
}

const daySeconds = 86_400

const afterDays = (expire_day: number) => ({ expire_type: CouponExpireType.afterReceipt, expire_day })

function seedOffers(): Offer[] {
  const fromMall = { from_type: CouponFromType.platform }
  const fromStore = { from_type: CouponFromType.store }
  return [
    {
      id: 1,
      name: '新人见面礼',
      type: CouponType.reduction,
      sub_price: '20.00',
      min_price: '199.00',
      each: 1,
      ...fromMall,
      ...afterDays(7),
    },
    {
      id: 2,
      name: '居家好物满减券',
      type: CouponType.reduction,
      sub_price: '50.00',
      min_price: '399.00',
      is_superposition_use: 1,
      each: 2,
      ...fromMall,
      ...afterDays(15),
    },
    {
      id: 3,
      name: '会员日折扣券',
      type: CouponType.discount,
      discount: 8.5,
      min_price: '100.00',
      each: 1,
      ...fromMall,
      ...afterDays(3),
    },
    {
      id: 4,
      name: '门店无门槛抵扣券',
      type: CouponType.deduction,
      exchange_voucher_type: 1,
      sub_price: '10.00',
      each: 3,
      ...fromStore,
      ...afterDays(30),
    },
    { id: 5, name: '手冲咖啡兑换券', type: CouponType.exchange, each: 3, ...fromStore, ...afterDays(30) },
  ]
}

/** The coupons that the mall and its stores give away, and who owns which. */
export class Coupons {
  private readonly offers = seedOffers()
  private readonly owned: OwnedCoupon[] = []

  constructor(private readonly mall: Mall) {}

  private countOf(userId: number, couponId: number) {
    return this.owned.filter((copy) => copy.userId === userId && copy.coupon_id === couponId).length
  }

  /** What is on offer, with how many the person may still take. */
  offersTo(userId?: number): CouponRecord[] {
    return this.offers.map(({ each, ...coupon }) => {
      const remainder_count = each - (userId ? this.countOf(userId, coupon.id) : 0)
      return { ...coupon, remainder_count, is_receive: remainder_count > 0 ? 0 : 1 }
    })
  }

  /** What somebody holds and may still use. */
  heldBy(userId: number) {
    const now = this.mall.now() / 1000
    return this.owned.filter((copy) => copy.userId === userId && !copy.is_use && copy.end_time > now)
  }

  /** What of that counts for goods of this price; `one` is what a single piece costs. */
  usable(userId: number, cents: number, one = cents): CouponRecord[] {
    return this.heldBy(userId)
      .map((copy) => ({ ...this.offer(copy.coupon_id), ...copy, id: copy.coupon_id }))
      .filter((coupon) => takenOff(coupon, cents, one) > 0)
  }

  /** What the chosen copies take off together, in cents. */
  takesOff(userId: number, userCouponIds: readonly number[], cents: number, one = cents) {
    const held = this.usable(userId, cents, one)
    const chosen = userCouponIds.map(
      (id) => held.find(({ user_coupon_id }) => user_coupon_id === id) ?? refuse('优惠券不可用'),
    )
    if (chosen.length > 1 && !chosen.every(goesWithOthers)) refuse('所选优惠券不能同时使用')
    return chosen.reduce((sum, coupon) => Math.min(cents, sum + takenOff(coupon, cents, one)), 0)
  }

  setUsed(userCouponIds: readonly number[], used: boolean) {
    for (const copy of this.owned) if (userCouponIds.includes(copy.user_coupon_id)) copy.is_use = used ? 1 : 0
  }

  private offer(couponId: number) {
    return this.offers.find(({ id }) => id === couponId) ?? refuse('优惠券不存在或已下架')
  }

  give(userId: number, couponId: number) {
    const offer = this.offer(couponId)
    if (this.countOf(userId, couponId) >= offer.each) refuse('您已领取过该优惠券')
    const start_time = Math.floor(this.mall.now() / 1000)
    const copy: OwnedCoupon = {
      user_coupon_id: this.mall.nextId(),
      coupon_id: couponId,
      userId,
      start_time,
      end_time: start_time + (offer.expire_day ?? 30) * daySeconds,
      is_use: 0,
    }
    this.owned.push(copy)
    return copy
  }
}

const goesWithOthers = ({ type, is_superposition_use }: CouponRecord) =>
  Number(type) === CouponType.exchange || Boolean(is_superposition_use)

/** What a coupon takes off goods of this price, in cents; nothing below its threshold. */
function takenOff({ type, sub_price, min_price, discount }: CouponRecord, cents: number, one: number) {
  if (cents < Number(min_price ?? 0) * 100) return 0
  if (Number(type) === CouponType.exchange) return one
  if (Number(type) === CouponType.discount) return Math.round(cents * (1 - Number(discount) / 10))
  return Math.min(cents, Math.round(Number(sub_price ?? 0) * 100))
}

export const coupons = slice((mall) => {
  const shop = new Coupons(mall)
  for (const id of [1, 2, 2, 3]) shop.give(demoPeople.shopper.user_id, id)
  return shop
})
