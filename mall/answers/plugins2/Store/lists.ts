import { storeHomeApi } from '@/routes/plugins2/Store/store/api'
import { addonCalls } from '@/utils/api/addons'
import { answer } from '../../../engine'
import { sample } from '../../../engine/samples'
import { storeGoodsRow, storeRow } from '../../../stock/shops/storeReplies'
import { storeKinds, stores } from '../../../stock/shops/stores'

sample('/plugins2/Store/store/storeList', {}, { title: '优选好店' })
sample('/plugins2/Store/store/storeList', { storeIds: '[3,5]', type: 'store' })
sample('/plugins2/Store/store/storeList', { storeIds: '[0,2]', type: 'mch' })
sample('/plugins2/Store/store/salesroomclassify', {}, { title: '门店分类' })
sample('/plugins2/Store/store/salesroomclassify', { cate_id: 1 })
sample('/plugins2/Store/store/storeLicense', { store_id: 1 })

answer(storeHomeApi.excellentList, (query, visit) =>
  visit
    .of(stores)
    .slice(0, 6)
    .map((store) => ({
      ...storeRow(store, query, visit),
      store_goods_list: store.goods.slice(0, 5).map((goods) => storeGoodsRow(goods, store, visit)),
    })),
)

answer(addonCalls.Store.storeType, () => storeKinds)

const pictures = ['tin-sage', 'mug-mist', 'bottle-rose']
export const asStoreCategory = ({ id, name }: (typeof storeKinds)[number]) => ({
  id,
  name,
  pic: `/static/category/${pictures[id - 1]}.svg`,
})

answer(storeHomeApi.levelCate, ({ cate_id }) => {
  const found = storeKinds.find(({ id }) => id === Number(cate_id))
  return {
    cate_info: found ? { name: found.name, pic: '/static/banner/tea-strip.svg' } : {},
    setting: { is_hide_hotkey: found ? 1 : 0 },
    list: found ? [] : storeKinds.map(asStoreCategory),
  }
})
