/*
 * Keeps the coupons on offer, the copies that people own and the links with which copies are given
 * on, and works out what copies take off a purchase. Every copy enters through `add` and is never
 * removed: use, gift and expiry are read from its fields. Prices go from `takesOff` through
 * `usable` to `takenOff`, which asks `countsFor` about each line. `putUp` only records a link;
 * `take` does the handing over later. Sums are in cents and times in seconds, while offers hold
 * their amounts as price text.
 */
import {
  CouponAppointType,
  CouponExpireType,
  CouponFromType,
  CouponGivingStatus,
  CouponType,
  CouponUsedStatus,
  type CouponRecord,
  type UserCouponRecord,
} from '@/utils/api/records/coupon'
import { refuse, slice, type Mall } from '../../engine'
import { readCents } from '../../engine/format'
import { catalogue } from '../goods/goods'
import { merchantOf } from '../shops/merchants'
import { demoPeople, people } from '../people/people'

export interface Offer extends CouponRecord {
  type: number
  from_type: number
  appoint_type: number
  /** What it counts for: ids of categories, goods, stores or merchants, as `appoint_type` says. */
  names: readonly number[]
  /** How many each person may take. */
  each: number
}

/**
 * A copy never changes its owner. Giving it on leaves it with the giver, marked by `successor`,
 * and makes a second copy for the receiver, so both keep it in their lists.
 */
interface OwnedCoupon {
  user_coupon_id: number
  coupon_id: number
  userId: number
  /** In seconds. */
  start_time: number
  end_time: number
  is_use: 0 | 1
  usedAt: number
  /** How often it had changed hands before. */
  hands: number
  /** Whom it came from. */
  giverId?: number
  /** The copy that somebody else has in its place. */
  successor?: OwnedCoupon
  givenAt: number
}

/** A copy that waits for whoever opens its link first. */
export interface CouponOffering {
  id: number
  copy: OwnedCoupon
}

export interface BoughtLine {
  goodsId: number
  count: number
  /** In cents, for one. */
  price: number
}

const daySeconds = 86_400

const afterDays = (expire_day: number) => ({ expire_type: CouponExpireType.afterReceipt, expire_day })
/**
 * A `give_time` of 0 sets no limit to how often a copy is given on. The offers spread these
 * defaults first, so that their own fields win.
 */
const fromMall = { from_type: CouponFromType.platform, is_giving: 1, give_time: 0, each: 1, names: [] }
const fromStore = { ...fromMall, from_type: CouponFromType.store, each: 3 }
const scope = CouponAppointType

function seedOffers(today: number): Offer[] {
  return [
    {
      ...fromMall,
      id: 1,
      name: '新人见面礼',
      type: CouponType.reduction,
      sub_price: '20.00',
      min_price: '199.00',
      appoint_type: scope.all,
      is_giving: 0,
      rule: '新会员专享，每人限领一张，不可转赠。',
      ...afterDays(7),
    },
    {
      ...fromMall,
      id: 2,
      name: '居家好物满减券',
      type: CouponType.reduction,
      sub_price: '50.00',
      min_price: '399.00',
      appoint_type: scope.all,
      is_superposition_use: 1,
      each: 2,
      rule: '一笔订单可叠加使用多张。',
      ...afterDays(15),
    },
    {
      ...fromMall,
      id: 3,
      name: '会员日折扣券',
      type: CouponType.discount,
      discount: 8.5,
      min_price: '100.00',
      appoint_type: scope.all,
      give_time: 1,
      rule: '每张券最多转赠一次。',
      ...afterDays(3),
    },
    {
      ...fromStore,
      id: 4,
      name: '门店无门槛抵扣券',
      type: CouponType.deduction,
      exchange_voucher_type: 1,
      sub_price: '10.00',
      appoint_type: scope.stores,
      names: [1, 2, 3],
      rule: '到店消费或在门店页面下单时使用，不找零、不兑现。',
      ...afterDays(30),
    },
    {
      ...fromMall,
      id: 5,
      name: '正山小种兑换券',
      type: CouponType.exchange,
      appoint_type: scope.goods,
      names: [3],
      each: 4,
      rule: '可兑换正山小种一份，运费自理。',
      ...afterDays(30),
    },
    {
      ...fromMall,
      id: 6,
      name: '茶饮满减券',
      type: CouponType.reduction,
      sub_price: '30.00',
      min_price: '168.00',
      appoint_type: scope.categories,
      names: [1],
      expire_type: CouponExpireType.period,
      start_time: today,
      end_time: today + 31 * daySeconds,
    },
    {
      ...fromMall,
      id: 7,
      name: '手作杯器全额抵扣券',
      type: CouponType.deduction,
      exchange_voucher_type: 0,
      sub_price: '68.00',
      appoint_type: scope.goods,
      names: [8, 9, 54],
      rule: '抵扣一件商品的全部金额。',
      expire_type: CouponExpireType.later,
      effect_days: 1,
      expire_day: 30,
    },
    {
      ...fromMall,
      id: 8,
      name: '联盟商家满减券',
      type: CouponType.reduction,
      sub_price: '25.00',
      min_price: '150.00',
      appoint_type: scope.merchants,
      names: [2, 3],
      ...afterDays(20),
    },
    {
      ...fromStore,
      id: 9,
      name: '门店茶礼折扣券',
      type: CouponType.discount,
      discount: 9,
      min_price: '50.00',
      appoint_type: scope.storeGoods,
      store_id: 1,
      names: [1, 2, 3, 805],
      ...afterDays(30),
    },
    {
      ...fromMall,
      id: 10,
      name: '全城通用满减券',
      type: CouponType.reduction,
      sub_price: '15.00',
      min_price: '120.00',
      appoint_type: scope.withMerchants,
      store_id: 2,
      names: [2],
      ...afterDays(10),
    },
    {
      ...fromStore,
      id: 11,
      name: '门店茶课兑换券',
      type: CouponType.exchange,
      appoint_type: scope.storeGoods,
      store_id: 1,
      names: [3, 805],
      rule: '可在门店兑换一人茶席体验课一节，或正山小种一份。',
      ...afterDays(30),
    },
  ]
}

