import { CouponAppointType, CouponFromType } from '@/utils/api/records/coupon'
import {
  type ShopCategory,
  type ShopGoods,
  type StoreGoodsRecord,
  type StoreInfo,
  type StoreRecord,
} from '@/utils/api/records/store'
import { metresBetween, readPoint } from '../../engine/distance'
import { slice, type Visit } from '../../engine'
import { storeCarts } from '../orders/cart'
import { coupons } from '../money/coupons'
import { catalogue, isInCategory, type Goods } from '../goods/goods'
import { goodsRow } from '../goods/goodsReplies'
import { demoPeople } from '../people/people'
import { openingHours, type Store } from './stores'

/** Numbers of stores by person. */
export const favouriteStores = slice(() => new Map([[demoPeople.shopper.user_id as number, new Set([1, 2])]]))

/** Where the caller is. */
type From = Parameters<typeof readPoint>[0]

/** What a store gives away, with its terms: its own records only name it. */
export function offersOf({ id }: Store, visit: Visit) {
  return visit
    .of(coupons)
    .offersTo(visit.guest?.user_id)
    .filter(({ from_type, appoint_type, store_id }) => {
      if (from_type !== CouponFromType.store) return false
      return appoint_type === CouponAppointType.stores || store_id === id
    })
}

/** A store as lists show it. */
export function storeRow(store: Store, from: From, visit: Visit): StoreRecord {
  const { id, name, address, praise, sold, goods } = store
  return {
    id,
    store_name: name,
    logo_img: `/static/store/${id}.svg`,
    address,
    distance: (metresBetween(store, readPoint(from)) / 1000).toFixed(2),
    bannar_pic: goods.slice(0, 3).map(({ gallery }) => ({ pic_url: gallery[1] ?? gallery[0] })),
    praise,
    sales_volume: sold,
    addons_store_number_id: `QH${String(id).padStart(3, '0')}`,
    hours: `${openingHours.business_time_start}-${openingHours.business_time_end}`,
    coupon_list: offersOf(store, visit).map(({ id: coupon, type, discount, sub_price, is_receive }) => ({
      id: coupon,
      type,
      discount,
      sub_price,
      is_receive,
    })),
    store_score_deduction: id === 1 ? [{ min: 0, max: 500, deduction_ratio: 5 }] : [],
    store_style: id % 3 === 2 ? 1 : 2,
  }
}

/** A goods as the lists of shops have it, which say less than the mall's own. */
export function shopGoodsRow(goods: Goods, visit: Visit): ShopGoods {
  const row = goodsRow(goods, visit)
  const { id, goods_name, cover_pic, price, original_price, goods_type } = row
  const { sales_num, is_show_sales, every_num } = row
  return {
    id,
    goods_name,
    cover_pic,
    price,
    original_price,
    goods_type,
    sales_num,
    is_show_sales,
    every_num,
  }
}

/** A goods as one store sells it. */
export function soldGoodsRow(goods: Goods, store: Store, visit: Visit) {
  const held = visit.guest ? visit.of(storeCarts).of(visit.guest.user_id) : []
  return {
    ...shopGoodsRow(goods, visit),
    store_id: store.id,
    num: held
      .filter(({ goodsId, storeId }) => goodsId === goods.id && storeId === store.id)
      .reduce((sum, { count }) => sum + count, 0),
  }
}

/** The same in the store's own lists, which say how it opens. */
export const storeGoodsRow = (goods: Goods, store: Store, visit: Visit): StoreGoodsRecord => ({
  ...soldGoodsRow(goods, store, visit),
  show_style: goods.id % 3 ? 1 : 0,
})

const clothes = 4
/** What the mall itself sells through each store. */
export const platformGoods = (visit: Visit, keyword?: string) =>
  visit.of(catalogue).search({ keyword, categoryId: clothes })

/** What of the mall's categories a store has goods in. */
function categoriesOf({ goods }: Store, visit: Visit) {
  const { categories } = visit.of(catalogue)
  const below = (parentId: number): ShopCategory[] =>
    categories
      .filter(
        ({ id, parent_id }) =>
          parent_id === parentId && goods.some((one) => isInCategory(one.categoryId, id)),
      )
      .map(({ id, name }) => ({ id, name, child: below(id) }))
  const shelves = below(0)
  // A store with one of the mall's shelves, and perhaps services, divides that.
  return shelves.length < 3 ? shelves.flatMap((shelf) => shelf.child ?? []) : shelves
}

/** A store as its own pages need it. */
export function storeInfo(store: Store, from: From, visit: Visit): StoreInfo {
  const { id, ...row } = storeRow(store, from, visit)
  const { latitude, longitude, goods, name } = store
  const pictures = goods.slice(0, 4).map(({ gallery }) => ({ pic_url: gallery[2] ?? gallery[0] }))
  return {
    ...row,
    store_id: id,
    latitude,
    longitude,
    store_cate_name: name.split('·')[0]?.replace('青禾', ''),
    ...openingHours,
    shop_mobile: '0571-8600 1200',
    is_show_cashier: 1,
    notice_list: [
      { title: '春节营业时间', content: '除夕至初三休息，初四起照常营业。' },
      { title: '自带杯子减 3 元', content: '到店饮茶自带杯子，每杯立减 3 元。' },
    ],
    share_title: `${name}，离你 ${row.distance} 公里`,
    share_pic: row.logo_img,
    is_collect: visit.guest ? visit.of(favouriteStores).get(visit.guest.user_id)?.has(id) : false,
    store_goods_cate_list_unlimited: categoriesOf(store, visit),
    default_store_cate_style: id % 3 === 2 ? 1 : 2,
    store_desc: '靠窗有座，慢慢挑，慢慢坐。店里的东西都可以先试再买，也能当天送到附近三公里。',
    introduce: pictures.slice(0, 3),
    license_img: JSON.stringify(['/static/certificate/business.svg']),
  }
}
