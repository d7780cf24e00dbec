/*
 * Answers the calls for listing, inspecting, sharing and receiving coupons. The mall's and the
 * stores' calls mostly share handlers made in loops, and all of them read one coupon book per
 * visit, which holds offers, the copies members own and the offerings made of those copies. Lists
 * filter that book by where a coupon comes from, while details, scope and the check before use
 * start from a single offer or copy. Sharing returns the id of an offering, which the info and
 * receive calls then take to find the copy behind it.
 */
import { couponApi, storeCouponApi, type CouponScopeLists, type ScopePage } from '@/modules/coupons/api'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import {
  CouponAppointType,
  CouponFromType,
  CouponType,
  type CouponRecord,
  type SharedCoupon,
} from '@/utils/api/records/coupon'
import type { PageQuery } from '@/utils/api/records/page'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse, type Visit } from '../engine'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { couponRecord, coupons, seededCopies, seededOfferings, type Offer } from '../stock/money/coupons'
import { catalogue } from '../stock/goods/goods'
import { goodsRow } from '../stock/goods/goodsReplies'
import { serviceCategory } from '../stock/goods/services'
import { people } from '../stock/people/people'
import { merchantRow, merchants } from '../stock/shops/merchants'
import { stores } from '../stock/shops/stores'

sample('/plugins/pages/coupon/index')
sample('/plugins4/newCoupon/index', {}, { title: '领券中心' })
sample('/plugins4/newCoupon/storeCoupon', {}, { title: '门店领券' })
sample('/plugins4/newCoupon/couponDetails', {
  coupon_id: 7,
  from_type: 1,
  user_coupon_id: 904,
  appoint_type: 2,
})
sample('/plugins4/newCoupon/couponDetails', { coupon_id: 10, from_type: 1, store_id: 2, appoint_type: 7 })
sample('/plugins4/newCoupon/couponDetails', {
  coupon_id: 11,
  from_type: 2,
  store_id: 1,
  appoint_type: 6,
  user_coupon_id: seededCopies.storeExchange,
})
sample('/plugins4/newCoupon/storeCouponDetails', {
  coupon_id: 9,
  from_type: 2,
  store_id: 1,
  user_coupon_id: seededCopies.storeGoods,
})
sample(
  '/plugins/pages/coupon/goodsList',
  { coupon_id: 6, from_type: 1, user_coupon_id: seededCopies.category },
  { title: '优惠券商品' },
)
sample(
  '/plugins/pages/coupon/type',
  { coupon_id: 2, coupon_share_log_id: seededOfferings.open, appoint_type: 3 },
  { openedBy: "a coupon's link or code" },
)
sample('/plugins2/Store/coupon/couponList', {}, { title: '我的门店优惠券' })
sample('/plugins2/Store/coupon/couponVideo', { coupon_id: 4 }, { title: '看视频领券' })
sample('/plugins2/Store/coupon/type', { coupon_id: 4, appoint_type: 4 })

// --- lists ---

for (const [api, from] of [
  [couponApi, CouponFromType.platform],
  [storeCouponApi, CouponFromType.store],
] as const) {
  answer(api.owned, ({ used_status, types = '', ...page }, visit) => {
    const book = visit.of(coupons)
    // Types come as a comma-separated text: '1,3' gives two wanted types. An empty text gives none
    // after the filter, and then coupons of every type pass.
    const wanted = types.split(',').filter(Boolean)
    const found = book
      .ownedBy(visit.user.user_id, used_status)
      .map((copy) => ({ copy, ...book.record(copy) }))
      .filter(({ from_type, coupon: { type } }) => {
        // Types are compared as text, because the wanted ones were cut from a string.
        return from_type === from && (!wanted.length || wanted.includes(String(type)))
      })
      .map(({ copy, ...record }) => ({
        ...record,
        // The stores' list tells when it was, the mall's how often.
        give_time: from === CouponFromType.store ? copy.givenAt : record.give_time,
        // Some are shown at a store's counter instead.
        is_show_use_btn: record.coupon.appoint_type === CouponAppointType.stores ? 0 : 1,
      }))
    return { ...paged(found, page), is_coupon_center: 1 }
  })
  answer(api.offers, ({ type, ...page }, visit) => {
    // The guest may be absent, so offers are listed for visitors without a member too.
    const found = visit
      .of(coupons)
      .offersTo(visit.guest?.user_id)
      .filter((coupon) => coupon.from_type === from && (!type || coupon.type === Number(type)))
    return paged(found, page)
  })
}

