import { loadDialog } from '@/platform/dialogs'
import { openPage, pageInFront, redirectTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import {
  CouponAppointType,
  CouponFromType,
  CouponType,
  type UserCouponRecord,
} from '@/utils/api/records/coupon'
import { safeParseJSON } from '@/utils/values/data'
import { couponApi, rowsOf, type ScopeShopRow } from './api'
import { couponPage, goodsPage, ownedCouponQuery, type CouponPageQuery } from './links'
import { merchantHome, storeHome } from '@/utils/shops/shopHomes'

const { categories, goods, all, stores, merchants, storeGoods } = CouponAppointType

const categoryMenu = '/pages/menu/index'
const mallHome = '/pages/index/index'

/** Refuses where an owned copy doesn't count for a goods. */
export function checkGoods(
  { user_coupon_id = '', appoint_type, from_type }: CouponPageQuery,
  goods_id: number,
) {
  const isOfStore = Number(appoint_type) === storeGoods
  return couponApi.jumpCheck({
    goods_id,
    user_coupon_id,
    from_type: isOfStore ? CouponFromType.store : from_type,
  })
}

/** Leads to the one goods that an owned coupon is for; to the coupon's page where there are several. */
export async function toGoodsDetail(coupon: CouponPageQuery) {
  const { coupon_id, from_type, user_coupon_id = '' } = coupon
  const page = pageInFront()
  const { goods_page_list } = await couponApi.scope({ page: 1, limit: 10, from_type, coupon_id })
  const rows = rowsOf(goods_page_list)
  const [row] = rows
  if (!row) return toast('暂无兑换商品')
  if (rows.length > 1) return page.open(couponPage(coupon))
  const isBooked = row.goods_type === 3
  if (row.id && !isBooked) await checkGoods(coupon, row.id)
  page.open(goodsPage(row, user_coupon_id))
}

/** What a coupon counts for, as its shared link tells it: ids of categories, goods or stores. */
export interface LinkedCoupon extends CouponPageQuery {
  couponLink?: readonly (number | string)[] | null
}

/** "立即使用" of a coupon that came by itself. */
export function spendSharedCoupon(coupon: LinkedCoupon) {
  const { store_id, user_coupon_id } = coupon
  const couponLink = coupon.couponLink ?? []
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

/** Not for goods, but in the stores or with the merchants that it names. */
export function countsInShops(appoint_type: number | undefined) {
  return appoint_type === stores || appoint_type === merchants
}

async function chooseShop(shops: readonly ScopeShopRow[]) {
  return loadDialog<ScopeShopRow>(() => import('./CouponShops.vue'), { shops })
}

/** Offers the stores or merchants where a coupon counts; answers false when it names none. */
export async function openCouponShop({ coupon_id, from_type }: CouponPageQuery, { askFirst = false } = {}) {
  const page = pageInFront()
  const scope = await couponApi.scope({ page: 1, limit: 50, from_type, coupon_id })
  const stores = rowsOf(scope.store_page_list)
  const shops = stores.length ? stores : rowsOf(scope.mch_page_list)
  const [only] = shops
  if (!only) return false
  if (page.isLeaving()) return true
  const chosen = shops.length > 1 || askFirst ? await chooseShop(shops) : only
  if (chosen) page.open(stores.length ? storeHome(chosen.id) : merchantHome(chosen.id))
  return true
}

/** "使用" in the list of one's own coupons, to which one comes back. */
export async function spendOwnedCoupon(copy: UserCouponRecord) {
  const page = pageInFront()
  const query = ownedCouponQuery(copy)
  const { appoint_type: scope, type, cate_ids } = copy.coupon ?? {}
  if (Number(type) === CouponType.exchange || scope === goods || scope === storeGoods)
    return toGoodsDetail(query)
  if (countsInShops(scope) && (await openCouponShop(query))) return undefined
  if (Number(query.store_id) && copy.from_type === CouponFromType.store)
    return page.open(storeHome(Number(query.store_id)))
  const [category] = safeParseJSON<(number | string)[]>(cate_ids, [])
  return page.open(categoryMenu, category ? { classificationArray: category } : {})
}
