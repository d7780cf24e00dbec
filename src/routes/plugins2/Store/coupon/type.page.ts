import { storeCounter } from '@/modules/coupons/counters'
import { defineCouponLanding } from '@/modules/coupons/defineCouponLanding'
import { CouponFromType } from '@/utils/api/records/coupon'

export default defineCouponLanding({
  route: '/plugins2/Store/coupon/type',
  from_type: CouponFromType.store,
  counter: () => storeCounter,
  picture: 'addons/Store/coupon-1.png',
  offer: () => '送你一张优惠券',
  refusedButton: '逛一逛',
  tellsLapse: false,
})
