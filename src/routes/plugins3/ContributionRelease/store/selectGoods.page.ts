import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { releaseApi } from '../api'

export default defineGoodsList({
  title: '选择商品',
  list: releaseApi.goods,
  filters: [{ kind: 'search', placeholder: '搜索商品', query: (keyword) => ({ keyword }) }],
})
