import { formatAddress, type ShareContent } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'

interface SharedLink {
  /** The page that it opens. */
  route: string
  coupon_id: number | string
  /** The owned copy that is given away, and the log of its being put up; without them everybody takes one of their own. */
  userCouponId?: number | string
  couponShareLogId?: number | string
  appoint_type?: number | string
}

/** What somebody sends who shares one coupon. */
export function couponShare({ route, couponShareLogId = 0, ...query }: SharedLink): ShareContent {
  return {
    title: '送你一张优惠券',
    picture: static_img_url('coupon/share.png'),
    route: formatAddress({ route, query: { ...query, couponShareLogId } }),
  }
}
