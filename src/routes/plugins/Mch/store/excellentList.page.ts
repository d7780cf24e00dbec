import { defineComponent, h } from 'vue'
import FeaturedGoodsPage from '@/modules/shop/FeaturedGoodsPage.vue'
import { merchantApi } from '../api'
import { merchantShop } from '../merchantShop'

export default defineComponent({
  name: 'FeaturedMerchantGoods',
  render: () => h(FeaturedGoodsPage, { kind: merchantShop, symbol: '¥ ', load: merchantApi.featured }),
})
