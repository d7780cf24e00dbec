/*
 * Serves the merchant plugin's home page, merchant list, categories, featured goods and coupons
 * out of the mall's stock. Each `answer` ties an api entry to a function of the request and the
 * visit, while `sample` registers pages with example parameters. Merchant and goods lists are
 * sorted by distance first and paged last, so page numbers run over the sorted whole. The handlers
 * read stock and change nothing themselves.
 */
import { merchantApi } from '@/routes/plugins/Mch/api'
import { CouponAppointType } from '@/utils/api/records/coupon'
import { merchantsHome } from '../../../decoration/merchantHome'
import { answer } from '../../../engine'
import { nearestFirst } from '../../../engine/distance'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { coupons } from '../../../stock/money/coupons'
import { categoryReply } from '../../../stock/goods/categoryReply'
import { catalogue } from '../../../stock/goods/goods'
import { shopGoodsRow } from '../../../stock/shops/storeReplies'
import { merchantKinds, merchantRow, merchants } from '../../../stock/shops/merchants'

sample('/plugins/Mch/store/storeindex', {}, { title: '联盟商户' })
sample('/plugins/Mch/store/storeList', {}, { title: '全部商户' })
sample('/plugins/Mch/classify', {}, { title: '商户商品' })
sample('/plugins/Mch/store/excellentList', {}, { title: '商户优选' })
sample('/plugins/Mch/store/salesroomclassify', {}, { title: '商户分类' })
sample('/plugins/Mch/store/salesroomclassify', { cate_id: 2 })
sample('/plugins/Mch/store/storeDetail', { goods_id: 38 }, { title: '商户商品详情' })

answer(merchantApi.diyInfo, () => ({ content: JSON.stringify(merchantsHome()) }))

// A cate_id that is missing, 0 or not a number turns the category filter off, and the empty
// default keyword matches any name. What is left in `page` after the filters are taken out goes to
// `paged`.
answer(merchantApi.storeList, ({ cate_id, keyword = '', longitude, latitude, ...page }) => {
  const found = merchants.filter(
    ({ kindId, name }) => (!Number(cate_id) || kindId === Number(cate_id)) && name.includes(keyword),
  )
  return paged(
    nearestFirst(found, { longitude, latitude }).map(({ one }) => merchantRow(one)),
    page,
  )
})

answer(merchantApi.category, ({ cate_id }) => {
  // An id that matches no kind is no error: the name stays undefined and the list then holds all
  // kinds, which is what the top level shows. A known kind gets its name and an empty list.
  const kind = merchantKinds.find(({ id }) => id === Number(cate_id))
  // Pictures pair with merchantKinds by position, so a kind added or moved there needs the same
  // change here.
  const pictures = ['shirt-mist', 'fruit-amber', 'lamp-cream']
  return {
    cate_info: { name: kind?.name, advert_pic: ['/static/banner/fruit.svg', '/static/banner/home.svg'] },
    list: kind
      ? []
      : merchantKinds.map((one, index) => ({ ...one, pic: `/static/category/${pictures[index]}.svg` })),
  }
})

/**
 * Collected once when the module loads. The tree below keeps just those top nodes whose id is the
 * shelf of some merchant.
 */
const shelves = merchants.map(({ shelf }) => shelf)
answer(merchantApi.categoryTree, (_, visit) =>
  visit
    .of(catalogue)
    .categoryTree(0)
    .filter(({ id }) => shelves.includes(id))
    .map(categoryReply),
)

/** What buyers of the nearest merchants liked best. */
answer(merchantApi.featured, ({ longitude, latitude, ...page }, visit) => {
  // Rows stay grouped by merchant, nearest first, with at most four goods apiece, so three
  // merchants yield up to twelve rows before paging. A distance of 1234 metres reads 1.2km. The
  // rating falls between 95 and 99: goods 38 gives 99 - 3 = 96.
  const featured = nearestFirst(merchants, { longitude, latitude }).flatMap(({ one: merchant, metres }) => {
    const best = visit.of(catalogue).search({ categoryId: merchant.shelf, sort: 'sales' }).slice(0, 4)
    const { id: mch_id, store_name, logo_img } = merchantRow(merchant)
    return best.map((goods) => ({
      ...shopGoodsRow(goods, visit),
      mch_id,
      store_name,
      logo_img,
      distance: `${(metres / 1000).toFixed(1)}km`,
      good_comment_rate: 99 - (goods.id % 5),
    }))
  })
  return paged(featured, page)
})

answer(merchantApi.coupons, ({ mch_id }, visit) => {
  const book = visit.of(coupons)
  // Without a mch_id any merchant coupon will do. The filter tests appoint_type first, so an offer
  // is looked up just for coupons tied to merchants.
  const isWanted = (couponId: number) => !mch_id || book.offer(couponId).names.includes(Number(mch_id))
  return book
    .offersTo(visit.guest?.user_id)
    .filter(({ id, appoint_type }) => appoint_type === CouponAppointType.merchants && isWanted(id))
})
