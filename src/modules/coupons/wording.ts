import { CouponAppointType, CouponExpireType, CouponType } from '@/utils/api/records/coupon'
import type { CouponRecord } from '@/utils/api/records/coupon'
import type { CouponWording } from '@/utils/mall/coupons'
import { handleTime } from '@/utils/values/dates'

const { discount, deduction, exchange } = CouponType

const isOf = (coupon: CouponRecord, type: number) => Number(coupon.type) === type
/** Takes off the whole price of a goods. */
const isFull = (coupon: CouponRecord) => isOf(coupon, deduction) && coupon.exchange_voucher_type === 0
const amountOf = ({ sub_price }: CouponRecord) => String(Number(sub_price ?? 0))

const noWords = () => ''

function fixedPeriod(between: string) {
  return ({ start_time, end_time }: CouponRecord) =>
    // Each in a line of its own: dates break at their hyphens otherwise.
    end_time ? `${handleTime(start_time)}\n${between}${handleTime(end_time)}` : ''
}

/** "满100可用", where an amount has to be reached. */
function threshold(coupon: CouponRecord) {
  return isOf(coupon, deduction) || isOf(coupon, exchange) ? '' : `满${Number(coupon.min_price ?? 0)}可用`
}

function signedWorth(coupon: CouponRecord) {
  if (isOf(coupon, discount)) return { value: String(coupon.discount ?? ''), unit: '折' }
  if (isOf(coupon, exchange)) return { value: '兑换券' }
  return { sign: '￥', value: amountOf(coupon) }
}

/** A coupon that was given or taken just now. */
export const resultWording: CouponWording = { worth: signedWorth, condition: threshold, period: noWords }

/** One's own coupons. */
export const ownedWording: CouponWording = {
  worth: (coupon) => (isFull(coupon) ? { value: '全额抵扣' } : signedWorth(coupon)),
  condition: threshold,
  period: fixedPeriod('至 '),
}

/** Coupons on offer. */
export const offerWording: CouponWording = {
  worth: signedWorth,
  condition: threshold,
  period(coupon) {
    const { expire_type, expire_day, effect_days } = coupon
    if (expire_type === CouponExpireType.afterReceipt) return `领取后${expire_day}天过期`
    if (expire_type === CouponExpireType.period) return `有效期：${fixedPeriod('至 ')(coupon)}`
    if (expire_type === CouponExpireType.later) return `领取后${effect_days}天生效，生效后${expire_day}天过期`
    return ''
  },
}

function storeWorth(coupon: CouponRecord) {
  if (isOf(coupon, discount)) return { value: String(coupon.discount ?? ''), unit: '折' }
  if (isOf(coupon, exchange)) return { value: '兑换券' }
  return isFull(coupon) ? { value: '全额抵扣' } : { sign: '减', value: amountOf(coupon), unit: '元' }
}

function storeThreshold(coupon: CouponRecord) {
  const isReached = !isOf(coupon, exchange) && Number(coupon.min_price) > 0
  return isReached ? `满${Number(coupon.min_price)}元可用` : ''
}

/** Coupons that stores offer. */
export const storeOfferWording: CouponWording = {
  worth: (coupon) =>
    isOf(coupon, deduction) && !isFull(coupon) && !(Number(coupon.sub_price) > 0)
      ? { value: '' }
      : storeWorth(coupon),
  condition: storeThreshold,
  period: ({ expire_day }) => `领取之后${expire_day}天有效`,
}

/** One's own coupons of stores. */
export const ownedStoreWording: CouponWording = {
  worth: storeWorth,
  condition: storeThreshold,
  period: fixedPeriod('至'),
}

/** A store's coupon in a word, beside its name. */
export function couponChip(coupon: CouponRecord) {
  if (isOf(coupon, discount)) return `${coupon.discount}折券`
  const amount = Number(coupon.sub_price ?? 0)
  if (isOf(coupon, deduction)) return amount > 0 ? `抵扣${amount}元券` : '全额抵扣券'
  return `${amount}元券`
}

const scopes: Record<number, string> = {
  [CouponAppointType.categories]: '指定分类可用',
  [CouponAppointType.goods]: '指定商品可用',
  [CouponAppointType.stores]: '指定门店可用',
  [CouponAppointType.merchants]: '指定多商户可用',
  [CouponAppointType.storeGoods]: '指定门店商品可用',
}

/** On what a coupon counts. */
export const scopeWords = (appoint_type = 0) => scopes[appoint_type] ?? '全部商品可用'
