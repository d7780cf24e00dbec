/*
 * Serves a single merchant's shop page and the goods search behind it. A merchant owns a shelf in
 * the shared catalogue, and that shelf id links it to both its categories and its goods.
 */
import { merchantApi } from '@/routes/plugins/Mch/api'
import { answer, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue, shelfOf } from '../../../stock/goods/goods'
import { shopGoodsRow } from '../../../stock/shops/storeReplies'
import { merchants, tenant, type Tenant } from '../../../stock/shops/merchants'

sample('/plugins/Mch/store/index', { mch_id: 2 })
sample('/plugins/Mch/store/index', { mch_id: 3 })
sample('/plugins/Mch/cart/index')
sample('/plugins/Mch/order/index', {
  type: 'buy_now',
  params: JSON.stringify({ goods_id: 35, num: 1 }),
  goods_ids: '[35]',
})

/** Its goods stand on the mall's shelves; each of the lowest there is a category of its own. */
function categoriesOf({ shelf }: Tenant, visit: Visit) {
  // Categories are matched by the shelf they belong to, and just the id and name are passed on.
  const { categories } = visit.of(catalogue)
  return categories
    .filter(({ id }) => shelfOf({ categoryId: id }) === shelf)
    .map(({ id, name }) => ({ id, name }))
}

answer(merchantApi.storeDetail, ({ mch_id }, visit) => {
  const merchant = tenant(mch_id)
  return {
    store_name: merchant.name,
    logo_img: merchant.logo,
    praise: merchant.praise,
    sales_volume: merchant.sold,
    store_desc: merchant.about,
    notice_list: [...merchant.notices],
    mch_goods_cate_list: categoriesOf(merchant, visit),
    store_style: merchant.style,
  }
})

answer(merchantApi.goods, ({ mch_id, cate_id, keyword, ...page }, visit) => {
  // A mch_id of 0, or none, searches across all merchants.
  const sellers = Number(mch_id) ? [tenant(mch_id)] : merchants
  // A given cate_id takes the place of the shelves, so mch_id then no longer narrows the search.
  const wanted = cate_id ? [cate_id] : sellers.map(({ shelf }) => shelf)
  // One search runs per category and the results are joined in that order, so goods of different
  // merchants aren't mixed by any common sorting.
  const found = wanted.flatMap((categoryId) => visit.of(catalogue).search({ keyword, categoryId }))
  return paged(
    found.map((goods) => shopGoodsRow(goods, visit)),
    page,
  )
})
