import { openPage, redirectTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { CouponAppointType, CouponFromType } from '@/utils/api/records/coupon'
import { couponApi } from './api'
import { couponPage, goodsPage, storeHome } from './links'
import type { CouponPageQuery } from './links'

const { categories, goods, all, stores, merchants, storeGoods } = CouponAppointType

const categoryMenu = '/pages/menu/index'
const mallHome = '/pages/index/index'

/** Leads to the one goods that an owned coupon is for; to the coupon's page where there are several. */
export async function toGoodsDetail(coupon: CouponPageQuery) {
  const { coupon_id, from_type, user_coupon_id = '', appoint_type } = coupon
  const { goods_page_list } = await couponApi.scope({ page: 1, limit: 10, from_type, coupon_id })
  const rows = 'list' in goods_page_list ? goods_page_list.list : []
  const [row] = rows
  if (!row) return toast('暂无兑换商品')
  if (rows.length > 1) return openPage(couponPage(coupon))
  const isBooked = row.goods_type === 3
  if (row.id && !isBooked) {
    await couponApi.jumpCheck({
      goods_id: row.id,
      user_coupon_id,
      from_type: Number(appoint_type) === storeGoods ? CouponFromType.store : from_type,
    })
  }
  openPage(goodsPage(row, user_coupon_id))
}

/** What a coupon counts for, as its shared link tells it: ids of categories, goods or stores. */
export interface LinkedCoupon extends CouponPageQuery {
  couponLink?: readonly (number | string)[]
}

/** "立即使用" of a coupon that came by itself. */
export function spendSharedCoupon(coupon: LinkedCoupon) {
  const { couponLink = [], store_id, user_coupon_id } = coupon
  const [first] = couponLink
  const store = store_id || first
  switch (Number(coupon.appoint_type)) {
    case categories:
      return redirectTo(categoryMenu, first ? { classificationArray: first } : {})
    case goods:
      if (couponLink.length !== 1) return openPage(couponPage(coupon))
      return openPage(goodsPage({ id: Number(first) }, user_coupon_id))
    case stores:
      return redirectTo(store ? storeHome(store) : mallHome)
    case merchants:
      return redirectTo(mallHome)
    case storeGoods:
      return toGoodsDetail(coupon)
    default:
      return redirectTo(categoryMenu)
  }
}

/** "立即使用" of the first of several coupons that came together. */
export function spendGivenCoupon(coupon: CouponPageQuery) {
  const { store_id } = coupon
  switch (Number(coupon.appoint_type)) {
    case goods:
    case storeGoods:
      return toGoodsDetail(coupon)
    case all:
      return redirectTo(store_id ? storeHome(store_id) : categoryMenu)
    case stores:
    case merchants:
      return redirectTo(store_id ? storeHome(store_id) : mallHome)
    default:
      return redirectTo(categoryMenu)
  }
}