answer(storeCouponApi.video, ({ coupon_id }, visit) => {
  const offer = visit.of(coupons).offer(coupon_id)
  // The record from the visitor's own list is preferred; the plain record stands in when the offer
  // isn't in that list.
  const offered = visit
    .of(coupons)
    .offersTo(visit.guest?.user_id)
    .find(({ id }) => id === offer.id)
  // Either the store that issues the coupon or one that the coupon names; the first match in the
  // order of the stores wins.
  const store = visit.of(stores).find(({ id }) => id === offer.store_id || offer.names.includes(id))
  return {
    title: `${store?.name ?? '门店'}邀你来坐坐`,
    video_url: '/static/video/teahouse.mp4',
    coupon: offered ?? couponRecord(offer),
  }
})

// --- what a coupon counts for ---

answer(couponApi.detail, ({ coupon_id, user_coupon_id }, visit) => {
  const book = visit.of(coupons)
  const offer = couponRecord(book.offer(coupon_id))
  // The offer's id is taken out so that it doesn't travel in the reply as the coupon's id.
  const { id: _, ...coupon } = offer
  const copy = user_coupon_id ? book.copy(user_coupon_id) : undefined
  // A copy has its own period, which takes precedence over that of the offer.
  const { start_time, end_time } = copy ?? coupon
  // The standing of a copy is spread last, so its fields win over those above it.
  return {
    ...coupon,
    content: worthText(offer),
    start_time,
    end_time,
    begin_at: start_time,
    end_at: end_time,
    mch_id: coupon.appoint_type === CouponAppointType.merchants ? book.offer(coupon_id).names[0] : 0,
    ...(copy && book.standing(copy)),
  }
})

/**
 * Rows follow the order of the stores, not of the names, and ids without a store drop out.
 */
function shopRows(names: readonly number[], visit: Visit) {
  return visit
    .of(stores)
    .filter(({ id }) => names.includes(id))
    .map(({ id, name, praise, sold }) => ({
      id,
      store_name: name,
      logo_img: `/static/store/${id}.svg`,
      praise,
      sales_volume: sold,
    }))
}

const merchantRows = (names: readonly number[]) =>
  merchants.filter(({ id }) => names.includes(id)).map(merchantRow)

function scopePage<Row>(rows: readonly Row[], query: PageQuery): ScopePage<Row> {
  // A missing or zero limit is reported as a page size of 10.
  return { ...paged(rows, query), page_size: query.limit || 10 }
}

/** Only what a coupon names is listed: one for everything lists nothing. */
function scopeOf(offer: Offer, query: QueryOf<typeof couponApi.scope>, visit: Visit): CouponScopeLists {
  const { appoint_type, names, store_id } = offer
  // All lists start empty, and each case below replaces the one that fits its coupon.
  const lists: CouponScopeLists = {
    coupon: { store_id: store_id ?? '' },
    goods_page_list: [],
    mch_page_list: [],
    store_page_list: [],
  }
  // Kept as a function so that the catalogue is searched only for coupons that are limited by
  // goods or categories.
  const goodsPage = () => {
    const { keyword, sort_type: sort, sort_price } = query
    const shop = visit.of(catalogue)
    // Comparing as text treats false and 'false' alike. When nothing is sent, the cheapest come
    // first.
    const goodsFound = shop.search({ keyword, sort, cheapestFirst: String(sort_price) !== 'false' })
    // Services are searched by their category and put behind the other goods, so the chosen
    // sorting holds only for the first part. The coupon's own rule then filters both, with 0
    // standing for no store.
    const found = [...goodsFound, ...shop.search({ keyword, categoryId: serviceCategory })]
      .filter(({ id }) => visit.of(coupons).countsFor(offer, id, Number(store_id) || 0))
      .map((goods) => {
        const { id, original_price = '', goods_name, cover_pic, price, goods_type } = goodsRow(goods, visit)
        return { id, goods_name, cover_pic, price, original_price, store_id, goods_type }
      })
    return scopePage(found, query)
  }
  switch (appoint_type) {
    case CouponAppointType.goods:
    case CouponAppointType.storeGoods:
    case CouponAppointType.categories:
      return { ...lists, goods_page_list: goodsPage() }
    case CouponAppointType.stores:
      return { ...lists, store_page_list: scopePage(shopRows(names, visit), query) }
    case CouponAppointType.all:
      return lists
    // Each appointment not named above is taken to name merchants.
    default:
      return { ...lists, mch_page_list: scopePage(merchantRows(names), query) }
  }
}

