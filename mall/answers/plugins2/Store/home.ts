import { storeCartApi } from '@/utils/api/cart'
import { storeHomeApi } from '@/routes/plugins2/Store/store/api'
import { mallApi } from '@/utils/api'
import type { CartItem } from '@/utils/api/records/cart'
import { storesHome } from '../../../decoration/storeHome'
import { answer, refuse } from '../../../engine'
import type { Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { storeCarts } from '../../../stock/orders/cart'
import { catalogue } from '../../../stock/goods/goods'
import { storeGoodsRow, storeInfo, storeRow } from '../../../stock/shops/storeReplies'
import { stores } from '../../../stock/shops/stores'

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

answer(mallApi.Store.storeIndex, (query, visit) => storeInfo(storeOf(visit, query.store_id), query, visit))

answer(mallApi.Store.cateGoodsList, ({ store_id, cate_id, keyword, ...page }, visit) => {
  const store = storeOf(visit, store_id)
  const found = visit.of(catalogue).search({ keyword, categoryId: Number(cate_id) || 0 })
  const sold = store.goods.filter((goods) => found.includes(goods))
  return paged(
    sold.map((goods) => storeGoodsRow(goods, store, visit)),
    page,
  )
})

answer(storeHomeApi.decoration, (_, visit) => ({
  content: JSON.stringify(storesHome(visit)),
  setting: { near_shop_title: '附近门店' },
}))

answer(mallApi.Store.getCode, ({ code }) => ({ store_id: Number(code) || '' }))

answer(storeHomeApi.platformGoods, ({ store_id, keyword, ...page }, visit) => {
  const store = storeOf(visit, store_id)
  const others = visit.of(catalogue).search({ keyword, categoryId: 4 })
  return paged(
    others.map((goods) => storeGoodsRow(goods, store, visit)),
    page,
  )
})

/** What buyers of the nearest stores liked best. */
answer(storeHomeApi.featured, ({ longitude, latitude, cate_id, keyword, ...page }, visit) => {
  const wanted = visit.of(catalogue).search({ categoryId: Number(cate_id) || 0, keyword })
  const rows = visit.of(stores).map((store) => storeRow(store, { longitude, latitude }, visit))
  const nearest = rows.sort((a, b) => Number(a.distance) - Number(b.distance))
  const featured = nearest.flatMap(({ id, store_name, logo_img, distance, coupon_list }, index) => {
    const store = storeOf(visit, id)
    const found = store.goods.filter((goods) => wanted.includes(goods))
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

function cartLine(goodsId: number, attrId: number, visit: Visit) {
  const goods = visit.of(catalogue).find(goodsId)
  const sku = visit.of(catalogue).sku(goodsId, attrId)
  return {
    goods_id: goodsId,
    attr_id: attrId,
    goods_name: goods.name,
    cover_pic: sku.picture,
    attr: sku.label,
    price: priceText(sku.price),
    stock: sku.stock,
    is_on_sale: goods.state === 'off sale' ? 0 : 1,
  }
}

answer(storeCartApi.list, ({ store_id }, visit) => {
  const held = visit.of(storeCarts).of(visit.user.user_id)
  return visit
    .of(stores)
    .filter(({ id }) => !Number(store_id) || id === Number(store_id))
    .map(({ id, name }) => ({
      store_id: id,
      store_name: name,
      logo_img: `/static/store/${id}.svg`,
      list: held
        .filter(({ storeId }) => storeId === id)
        .map(({ goodsId, attrId, count }): CartItem => {
          return { ...cartLine(goodsId, attrId, visit), store_id: id, num: count }
        }),
    }))
    .filter(({ list }) => list.length)
})

function checkedLine(
  visit: Visit,
  line: { store_id: number; goods_id: number; attr_id: number; num: number },
) {
  const sku = visit.of(catalogue).sku(line.goods_id, line.attr_id)
  const count = Number(line.num)
  if (!(count >= 1) || count > sku.stock) refuse('库存不足')
  const { id: storeId } = storeOf(visit, line.store_id)
  return { goodsId: Number(line.goods_id), attrId: sku.id, count, storeId }
}

answer(mallApi.Store.addCart, (line, visit) => {
  visit.of(storeCarts).add(visit.user.user_id, checkedLine(visit, line))
  return null
})
answer(storeCartApi.update, (line, visit) => {
  visit.of(storeCarts).set(visit.user.user_id, checkedLine(visit, line))
  return null
})
answer(storeCartApi.remove, ({ list }, visit) => {
  for (const { attr_id, store_id } of list)
    visit.of(storeCarts).remove(visit.user.user_id, [Number(attr_id)], Number(store_id))
  return null
})
