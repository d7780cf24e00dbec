import {
  CouponAppointType,
  CouponExpireType,
  CouponType,
  type CouponDetail,
  type CouponRecord,
} from '@/utils/api/records/coupon'
import type { StoreOffer } from '@/utils/api/records/store'
import type { CouponWording } from '@/utils/mall/coupons'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'

const { discount, deduction, exchange } = CouponType

const isOf = (coupon: Pick<CouponRecord, 'type'>, type: number) => Number(coupon.type) === type
/** Takes off the whole price of a goods. */
const isFull = (coupon: CouponRecord) => isOf(coupon, deduction) && coupon.exchange_voucher_type === 0
const amountOf = ({ sub_price }: CouponRecord) => String(Number(sub_price ?? 0))

const noWords = () => ''

function fixedPeriod(between: string) {
  return ({ start_time, end_time }: Pick<CouponRecord, 'start_time' | 'end_time'>) =>
    // Each in a line of its own: dates break at their hyphens otherwise.
    end_time ? `${handleTime(start_time)}\n${between}${handleTime(end_time)}` : ''
}

/** From its first moment to its last. */
export const dates = fixedPeriod('至 ')

/** "满100可用", where an amount has to be reached. */
function threshold(coupon: CouponRecord) {
  return isOf(coupon, deduction) || isOf(coupon, exchange) ? '' : `满${Number(coupon.min_price ?? 0)}可用`
}

function signedWorth(coupon: CouponRecord) {
  if (isOf(coupon, discount)) return { value: String(coupon.discount ?? ''), unit: '折' }
  if (isOf(coupon, exchange)) return { value: '兑换券' }
  const isMoney = isOf(coupon, CouponType.reduction) || isOf(coupon, deduction)
  return isMoney || Number(coupon.sub_price) > 0 ? { sign: '￥', value: amountOf(coupon) } : { value: '' }
}

/** A coupon that was given or taken just now. */
export const resultWording: CouponWording = { worth: signedWorth, condition: threshold, period: noWords }

/** One's own coupons. */
export const ownedWording: CouponWording = {
  worth: (coupon) => (isFull(coupon) ? { value: '全额抵扣' } : signedWorth(coupon)),
  condition: threshold,
  period: dates,
}

/** Coupons on offer. */
export const offerWording: CouponWording = {
  worth: signedWorth,
  condition: threshold,
  period(coupon) {
    const { expire_type, expire_day, effect_days } = coupon
    if (expire_type === CouponExpireType.period) return dates(coupon) && `有效期：\n${dates(coupon)}`
    if (expire_day === undefined) return ''
    if (expire_type === CouponExpireType.afterReceipt) return `领取后${expire_day}天过期`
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
  period: ({ expire_day }) => (expire_day === undefined ? '' : `领取之后${expire_day}天有效`),
}

/** Coupons that the home of one store gives away. */
export const homeOfferWording: CouponWording = {
  ...storeOfferWording,
  condition: (coupon) => (isOf(coupon, deduction) ? '' : storeThreshold(coupon)),
  period: offerWording.period,
}

/** One's own coupons of stores. */
export const ownedStoreWording: CouponWording = {
  worth: storeWorth,
  condition: storeThreshold,
  period: fixedPeriod('至'),
}

/** A store's coupon in a word, beside its name. */
export function couponChip(coupon: StoreOffer) {
  if (isOf(coupon, discount)) return told`${coupon.discount}折券` ?? '折扣券'
  if (isOf(coupon, exchange)) return '兑换券'
  const amount = Number(coupon.sub_price ?? 0)
  if (isOf(coupon, deduction)) return amount > 0 ? `抵扣${amount}元券` : '全额抵扣券'
  return coupon.sub_price === undefined ? '优惠券' : `${amount}元券`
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

/** "领取后7天内有效", or the fixed days; the coupon's own page. */
export function validity({ expire_type, expire_day, begin_at, end_at }: CouponDetail) {
  const isFixed = expire_type !== CouponExpireType.afterReceipt && expire_type !== CouponExpireType.later
  return isFixed
    ? dates({ start_time: begin_at, end_time: end_at })
    : (told`领取后${expire_day}天内有效` ?? '')
}

const marks: Record<number, string> = {
  [discount]: '折扣券',
  [CouponType.reduction]: '满减券',
  [exchange]: '兑换券',
}

/** What stands at a coupon's head on its own page. */
export function detailMark(coupon: CouponDetail) {
  const { type, exchange_voucher_type, sub_price, min_price } = coupon
  if (type === deduction) return exchange_voucher_type === 1 ? `${Number(sub_price ?? 0)}元券` : '全额抵扣'
  return marks[Number(type)] ?? String(min_price ?? '')
}
