import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { withQuery } from '@/utils/page/withQuery'
import { cardGoodsApi } from './api'
import CardGoodsFacts from './CardGoodsFacts.vue'

export default withQuery({ goods_id: 0 }, (query) =>
  defineGoodsPage({
    load: () => cardGoodsApi.detail(query),
    sales: () => [{ name: '立即兑换', key: 'CardCoupons' }],
    panel: (goods) => h(CardGoodsFacts, { goods }),
  }),
)
