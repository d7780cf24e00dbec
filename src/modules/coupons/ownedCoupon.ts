import {
  CouponAppointType,
  CouponFromType,
  CouponGivingStatus,
  CouponUsedStatus,
  type CouponRecord,
  type UserCouponRecord,
} from '@/utils/api/records/coupon'
import { scopeWords } from './wording'

const { all, withMerchants, withStores } = CouponAppointType

const isLapsed = (status: number | undefined) => status === 3 || status === 4

type Ending = '已使用' | '已转赠' | '已过期'

const endings: [filter: number, name: Ending, is: (copy: UserCouponRecord) => boolean][] = [
  [CouponUsedStatus.used, '已使用', ({ is_use }) => is_use === 1],
  [CouponUsedStatus.given, '已转赠', ({ giving_status }) => giving_status === CouponGivingStatus.taken],
  [
    CouponUsedStatus.expired,
    '已过期',
    ({ coupon_status, end_time }) => isLapsed(coupon_status) || Number(end_time) < Date.now() / 1000,
  ],
]

/** What became of a copy, in a list that is narrowed to `filter`; nothing while it is, or should be, good. */
export function endingOf(copy: UserCouponRecord, filter: number = CouponUsedStatus.all) {
  return endings.find(([code, , is]) => filter === code || (filter === CouponUsedStatus.all && is(copy)))?.[1]
}

/** Neither used nor given away nor past its time. */
export const isGood = (copy: UserCouponRecord) => endingOf(copy) === undefined

/** The mall's coupons may change hands only so often. */
export function mayGive({ coupon, from_type, give_time = 0 }: UserCouponRecord) {
  const { is_giving, give_time: most = 0 } = coupon ?? {}
  return Boolean(is_giving) && (from_type !== CouponFromType.platform || !most || give_time < most)
}

/** The copy's own period in place of the coupon's; type 0 when that is gone. */
export const asCoupon = ({ coupon_id, coupon, start_time, end_time }: UserCouponRecord): CouponRecord => ({
  id: coupon_id,
  name: '',
  type: 0,
  ...coupon,
  start_time,
  end_time,
})

const isNamed = (ids: unknown) => (Array.isArray(ids) ? ids.length > 0 : Boolean(ids) && ids !== '[]')

/** On what it counts, in a few words. */
export function scopeOf({ coupon, from_type, mch_id, store_id }: UserCouponRecord) {
  const { appoint_type, goods_ids, cate_ids, store_id: shop } = coupon ?? {}
  if (from_type === CouponFromType.platform && appoint_type === all) return '全部商品可用'
  if (isNamed(goods_ids) || isNamed(cate_ids)) return '部分商品可用'
  if (!Number(mch_id) && !Number(store_id)) return scopeWords(appoint_type)
  const isShared = appoint_type === withMerchants || appoint_type === withStores
  return isShared && Number(shop) ? '平台+指定商家' : '指定商家'
}
