import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { CouponExpireType, CouponFromType, CouponType, type CouponRecord } from '@/utils/api/records/coupon'
import { handleTime } from '@/utils/values/dates'
import { accepted, orSay } from '@/utils/server/failure'

interface ReceiveOptions {
  /** Of a coupon that doesn't say. */
  from_type?: number
  /** Taken through the stores' back end instead of the mall's. */
  byStore?: boolean
}

/** Takes a coupon for the person who is logged in and answers the copy that they own now. */
export function receiveCoupon(
  coupon: Pick<CouponRecord, 'id' | 'from_type'>,
  receive_type: number,
  { from_type = CouponFromType.platform, byStore = false }: ReceiveOptions = {},
) {
  const receive = byStore ? addonCalls.Store.receiveCoupon : mallApi.coupon.receive
  const call = receive.reply(
    { coupon_id: coupon.id, receive_type, from_type: coupon.from_type ?? from_type, type: 1 },
    { showLoading: true },
  )
  return accepted(orSay(call, '领取失败，请稍后重试'))
}

/** A coupon that the home of a store gives away. */
export interface HomeCoupon extends Pick<CouponRecord, 'id'> {
  /** 0 or an empty text: one of the mall's own. */
  store_id?: number | string
  mch_id?: number | string
}

/** Takes one, through whoever gives it. */
export function receiveHomeCoupon({ id, store_id, mch_id }: HomeCoupon) {
  const byStore = !['', '0'].includes(String(store_id))
  return receiveCoupon({ id, from_type: CouponFromType.store }, mch_id ? 17 : 7, { byStore })
}

/** How a coupon's card writes it; each of the mall's lists has words of its own. */
export interface CouponWording {
  /** A large value between a small sign and a small unit: ￥ 20, 8.5 折. */
  worth(coupon: CouponRecord): { sign?: string; value: string; unit?: string }
  /** From what amount on it counts. */
  condition(coupon: CouponRecord): string
  period(coupon: CouponRecord): string
}

function couponWorth({ type, discount, sub_price, exchange_voucher_type }: CouponRecord) {
  if (Number(type) === CouponType.discount) return { value: String(Number(discount ?? 10)), unit: '折' }
  if (Number(type) === CouponType.exchange) return { value: '兑换', unit: '' }
  if (Number(type) === CouponType.deduction && exchange_voucher_type === 0) return { value: '全额', unit: '' }
  // Malls may have newer types than this release.
  const isKnown = Object.values<number>(CouponType).includes(Number(type))
  if (!isKnown && !Number(sub_price)) return { value: '' }
  return { value: String(Number(sub_price ?? 0)), unit: '元' }
}

function couponCondition({ type, min_price }: CouponRecord) {
  if (Number(type) === CouponType.exchange) return '兑换指定商品'
  if (Number(type) === CouponType.deduction) return '无门槛'
  // Some lists don't tell.
  if (min_price === undefined) return ''
  return Number(min_price) > 0 ? `满${Number(min_price)}元可用` : '无门槛'
}

function couponPeriod({ expire_type, expire_day, effect_days, start_time, end_time, end_at }: CouponRecord) {
  const end = handleTime(end_time, 'YYYY.MM.DD') || end_at
  const start = handleTime(start_time, 'YYYY.MM.DD')
  if (end) return start ? `${start} - ${end}` : `有效期至 ${end}`
  if (expire_day === undefined) return ''
  if (expire_type === CouponExpireType.later) return `领取后${effect_days}天生效，生效后${expire_day}天过期`
  return expire_day ? `领取后${expire_day}天内有效` : '长期有效'
}

export const plainWording: CouponWording = {
  worth: couponWorth,
  condition: couponCondition,
  period: couponPeriod,
}
