import { h } from 'vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { farmApi } from './api'
import BrowseReward from './BrowseReward.vue'

export default defineGoodsList({
  title: '逛商品赚阳光',
  info: farmApi.browse.info,
  panel: ({ browse_product_time, browse_product_reward }) =>
    browse_product_time
      ? h(BrowseReward, { seconds: browse_product_time, sunshine: browse_product_reward ?? 0 })
      : undefined,
  layout: 'grid',
  list: farmApi.browse.goods,
})
