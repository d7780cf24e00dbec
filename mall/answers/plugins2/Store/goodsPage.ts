import { storePosterApi } from '@/routes/plugins2/Store/goods/api'
import { addonCalls } from '@/utils/api/addons'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { sample } from '../../../engine/samples'
import { goodsRecord } from '../../../stock/goods/goodsReplies'
import { posters } from '../../../stock/posters'
import { offersOf, platformGoods, soldGoodsRow, storeRow } from '../../../stock/shops/storeReplies'
import { isOpen, storeById, type Store } from '../../../stock/shops/stores'

sample('/plugins2/Store/store/storeDetail', { store_id: 1, goods_id: 1 })
sample('/plugins2/Store/mall/shopDetail', { store_id: 1, goods_id: 3 })

function goodsOf(query: { store_id: number | string; goods_id?: number | string }, visit: Visit) {
  const store = storeById(visit.mall, query.store_id)
  const sold = [...store.goods, ...platformGoods(visit)]
  const goods = sold.find(({ id }) => id === Number(query.goods_id)) ?? refuse('商品已下架')
  return { store, goods }
}

/** What a store sells beside a goods. */
function othersOf(store: Store, goodsId: number, visit: Visit) {
  return store.goods
    .filter(({ id }) => id !== goodsId)
    .slice(0, 4)
    .map((goods) => soldGoodsRow(goods, store, visit))
}

answer(addonCalls.Store.storeDetail, (query, visit) => {
  const { store, goods } = goodsOf(query, visit)
  const row = storeRow(store, query, visit)
  return {
    store: { ...row, shop_status: isOpen(store) ? 1 : 0 },
    goods: {
      ...goodsRecord(goods, visit),
      mch_id: 0,
      coupon_list: offersOf(store, visit),
      extra2_goods_list: othersOf(store, goods.id, visit),
    },
  }
})

answer(storePosterApi.posterIndex, (query, visit) => {
  const { store, goods } = goodsOf(query, visit)
  const { user_id = 0, avatar_url, nickname } = visit.guest ?? {}
  const scene = visit
    .of(posters)
    .make({ ...query, store_id: store.id, extra: { marketing_type: 'Store' } }, user_id)
  return {
    qrcode_url: `/plugins2/Store/store/storeDetail?scene=${scene}`,
    share_title: `${goods.name}，${store.name}有售`,
    share_img: goods.gallery[0],
    price: priceText(goods.price),
    original_price: priceText(goods.listPrice || goods.price),
    avatar_url,
    nickname,
  }
})