/** The coupons that the mall and its stores give away, who owns which, and who gives them on. */
export class Coupons {
  private readonly offers: Offer[]
  private readonly owned: OwnedCoupon[] = []
  private readonly offerings: CouponOffering[] = []

  constructor(private readonly mall: Mall) {
    this.offers = seedOffers(Math.floor(mall.now() / 1000))
  }

  private get seconds() {
    return Math.floor(this.mall.now() / 1000)
  }

  /**
   * Copies received as gifts don't count against the limit, while used, expired and given-away
   * ones still do: using the one copy of offer 1, whose `each` is 1, doesn't free a place for
   * another.
   */
  private countOf(userId: number, couponId: number) {
    const isTaken = ({ userId: owner, coupon_id, giverId }: OwnedCoupon) =>
      owner === userId && coupon_id === couponId && !giverId
    return this.owned.filter(isTaken).length
  }

  /** What is on offer, with how many the person may still take. */
  offersTo(userId?: number): CouponRecord[] {
    return this.offers.map((offer) => {
      const remainder_count = offer.each - (userId ? this.countOf(userId, offer.id) : 0)
      return { ...couponRecord(offer), remainder_count, is_receive: remainder_count > 0 ? 0 : 1 }
    })
  }

  offer(couponId: number | string) {
    return this.offers.find(({ id }) => id === Number(couponId)) ?? refuse('优惠券不存在或已下架')
  }

  /** Whether a coupon counts for a goods, sold by this store or, with 0, by the mall itself. */
  countsFor({ appoint_type, names, store_id, from_type }: Offer, goodsId: number, storeId = 0) {
    // Comes before the scopes: a store's own coupon counts for nothing bought from the mall
    // itself, whatever its `appoint_type`. A mall coupon has no such bar at a store.
    if (from_type === CouponFromType.store && !storeId) return false
    if (appoint_type === scope.categories) {
      const shop = this.mall.of(catalogue)
      // `includes` compares by identity, so `search` and `find` have to give the same goods
      // objects; with copies, category coupons would count for nothing.
      return names.some((categoryId) => shop.search({ categoryId }).includes(shop.find(goodsId)))
    }
    if (appoint_type === scope.goods) return names.includes(goodsId)
    if (appoint_type === scope.storeGoods) return storeId === store_id && names.includes(goodsId)
    if (appoint_type === scope.stores) return names.includes(storeId)
    if (appoint_type !== scope.merchants) return true
    return names.includes(merchantOf(this.mall.of(catalogue).find(goodsId)).id)
  }

  // --- owned copies ---

  isGood({ is_use, end_time, successor }: OwnedCoupon) {
    // The end is exclusive: at the very second of `end_time` the copy has expired.
    return !is_use && !successor && end_time > this.seconds
  }

  /** What somebody holds and may still use. */
  heldBy(userId: number) {
    return this.owned.filter((copy) => copy.userId === userId && this.isGood(copy))
  }

