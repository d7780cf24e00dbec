/*
 * Answers the page of one O2O store: its head with distance, coupons and notices, and the goods it
 * sells. The head is put together from the store's O2O record and the general store info, with the
 * fields named here laid over the record. The goods list is the same for everybody except for the
 * number already in the visitor's cart.
 */
import { o2oHomeApi } from '@/routes/customDesigns/DravikStore/store/api'
import { answer } from '../../../engine'
import { metresBetween, readPoint } from '../../../engine/distance'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue, isInCategory } from '../../../stock/goods/goods'
import { goodsRow } from '../../../stock/goods/goodsReplies'
import { carts } from '../../../stock/orders/cart'
import { o2oRecord } from '../../../stock/shops/o2oStores'
import { offersOf, storeInfo } from '../../../stock/shops/storeReplies'
import { storeById } from '../../../stock/shops/stores'

sample('/customDesigns/DravikStore/store/index', { store_id: 1 }, { title: 'O2O门店' })
sample('/customDesigns/DravikStore/store/index', { store_id: 4 })
sample('/customDesigns/DravikStore/store/storeLicense', { store_id: 1 })

/** Rests, is new, and has nothing to say yet. */
const newStore = 4

answer(o2oHomeApi.store, ({ store_id, ...place }, visit) => {
  const store = storeById(visit.mall, store_id)
  const record = o2oRecord(store, metresBetween(store, readPoint(place)))
  // Leaving early keeps coupons, notices and scores out of the new store's reply. store_status is
  // true for this resting store and false for the others.
  if (store.id === newStore) return { ...record, store_status: true, license_img: '' }
  const { praise, sales_volume, store_score_deduction, ...info } = storeInfo(store, place, visit)
  // The record is spread first, so a field below wins over one of the same name. The banner
  // depends on the id: store 1 gets one, while for store 2 the remainder is 0 and no key is added.
  return {
    ...record,
    praise: String(praise),
    sales_volume,
    coupon_list: offersOf(store, visit),
    store_score_deduction,
    shop_mobile: info.shop_mobile,
    customer: { is_customer: 1 },
    freight_type: { merchant_distribution: record.merchant_distribution },
    distribution_fee: '5.00',
    notice_list: info.notice_list,
    store_status: false,
    business_time_start: info.business_time_start,
    business_time_end: info.business_time_end,
    store_desc: info.store_desc,
    introduce: info.introduce,
    ...(store.id % 2 && { bannar_pic: info.bannar_pic }),
    license_img: '/static/certificate/business.svg',
  }
})

answer(o2oHomeApi.goods, ({ cate_id, keyword = '', ...page }, visit) => {
  // Goods can be looked at without signing in; then there are no cart lines and every num is 0.
  const held = visit.guest ? visit.of(carts).of(visit.guest.user_id) : []
  const sold = visit
    .of(catalogue)
    .all.filter(
      ({ build, categoryId }) => build === 'dravik' && isInCategory(categoryId, Number(cate_id) || 0),
    )
    .filter(({ name }) => name.includes(keyword))
  return paged(
    sold.map((goods) => {
      const { id, goods_name, cover_pic, price, original_price } = goodsRow(goods, visit)
      const lines = held.filter(({ goodsId }) => goodsId === id)
      // Several cart lines may hold the same goods, so their counts are added up: 2 and 1 give 3,
      // no line gives 0.
      const num = lines.reduce((sum, { count }) => sum + count, 0)
      return { good: { id, goods_name, cover_pic, price, original_price, num } }
    }),
    page,
  )
})
