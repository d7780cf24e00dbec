import { dates, validity } from '@/modules/coupons/wording'
import { CouponFromType } from '@/utils/api/records/coupon'
import { defineCouponScope } from './defineCouponScope'

export default defineCouponScope({
  limit: 20,
  unpaged: true,
  leadsOn: () => true,
  // Stores take bookings, and the mall sells its own goods, without asking first.
  checkedAs: ({ store_id, goods_type }) => (store_id && goods_type !== 3 ? CouponFromType.store : undefined),
  // One that is still on offer may have no dates yet.
  period: (coupon) => dates(coupon) || validity(coupon),
})
