import { counterOf } from '@/modules/coupons/counters'
import { defineCouponLanding } from '@/modules/coupons/defineCouponLanding'
import { CouponFromType } from '@/utils/api/records/coupon'

export default defineCouponLanding({
  route: '/plugins/pages/coupon/type',
  from_type: CouponFromType.platform,
  counter: counterOf,
  picture: 'coupon/coupon-1.png',
  offer: (content) => `送你一张优惠券${content && `(${content})`}`,
  refusedButton: '立即使用',
  tellsLapse: true,
})
