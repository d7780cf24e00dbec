import { formatAddress, type ShareContent } from '@/platform/pages'
import type { UserCouponRecord } from '@/utils/api/records/coupon'
import { static_img_url } from '@/utils/mall/mall'
import { recordOf } from '@/utils/server/failure'
import { giftsOf, type GivableCoupons } from './api'

type ShareLook = Pick<GivableCoupons, 'share_title' | 'share_image_type' | 'share_img'>

function lookOf(copies: readonly UserCouponRecord[], several: ShareLook) {
  const [first] = copies
  const only = first && copies.length === 1 ? first.coupon : undefined
  const title = only ? only.share_title || '送你一张优惠券' : several.share_title || '送你多张优惠券'
  const type = only ? only.share_img_type : several.share_image_type
  const picture = (only ?? several).share_img
  return { title, picture: type === 2 && picture ? picture : static_img_url('coupon/share.png') }
}

/** The link with which coupons are given to whoever opens it. */
export function useGiftLink(from_type: number) {
  /** What has been put up, by its copies: sharing them again sends the same link. */
  const putUp = new Map<string, Promise<number[]>>()

  function offer(copies: readonly UserCouponRecord[]) {
    const user_coupon_ids = copies.map(({ id }) => id)
    const key = String(user_coupon_ids)
    const logIds = putUp.get(key) ?? recordOf(giftsOf(from_type).putUp({ user_coupon_ids }))
    putUp.set(key, logIds)
    logIds.catch(() => putUp.delete(key))
    return logIds
  }

  /** Without any coupon it is the page itself that is shared. */
  return async (copies: readonly UserCouponRecord[], several: ShareLook): Promise<ShareContent> => {
    const look = lookOf(copies, several)
    if (!copies.length) return { ...look, route: '/plugins/pages/coupon/gift' }
    const shareIds = JSON.stringify(await offer(copies))
    const query = { shareIds, form_type: from_type }
    return { ...look, route: formatAddress({ route: '/plugins/pages/coupon/type2', query }) }
  }
}
