import { validity } from '@/modules/coupons/wording'
import { CouponAppointType, CouponFromType } from '@/utils/api/records/coupon'
import { defineCouponScope } from './defineCouponScope'

export default defineCouponScope({
  limit: 10,
  leadsOn: ({ user_coupon_id, is_disabled }) => Boolean(user_coupon_id) && is_disabled !== '1',
  checkedAs: (_, { appoint_type, from_type }) =>
    appoint_type === CouponAppointType.storeGoods ? CouponFromType.store : from_type,
  period: validity,
  showsRule: true,
  wordsForAll: '全部商品可用',
})
