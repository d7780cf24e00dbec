import { defineComponent, h } from 'vue'
import FeaturedGoodsPage from '@/modules/shop/FeaturedGoodsPage.vue'
import { storeShop } from '@/modules/shop/shopKind'
import { storeHomeApi } from './api'

export default defineComponent({
  name: 'FeaturedStoreGoods',
  render: () => h(FeaturedGoodsPage, { kind: storeShop, load: storeHomeApi.featured }),
})
