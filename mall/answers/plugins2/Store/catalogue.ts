/*
 * Answers for browsing one store's share of the mall's goods, by category or by search. The mall's
 * catalogue does the searching, and its results are then cut down to what the store sells. Both
 * answers settle the store in the same way and compare goods as objects, so the store and the
 * catalogue have to hold the very same ones.
 */
import { storeCatalogueApi } from '@/routes/customDesigns/Wistrel/api'
import type { GoodsCategory } from '@/utils/api/records/goods'
import { answer, type Mall } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue } from '../../../stock/goods/goods'
import { soldGoodsRow } from '../../../stock/shops/storeReplies'
import { staffedStore, storeById } from '../../../stock/shops/stores'

const folder = '/customDesigns/Wistrel'
sample(`${folder}/menu/index`)
sample(`${folder}/search/index`, { cate_id: 2 })
const coupon = { id: 9, name: '门店茶礼折扣券', type: 1, discount: 9, min_price: '50', store_id: 1 }
sample(`${folder}/storeCoupons/index`, { couponList: JSON.stringify([{ params: coupon }]) })

/** Whoever hasn't come to a store's home yet sees the mall's first. */
const storeOf = (id: number | string, mall: Mall) => storeById(mall, Number(id) || staffedStore)

answer(storeCatalogueApi.categories, ({ cate_id, store_id }, visit) => {
  const { goods } = storeOf(store_id, visit.mall)
  const shop = visit.of(catalogue)
  // Walks the tree from the top and drops a category if a search for it finds nothing the store
  // sells; its children are then not looked at. A category without children gets an empty list,
  // which ends the recursion.
  const sold = (tree: GoodsCategory[]): GoodsCategory[] =>
    tree
      .filter(({ id }) => shop.search({ categoryId: id }).some((one) => goods.includes(one)))
      .map(({ child = [], ...category }) => ({ ...category, child: sold(child) }))
  return sold(shop.categoryTree(Number(cate_id) || 0))
})

answer(storeCatalogueApi.goods, ({ store_id, cate_id, keyword, ...page }, visit) => {
  const store = storeOf(store_id, visit.mall)
  // A missing category becomes 0 in the search, just as it does for the root of the tree above.
  const found = visit.of(catalogue).search({ keyword, categoryId: Number(cate_id) || 0 })
  // Filtering the store's goods and not the search result keeps the store's own order. Paging
  // comes last, so it counts only goods that passed.
  return paged(
    store.goods.filter((goods) => found.includes(goods)).map((goods) => soldGoodsRow(goods, store, visit)),
    page,
  )
})
