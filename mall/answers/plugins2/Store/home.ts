import { storeCartApi } from '@/utils/api/cart'
import { storeHomeApi } from '@/routes/plugins2/Store/store/api'
import { addonCalls } from '@/utils/api/addons'
import type { CartPieces } from '@/utils/api/records/cart'
import { storesHome } from '../../../decoration/storeHome'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { storeCarts } from '../../../stock/orders/cart'
import { storeGroups } from '../../../stock/orders/cartReplies'
import { catalogue } from '../../../stock/goods/goods'
import {
  offersOf,
  platformGoods,
  storeGoodsRow,
  storeInfo,
  storeRow,
} from '../../../stock/shops/storeReplies'
import { stores } from '../../../stock/shops/stores'
import { checkedLine } from '../../trade'

sample('/plugins2/Store/store/index', { store_id: 1 }, { title: '门店' })
sample('/plugins2/Store/store/index', { store_id: 2 })
sample('/plugins2/Store/store/storeindex', {}, { title: '全部门店' })
sample('/plugins2/Store/store/excellentList', {}, { title: '到店优选' })
sample('/plugins2/Store/classify', {}, { title: '门店商品分类' })
sample('/plugins2/Store/mall/cateShop', {}, { title: '门店爆款' })
sample('/plugins2/Store/store/location')

function storeOf(visit: Visit, id: number | string) {
  return visit.of(stores).find((store) => store.id === Number(id)) ?? refuse('门店不存在')
}

answer(storeHomeApi.storeIndex, (query, visit) => storeInfo(storeOf(visit, query.store_id), query, visit))

answer(addonCalls.Store.cateGoodsList, ({ store_id, cate_id, keyword, ...page }, visit) => {
  const store = storeOf(visit, store_id)
  const found = visit.of(catalogue).search({ keyword, categoryId: Number(cate_id) || 0 })
  const sold = store.goods.filter((goods) => found.includes(goods))
  return paged(
    sold.map((goods) => ({
      ...storeGoodsRow(goods, store, visit),
      earned: priceText(Math.round(goods.price * 0.06)),
    })),
    page,
  )
})

answer(storeHomeApi.decoration, (_, visit) => ({
  content: JSON.stringify(storesHome(visit)),
  setting: { near_shop_title: '附近门店' },
}))

answer(storeHomeApi.getCode, ({ code }) => ({ store_id: Number(code) || '' }))

answer(storeHomeApi.platformGoods, ({ store_id, keyword, ...page }, visit) => {
  const store = storeOf(visit, store_id)
  return paged(
    platformGoods(visit, keyword).map((goods) => storeGoodsRow(goods, store, visit)),
    page,
  )
})

/** What buyers of the nearest stores liked best. */
answer(storeHomeApi.featured, ({ longitude, latitude, cate_id, keyword, ...page }, visit) => {
  const wanted = visit.of(catalogue).search({ categoryId: cate_id || 0, keyword })
  const rows = visit.of(stores).map((store) => storeRow(store, { longitude, latitude }, visit))
  const nearest = rows.sort((a, b) => Number(a.distance) - Number(b.distance))
  const featured = nearest.flatMap(({ id, store_name, logo_img, distance }, index) => {
    const store = storeOf(visit, id)
    const found = store.goods.filter((goods) => wanted.includes(goods))
    const coupon_list = offersOf(store, visit)
    return found.slice(index % 3, (index % 3) + 2).map((goods) => ({
      ...storeGoodsRow(goods, store, visit),
      store_name,
      logo_img,
      distance,
      coupon_list,
      good_comment_rate: 99 - (goods.id % 5),
    }))
  })
  return paged(featured, page)
})

// --- the cart ---

answer(storeCartApi.list, ({ store_id }, visit) =>
  storeGroups(visit.of(storeCarts).of(visit.user.user_id), visit.of(stores), store_id, visit),
)

const checkedStoreLine = (visit: Visit, line: CartPieces & { store_id: number }) => ({
  ...checkedLine(visit, line),
  storeId: storeOf(visit, line.store_id).id,
})

answer(addonCalls.Store.addCart, (line, visit) => {
  visit.of(storeCarts).add(visit.user.user_id, checkedStoreLine(visit, line))
  return null
})
answer(storeCartApi.update, (line, visit) => {
  visit.of(storeCarts).set(visit.user.user_id, checkedStoreLine(visit, line))
  return null
})
answer(storeCartApi.remove, ({ list }, visit) => {
  for (const { attr_id, store_id } of list)
    visit.of(storeCarts).remove(visit.user.user_id, [attr_id], store_id)
  return null
})
