import { addonCalls } from '@/utils/api/addons'
import type { StoreRecord, StoreSort } from '@/utils/api/records/store'
import { namedShopApi } from '@/utils/shops/namedShops'
import { nearestFirst } from '../engine/distance'
import { answer } from '../engine'
import { shelfOf } from '../stock/goods/goods'
import { goodsRow } from '../stock/goods/goodsReplies'
import { answerLive } from '../stock/liveData'
import { paged } from '../engine/paging'
import { merchants } from '../stock/shops/merchants'
import { storeRow } from '../stock/shops/storeReplies'
import { stores } from '../stock/shops/stores'

const orders: Record<StoreSort, (store: StoreRecord) => number> = {
  '': () => 0,
  distance: ({ distance }) => Number(distance),
  praise: ({ praise }) => -Number(praise),
  sales_volume: ({ sales_volume = 0 }) => -sales_volume,
}

answer(addonCalls.Store.storeList, (query, visit) => {
  const { cate_id, keyword = '', sort = '' } = query
  const found = visit
    .of(stores)
    .filter(
      ({ name, categoryId }) =>
        name.includes(keyword) && (!Number(cate_id) || categoryId === Number(cate_id)),
    )
    .map((store) => storeRow(store, query, visit))
  return paged(
    found.sort((a, b) => orders[sort](a) - orders[sort](b)),
    query,
  )
})

/** Each store's best goods, those of the nearest store first; `id` names categories of the mall's goods. */
answerLive('store_cate_recommend', (query, visit) => {
  const categories = (query.id ?? '').split(',').map(Number)
  const rows = nearestFirst(visit.of(stores), query).flatMap(({ one: store }) =>
    store.goods
      .filter((goods) => categories.includes(shelfOf(goods)) && goods.name.includes(query.keyword ?? ''))
      .slice(0, 4)
      .map((goods) => ({ ...goodsRow(goods, visit), store_id: store.id })),
  )
  return paged(rows, { page: query.page, limit: Number(query.limit) })
})

answer(namedShopApi.stores, ({ store, ...query }, visit) => {
  const ids = store.split(',').map(Number)
  const named = visit.of(stores).filter(({ id }) => ids.includes(id))
  return { MoreStore: { list: named.map((one) => storeRow(one, query, visit)) } }
})

answer(namedShopApi.merchants, ({ 'mch_ids[]': ids }) => ({
  MoreMch: {
    list: merchants
      .filter(({ id }) => ids.map(Number).includes(id))
      .map(({ id, name, logo, praise, sold }): StoreRecord => {
        const nowhere = { distance: '', address: '', bannar_pic: [] }
        return {
          id,
          store_name: name,
          logo_img: logo,
          praise: Number(praise),
          sales_volume: sold,
          ...nowhere,
        }
      }),
  },
}))
