import { namedShopApi } from '@/utils/shops/namedShops'
import { shopCommentApi } from '@/modules/shop/commentApi'
import { mallApi } from '@/utils/api'
import type { StoreRecord } from '@/utils/api/records/store'
import { answer } from '../../../engine'
import { sample } from '../../../engine/samples'
import { commentPage } from '../../../stock/goods/comments'
import { catalogue } from '../../../stock/goods/goods'
import { merchantById, merchantOf } from '../../../stock/shops/merchants'
import { storeGoodsRow, storeRow } from '../../../stock/shops/storeReplies'
import { storeKinds, stores } from '../../../stock/shops/stores'

sample('/plugins2/Store/store/storeList', {}, { title: '优选好店' })
sample('/plugins2/Store/store/storeList', { storeIds: '[3,5]', type: 'store' })
sample('/plugins2/Store/store/storeList', { storeIds: '[0,2]', type: 'mch' })
sample('/plugins2/Store/store/salesroomclassify', {}, { title: '门店分类' })
sample('/plugins2/Store/store/salesroomclassify', { cate_id: 1 })
sample('/plugins2/Store/store/storeLicense', { store_id: 1 })

answer(mallApi.Store.excellentList, (query, visit) =>
  visit
    .of(stores)
    .slice(0, 6)
    .map((store) => ({
      ...storeRow(store, query, visit),
      store_goods_list: store.goods.slice(0, 5).map((goods) => storeGoodsRow(goods, store, visit)),
    })),
)

answer(namedShopApi.stores, ({ store, ...query }, visit) => {
  const ids = store.split(',').map(Number)
  const named = visit.of(stores).filter(({ id }) => ids.includes(id))
  return { MoreStore: { list: named.map((one) => storeRow(one, query, visit)) } }
})

answer(namedShopApi.merchants, ({ 'mch_ids[]': ids }) => ({
  MoreMch: {
    list: ids.map((one): StoreRecord => {
      const { id, name, logo } = merchantById(Number(one))
      const figures = { praise: 4.8, sales_volume: 1260, distance: '', address: '', bannar_pic: [] }
      return { id, store_name: name, logo_img: logo, ...figures }
    }),
  },
}))

answer(mallApi.Store.storeType, () => storeKinds)

const pictures = ['tin-sage', 'mug-mist', 'bottle-rose']
export const asStoreCategory = ({ id, name }: (typeof storeKinds)[number]) => ({
  id,
  name,
  pic: `/static/category/${pictures[id - 1]}.svg`,
})

answer(mallApi.Store.levelCate, ({ cate_id }) => {
  const found = storeKinds.find(({ id }) => id === Number(cate_id))
  return {
    cate_info: found ? { name: found.name, pic: '/static/banner/tea-strip.svg' } : {},
    setting: { is_hide_hotkey: found ? 1 : 0 },
    list: found ? [] : storeKinds.map(asStoreCategory),
  }
})

answer(shopCommentApi.list, ({ store_id, mch_id, ...query }, visit) => {
  const store = visit.of(stores).find(({ id }) => id === Number(store_id))
  const goods =
    store?.goods ??
    visit
      .of(catalogue)
      .search({})
      .filter((one) => merchantOf(one).id === Number(mch_id))
  const comments = goods.flatMap((one) => one.comments)
  return commentPage(
    comments.sort((a, b) => b.created_at.localeCompare(a.created_at)),
    query,
  )
})
