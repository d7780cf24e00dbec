import { CouponType } from '@/utils/api/records/coupon'

export const couponTypeNames = [
  { id: CouponType.discount, name: '折扣券' },
  { id: CouponType.reduction, name: '满减券' },
  { id: CouponType.deduction, name: '抵扣券' },
  { id: CouponType.exchange, name: '兑换券' },
]

/** Lists of coupons on offer, kind by kind. */
export const offerTabs = [
  { name: '全部' },
  ...couponTypeNames.map(({ id, name }) => ({ name, query: { type: id } })),
]