  /** One's own copies, newest first, as the filter of the lists asks for them. */
  ownedBy(userId: number, used_status: number = CouponUsedStatus.all) {
    const isWanted = (copy: OwnedCoupon) => {
      if (used_status === CouponUsedStatus.used) return copy.is_use === 1
      if (used_status === CouponUsedStatus.given) return copy.successor !== undefined
      if (used_status === CouponUsedStatus.unused) return this.isGood(copy)
      // Apart from `all`, a status that gets this far means expired: neither used, nor given, nor
      // still good. A copy given away stays under given even after its term is over.
      return used_status === CouponUsedStatus.all || !(copy.is_use || copy.successor || this.isGood(copy))
    }
    return this.owned.filter((copy) => copy.userId === userId && isWanted(copy)).reverse()
  }

  copy(userCouponId: number | string) {
    const found = this.owned.find(({ user_coupon_id }) => user_coupon_id === Number(userCouponId))
    return found ?? refuse('优惠券不存在')
  }

  /** A copy as the lists of one's own coupons have it. */
  record(copy: OwnedCoupon): UserCouponRecord & { coupon: CouponRecord } {
    const offer = this.offer(copy.coupon_id)
    const { successor } = copy
    const receiver = successor && this.mall.of(people).byId(successor.userId)
    // `give_time` here tells how often this copy has changed hands, whereas in an offer it is the
    // most times a copy may. `coupon_status` looks at the term alone, so a used copy keeps 1 until
    // `end_time`.
    return {
      id: copy.user_coupon_id,
      coupon_id: copy.coupon_id,
      coupon: couponRecord(offer),
      from_type: offer.from_type,
      start_time: copy.start_time,
      end_time: copy.end_time,
      store_id: offer.store_id,
      is_use: copy.is_use,
      giving_status: successor ? CouponGivingStatus.taken : 0,
      coupon_status: copy.end_time > this.seconds ? 1 : 3,
      is_show_use_btn: 1,
      give_time: copy.hands,
      use_time: copy.usedAt,
      give_name: receiver?.nickname,
      give_mobile: receiver?.mobile,
    }
  }

  /** What of that counts for what is bought, from the mall itself or from a store. */
  usable(userId: number, lines: readonly BoughtLine[], storeId = 0): CouponRecord[] {
    // A copy that would take nothing off, say below its threshold, is left out. `id` in the result
    // is the offer's and `user_coupon_id` the copy's, and the copy's own term replaces the
    // offer's.
    return this.heldBy(userId)
      .filter(({ coupon_id }) => this.takenOff(this.offer(coupon_id), lines, storeId) > 0)
      .map(({ coupon_id, user_coupon_id, start_time, end_time }) => ({
        ...couponRecord(this.offer(coupon_id)),
        user_coupon_id,
        start_time,
        end_time,
      }))
  }

  /** What the chosen copies take off together, in cents. */
  takesOff(userId: number, userCouponIds: readonly number[], lines: readonly BoughtLine[], storeId = 0) {
    // Going through `usable` means that somebody else's copy, a used one or one that doesn't count
    // for these goods refuses the whole choice instead of being passed over.
    const held = this.usable(userId, lines, storeId)
    const chosen = userCouponIds.map(
      (id) => held.find(({ user_coupon_id }) => user_coupon_id === id) ?? refuse('优惠券不可用'),
    )
    if (chosen.length > 1 && !chosen.every(goesWithOthers)) refuse('所选优惠券不能同时使用')
    const all = centsOf(lines)
    // Each coupon is measured against the full lines, not against what the one before has left:
    // two copies of offer 2 on 399.00 both reach the threshold and take off 50.00 + 50.00 =
    // 100.00. `Math.min` keeps the sum from passing the whole price.
    return chosen.reduce(
      (sum, { id }) => Math.min(all, sum + this.takenOff(this.offer(id), lines, storeId)),
      0,
    )
  }

  /** What a coupon takes off the goods that it counts for, in cents; nothing below its threshold. */
  private takenOff(offer: Offer, lines: readonly BoughtLine[], storeId: number) {
    // Only goods that count go towards the threshold: with offer 6, 150.00 inside its category and
    // 50.00 outside stay below 168.00 and nothing is taken off.
    const counting = lines.filter(({ goodsId }) => this.countsFor(offer, goodsId, storeId))
    const cents = centsOf(counting)
    const { type, sub_price, min_price, discount, exchange_voucher_type } = offer
    if (cents < Number(min_price ?? 0) * 100) return 0
    // These pay for one piece of the first counting line, whatever its `count`, and `sub_price`
    // plays no part. A mere test for falsy would also catch the offers that have no
    // `exchange_voucher_type`.
    const takesOne = type === CouponType.exchange || exchange_voucher_type === 0
    if (takesOne) return counting[0]?.price ?? 0
    // `discount` is in tenths still to be paid: 8.5 on 20000 cents takes off 15 percent, so 3000.
    if (type === CouponType.discount) return Math.round(cents * (1 - Number(discount) / 10))
    return Math.min(cents, readCents(sub_price ?? 0))
  }

