import type { GiftRecord } from '@/routes/plugins4/StoreWriteCoupons/api'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { demoPeople, people, type Person } from '../people/people'
import { staffedStore } from '../shops/stores'
import type { Order } from './orders'

export interface WriteCoupon {
  id: number
  userId: number
  num: number
  used: number
  startsAt: number
  gifts: GiftRecord[]
  /** What its giver reads of it. */
  gift?: GiftRecord
}

export const couponName = '肩颈舒缓护理10次卡'
export const couponCode = ({ id }: WriteCoupon) => 8_800_000 + id

const useText = (at: number) => `${timeText(at)} 到店使用1次`

export function gift(person: Person, num: number, at: number, uses: readonly number[] = []): GiftRecord {
  const { nickname, avatar_url, user_id } = person
  return {
    nickname,
    avatar_url,
    user_id,
    num,
    used_num: uses.length,
    created_at: timeText(at),
    log: uses.map(useText),
  }
}

export const writeCoupons = slice((mall) => {
  const now = mall.now()
  const friend = mall.of(people).byId(demoPeople.promoter.user_id)
  const own: WriteCoupon = {
    id: 1,
    userId: demoPeople.shopper.user_id,
    num: 10,
    used: 4,
    startsAt: now - 20 * dayMs,
    gifts: friend ? [gift(friend, 2, now - 12 * dayMs, [now - 8 * dayMs])] : [],
  }
  return [own]
})

export const couponOf = (code: string, mall: Mall) =>
  mall.of(writeCoupons).find((coupon) => String(couponCode(coupon)) === code)

/** One use of a coupon, as the counter hands out an order; it stands in no list of orders. */
export function couponUse(coupon: WriteCoupon, mall: Mall): Order {
  if (coupon.used >= coupon.num) refuse('该核销券已用完')
  const code = String(couponCode(coupon))
  const line = {
    goodsId: 805,
    attrId: 0,
    count: 1,
    mchId: 0,
    name: couponName,
    picture: '/static/ground/tea.svg',
    attr: '',
    price: 0,
  }
  return {
    id: mall.nextId(),
    no: `HX${code}`,
    code,
    userId: coupon.userId,
    price: { lines: [line], goods: 0, shipping: 0, couponOff: 0, scoreUsed: 0, scoreOff: 0, total: 0 },
    isPickup: true,
    remark: '',
    marketingType: '',
    marketingId: 0,
    storeId: staffedStore,
    mchId: 0,
    userCouponIds: [],
    createdAt: coupon.startsAt,
    paidAt: coupon.startsAt,
    receivedAt: 0,
    cancelledAt: 0,
  }
}

export function takeUse(coupon: WriteCoupon, at: number) {
  coupon.used += 1
  if (!coupon.gift) return
  coupon.gift.used_num = Number(coupon.gift.used_num) + 1
  coupon.gift.log.unshift(useText(at))
}
