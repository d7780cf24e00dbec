import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { cardGoodsApi } from './api'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineGoodsList({
    title: '兑换专区',
    list: cardGoodsApi.list,
    filters: [{ kind: 'search', placeholder: '搜索商品', query: (keyword) => ({ keyword }) }],
    layout: 'grid',
    link: ({ id }) => `./goodsDetail?goods_id=${id}`,
  }),
)
