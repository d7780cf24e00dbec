import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { CouponAppointType } from '@/utils/api/records/coupon'

const { couponInfo, couponGive, receive } = mallApi.coupon

/** Where single coupons are shown, handed out and put up for others: at the mall's counter or at that of its stores. */
export const mallCounter = { info: couponInfo, give: couponGive, receive }
export const storeCounter = {
  info: addonCalls.Store.couponInfo,
  give: addonCalls.Store.couponGive,
  receive: addonCalls.Store.receiveCoupon,
}

/** Coupons for stores and for their goods are the stores'. */
export function counterOf(appoint_type: number | undefined) {
  const isOfStores =
    appoint_type === CouponAppointType.stores || appoint_type === CouponAppointType.storeGoods
  return isOfStores ? storeCounter : mallCounter
}
