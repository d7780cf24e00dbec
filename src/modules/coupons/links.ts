import { formatAddress } from '@/platform/pages'
import type { CouponRecord, UserCouponRecord } from '@/utils/api/records/coupon'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { storeHome } from '@/utils/shops/shopHomes'
import type { ScopeGoodsRow } from './api'

/** What a coupon's own page is opened with. */
export interface CouponPageQuery {
  coupon_id: number | string
  from_type: number | string
  store_id?: number | string
  /** The owned copy; without one the page only shows where the coupon counts. */
  user_coupon_id?: number | string
  appoint_type?: number | string
}

/** What the pages of an owned copy are opened with. */
export function ownedCouponQuery({ id, coupon_id, coupon, from_type = 1, store_id }: UserCouponRecord) {
  return {
    from_type,
    coupon_id,
    store_id: store_id || coupon?.store_id || '',
    user_coupon_id: id,
    appoint_type: coupon?.appoint_type,
  }
}

/** The same for a coupon on offer, of which nobody owns a copy yet; `from` stands for one that doesn't say whose it is. */
export function offerQuery({ id, from_type, store_id = '', appoint_type }: CouponRecord, from: number) {
  return { from_type: from_type ?? from, coupon_id: id, store_id, appoint_type }
}

function detailPage(route: string) {
  return ({ coupon_id, from_type, store_id = '', user_coupon_id, appoint_type }: CouponPageQuery) =>
    formatAddress({ route, query: { from_type, coupon_id, store_id, user_coupon_id, appoint_type } })
}

/** The coupon with everything that it counts for. Here `coupon_id` is the coupon itself. */
export const couponPage = detailPage('/plugins4/newCoupon/couponDetails')
export const storeCouponPage = detailPage('/plugins4/newCoupon/storeCouponDetails')

/** The page of a goods that a coupon counts for. Here `coupon_id` is the copy that somebody owns. */
export function goodsPage(
  { id, store_id, goods_type }: Pick<ScopeGoodsRow, 'id' | 'store_id' | 'goods_type'>,
  ownedId?: number | string,
) {
  const goods = { goods_id: id, coupon_id: ownedId }
  if (goods_type === 3) {
    const query = store_id ? { pageType: 1, store_id, ...goods } : goods
    return formatAddress({ route: '/plugins2/reserveService/goodsDetail', query })
  }
  if (!store_id) {
    return mallGoodsPage(id, { coupon_id: ownedId })
  }
  if (!id) return storeHome(store_id)
  return formatAddress({ route: '/plugins2/Store/store/storeDetail', query: { store_id, ...goods } })
}
