import { addonCalls } from '@/utils/api/addons'
import { CouponFromType, type CouponRecord } from '@/utils/api/records/coupon'

/** Takes a coupon from a list. Whose it is, such lists hand it out at the stores' counter. */
export function postreceiveCoupon(
  { id }: Pick<CouponRecord, 'id'>,
  from_type: number = CouponFromType.store,
) {
  return addonCalls.Store.receiveCoupon(
    { coupon_id: id, receive_type: 5, from_type, type: 1 },
    { showLoading: true, showDone: '领取成功' },
  )
}
