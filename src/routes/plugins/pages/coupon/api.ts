import { CouponFromType, type CouponShareLog, type UserCouponRecord } from '@/utils/api/records/coupon'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** How the mall lets coupons be given: through a link, or straight to a member. */
export const GiveType = { link: 1, member: 2 } as const

export interface GivableCoupons extends PageList<UserCouponRecord> {
  give_type: number
  /** Set: coupons that no longer count may be given, too. */
  is_effective_coupon_give?: number | boolean
  /** How a link to several of them looks; the picture counts with type 2 only. */
  share_title?: string
  share_image_type?: number
  share_img?: string
}

/** A coupon that didn't change hands, by the id that was sent for it. */
export interface FailedGift {
  id: number
  msg: string
}

export interface OfferedCoupons {
  list?: CouponShareLog[]
  /** Who gives them. */
  userInfo?: { id: number; nickname?: string; avatar_url?: string }
}

interface OfferedQuery {
  coupon_share_log_ids: number[]
}

export const { givable } = coreApi('coupon/v1/coupon', {
  numbers: ['use_time'],
  givable: get<PageQuery & { from_type: number }, GivableCoupons>('my-transfer-coupon-list', {
    beside: ['give_type', 'is_effective_coupon_give', 'share_title', 'share_image_type', 'share_img'],
  }),
})

/** Several coupons at once: given to a member, or put up for whoever opens their link, and taken there. */
function giftCounter(calls: string, list: string) {
  return coreApi('', {
    numbers: ['data'],
    // Both answer what failed, if anything did.
    give: post<{ user_coupon_ids: number[]; receive_user_id: number }, FailedGift[] | null>(
      `${calls}/new-give-coupon`,
      { showLoading: true },
    ),
    /** Answers the ids by which the link names them. */
    putUp: post<{ user_coupon_ids: number[] }, number[]>(`${calls}/new-wechat-transfer`, {
      once: false,
      showLoading: true,
    }),
    offered: post<OfferedQuery, OfferedCoupons>(`${list}/wechat-receive-list`, { showLoading: true }),
    take: post<OfferedQuery, FailedGift[] | null>(`${calls}/new-give-receive`, { showLoading: true }),
  })
}

export const mallGifts = giftCounter('coupon/v1/default', 'coupon/v1/coupon')
export const storeGifts = giftCounter('store/v1/coupon', 'store/v1/coupon')
export const giftsOf = (from_type: number) => (from_type === CouponFromType.store ? storeGifts : mallGifts)