  setUsed(userCouponIds: readonly number[], used: boolean) {
    for (const copy of this.owned) {
      if (!userCouponIds.includes(copy.user_coupon_id)) continue
      copy.is_use = used ? 1 : 0
      copy.usedAt = used ? this.seconds : 0
    }
  }

  /** From the mall or a store to somebody who asks for it. */
  give(userId: number, couponId: number) {
    if (this.countOf(userId, couponId) >= this.offer(couponId).each) refuse('您已领取过该优惠券')
    return this.add(userId, couponId)
  }

  /**
   * Makes a copy without looking at `each`, which is up to `give`. `fields` come last and win over
   * what is worked out here, such as the fixed ids of the samples or the term of a gift.
   */
  add(userId: number, couponId: number, fields: Partial<OwnedCoupon> = {}) {
    // A fixed `end_time` of the offer goes first. Without one, `Number` gives NaN and the days
    // count from `start_time`, even one in the past: offer 2 from 40 days ago, with its 15 days,
    // ended 25 days ago.
    const { expire_day = 30, end_time } = this.offer(couponId)
    const start_time = fields.start_time ?? this.seconds
    const copy: OwnedCoupon = {
      user_coupon_id: this.mall.nextId(),
      coupon_id: couponId,
      userId,
      start_time,
      end_time: Number(end_time) || start_time + expire_day * daySeconds,
      is_use: 0,
      usedAt: 0,
      hands: 0,
      givenAt: 0,
      ...fields,
    }
    this.owned.push(copy)
    return copy
  }

  // --- from one person to the next ---

  private mayChangeHands({ coupon_id, hands }: OwnedCoupon) {
    // A limit of 0, or none at all, means any number of times. Offer 3 has 1: a copy with `hands`
    // 0 may go on, the receiver's with `hands` 1 may not.
    const { is_giving, give_time: most = 0 } = this.offer(coupon_id)
    return Boolean(is_giving) && (!most || hands < most)
  }

  /** What somebody may still give to others. */
  givableBy(userId: number) {
    return this.heldBy(userId).filter((copy) => this.mayChangeHands(copy))
  }

  /** One's own copy that may still be given to somebody. */
  private givable(userId: number, userCouponId: number | string) {
    const copy = this.copy(userCouponId)
    if (copy.userId !== userId) refuse('优惠券不存在')
    if (!this.isGood(copy)) refuse('该优惠券已失效')
    if (!this.mayChangeHands(copy)) refuse('该优惠券不可转赠')
    return copy
  }

  /** Puts a copy up for whoever opens its link first. */
  putUp(userId: number, userCouponId: number | string, id = this.mall.nextId()) {
    // The copy stays with its owner, who may still use it or give it away otherwise. That is why
    // `hand` runs `givable` anew when somebody takes it.
    const offering: CouponOffering = { id, copy: this.givable(userId, userCouponId) }
    this.offerings.push(offering)
    return offering
  }

  offering(logId: number | string) {
    return this.offerings.find(({ id }) => id === Number(logId)) ?? refuse('分享不存在')
  }

  /** Takes what somebody has put up. */
  take(userId: number, logId: number | string) {
    const { copy } = this.offering(logId)
    if (copy.userId === userId) refuse('不能领取自己分享的优惠券')
    // `givable` would refuse this too, as a copy with a successor isn't good, but with the message
    // for expired ones.
    if (copy.successor) refuse('该优惠券已被领取')
    return this.hand(copy.userId, copy.user_coupon_id, userId)
  }

  /** Gives a copy to another member, who has it at once. */
  hand(userId: number, userCouponId: number | string, receiverId: number) {
    const copy = this.givable(userId, userCouponId)
    // The term goes over unchanged, so a gift never outlasts the original. `giverId` keeps the new
    // copy out of the receiver's limit, and setting `successor` makes the old one no longer good.
    const { coupon_id, start_time, end_time, hands } = copy
    copy.givenAt = this.seconds
    copy.successor = this.add(receiverId, coupon_id, {
      start_time,
      end_time,
      hands: hands + 1,
      giverId: userId,
    })
    return copy.successor
  }

