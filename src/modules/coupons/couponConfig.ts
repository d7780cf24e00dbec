import { addonCalls } from '@/utils/api/addons'
import { CouponFromType } from '@/utils/api/records/coupon'
import type { CouponRecord } from '@/utils/api/records/coupon'
import { confirmed } from '@/utils/server/failure'

/** Takes a coupon from a list. Whose it is, such lists hand it out at the stores' counter. */
export function postreceiveCoupon(
  { id }: Pick<CouponRecord, 'id'>,
  from_type: number = CouponFromType.store,
) {
  return confirmed(
    addonCalls.Store.receiveCoupon.reply(
      { coupon_id: id, receive_type: 5, from_type, type: 1 },
      { showLoading: true },
    ),
    '领取成功',
  )
}
