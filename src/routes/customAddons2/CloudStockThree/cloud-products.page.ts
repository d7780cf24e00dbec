import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { cloudStockThreeApi } from './api'

export default defineGoodsList({
  title: '云仓商品',
  list: cloudStockThreeApi.products,
  layout: 'grid',
  emptyText: '暂无商品数据',
  card: ({ goods_name, cover_pic }) => ({ title: goods_name, picture: cover_pic }),
})