  /** What the page of a copy tells of its way from hand to hand. */
  standing(copy: OwnedCoupon) {
    // A copy given on is told with its successor; one that was received and kept counts as the
    // taken copy itself; one with neither has no taker.
    return this.handed(copy, copy.successor ?? (copy.giverId ? copy : undefined))
  }

  /** What the link tells with which a copy was put up. */
  offeringStanding({ copy }: CouponOffering) {
    return this.handed(copy, copy.successor)
  }

  private handed(copy: OwnedCoupon, taken: OwnedCoupon | undefined) {
    // `is_lapse` is about the offer to take the copy, `is_lapse_by_latest_user_coupon` about the
    // copy at the end of it: after a link is taken the first is 1, while the second stays 0 until
    // the taker's copy is used, given on or expires.
    return {
      // A link has done its work once somebody took what it gives.
      is_lapse: taken || !this.isGood(copy) ? 1 : 0,
      is_lapse_by_latest_user_coupon: this.isGood(taken ?? copy) ? 0 : 1,
      user_id: taken?.giverId ?? copy.userId,
      receive_user_id: taken?.userId ?? '',
      get_user_coupon_id: taken?.user_coupon_id,
    }
  }
}

const centsOf = (lines: readonly BoughtLine[]) =>
  lines.reduce((sum, { price, count }) => sum + price * count, 0)

/** A coupon as the replies write it. */
export function couponRecord(offer: Offer): CouponRecord {
  const { names, each: _, ...told } = offer
  const { appoint_type } = told
  return {
    ...told,
    goods_ids: appoint_type === scope.goods || appoint_type === scope.storeGoods ? names : [],
    cate_ids: appoint_type === scope.categories ? names : [],
  }
}

const goesWithOthers = ({ type, is_superposition_use }: CouponRecord) =>
  Number(type) === CouponType.exchange || Boolean(is_superposition_use)

/** Links to these copies stand in the samples. */
export const seededCopies = {
  exchange: 901,
  stores: 902,
  category: 903,
  storeGoods: 905,
  storeExchange: 906,
  promoters: 911,
  promotersTea: 912,
  promotersMugs: 913,
} as const
/**
 * `open`, `tea` and `mugs` still wait for a taker, while `taken` is claimed by the promoter during
 * the setup below.
 */
export const seededOfferings = { open: 921, taken: 922, tea: 923, mugs: 924 } as const

export const coupons = slice((mall) => {
  const shop = new Coupons(mall)
  const { shopper, promoter } = demoPeople
  const own = shopper.user_id
  const now = Math.floor(mall.now() / 1000)
  const lastMonth = { start_time: now - 40 * daySeconds }
  shop.add(own, 3, { ...lastMonth, end_time: now - 37 * daySeconds })
  shop.add(own, 4, { ...lastMonth, is_use: 1, usedAt: now - 30 * daySeconds })
  shop.add(own, 2, { ...lastMonth, is_use: 1, usedAt: now - 33 * daySeconds })
  const gift = shop.add(own, 9)
  // The link has to exist before the promoter can take it. Afterwards the shopper's copy shows as
  // given and the promoter holds a new one.
  shop.putUp(own, gift.user_coupon_id, seededOfferings.taken)
  shop.take(promoter.user_id, seededOfferings.taken)
  shop.add(own, 7, { user_coupon_id: 904 })
  shop.add(own, 9, { user_coupon_id: seededCopies.storeGoods })
  shop.add(own, 11, { user_coupon_id: seededCopies.storeExchange })
  shop.add(own, 6, { user_coupon_id: seededCopies.category })
  shop.add(own, 4, { user_coupon_id: seededCopies.stores })
  shop.add(own, 5, { user_coupon_id: seededCopies.exchange })
  // `give` would refuse here: with last month's copies counted, offer 3 is already at its `each`
  // of 1, and the second copy of offer 2 would go past 2.
  for (const id of [1, 2, 2, 3]) shop.add(own, id)
  shop.add(promoter.user_id, 2, { user_coupon_id: seededCopies.promoters })
  shop.putUp(promoter.user_id, seededCopies.promoters, seededOfferings.open)
  shop.add(promoter.user_id, 5, { user_coupon_id: seededCopies.promotersTea })
  shop.putUp(promoter.user_id, seededCopies.promotersTea, seededOfferings.tea)
  shop.add(promoter.user_id, 7, { user_coupon_id: seededCopies.promotersMugs })
  shop.putUp(promoter.user_id, seededCopies.promotersMugs, seededOfferings.mugs)
  return shop
})