answer(couponApi.scope, (query, visit) => scopeOf(visit.of(coupons).offer(query.coupon_id), query, visit))

answer(couponApi.jumpCheck, ({ goods_id, user_coupon_id }, visit) => {
  const book = visit.of(coupons)
  const copy = book.copy(user_coupon_id)
  const offer = book.offer(copy.coupon_id)
  // Ownership and validity are checked before the goods, so a copy of somebody else gets the same
  // refusal as one that has lapsed.
  if (copy.userId !== visit.user.user_id || !book.isGood(copy)) refuse('该优惠券已失效')
  if (!book.countsFor(offer, goods_id, Number(offer.store_id) || 0)) refuse('该商品不可使用此优惠券')
  return null
})

// --- sharing, giving on and taking ---

function worthText({ type, discount, sub_price, min_price, exchange_voucher_type, name }: CouponRecord) {
  // Number drops trailing zeros: a min_price of '100.00' with a sub_price of '20.00' reads
  // 满100元减20元. A minimum of zero leaves the threshold out.
  const threshold = Number(min_price) ? `满${Number(min_price)}元` : ''
  // An exchange coupon has no sum to tell, so its name serves as its worth, without the threshold.
  if (type === CouponType.exchange) return name
  if (type === CouponType.discount) return `${threshold}${discount}折`
  return exchange_voucher_type === 0 ? '全额抵扣' : `${threshold}减${Number(sub_price)}元`
}

// The mall's and the stores' coupons are handed out at two counters from one stock.
for (const counter of [mallApi.coupon, addonCalls.Store]) {
  answer(counter.couponInfo, ({ coupon_id, coupon_share_log_id }, visit) => {
    const book = visit.of(coupons)
    const offer = book.offer(coupon_id)
    // A missing id, 0 and '0' all mean that the coupon is looked at without an offering, and then
    // the mall itself is named as the giver.
    const offering = Number(coupon_share_log_id) ? book.offering(coupon_share_log_id) : undefined
    const giver = offering && visit.of(people).byId(offering.copy.userId)
    // The offering's standing comes last, so that it can replace defaults such as is_lapse.
    const coupon_info: SharedCoupon = {
      ...couponRecord(offer),
      couponLink: [...offer.names],
      content: worthText(offer),
      coupon_picture: giver?.avatar_url,
      give_user_name: giver?.nickname ?? '青禾生活馆',
      is_lapse: 0,
      ...(offering && book.offeringStanding(offering)),
    }
    return { coupon_info }
  })
  // The id answered here is the coupon_share_log_id that couponInfo and the receive calls accept.
  answer(counter.couponGive, ({ user_coupon_id }, visit) => ({
    coupon_share_log_id: visit.of(coupons).putUp(visit.user.user_id, user_coupon_id).id,
  }))
}

for (const receive of [mallApi.coupon.receive, addonCalls.Store.receiveCoupon]) {
  answer(receive, ({ coupon_id, coupon_share_log_id = 0, from_type, type }, visit) => {
    const { user_id } = visit.user
    const book = visit.of(coupons)
    // Stores' lists offer the mall's coupons too, and take them at the mall's counter as if they were stores'.
    const isOther =
      receive === addonCalls.Store.receiveCoupon && book.offer(coupon_id).from_type !== from_type
    if (isOther) refuse('优惠券不存在或已下架')
    // Type 2 takes over the copy behind an offering; any other type gives the member a copy of the
    // offer itself. Both yield a copy, whose id is answered.
    const copy = type === 2 ? book.take(user_id, coupon_share_log_id) : book.give(user_id, Number(coupon_id))
    visit.msg = '领取成功'
    return { user_coupon_id: copy.user_coupon_id }
  })
}
