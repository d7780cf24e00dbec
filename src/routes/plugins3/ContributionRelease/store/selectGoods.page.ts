import { h } from 'vue'
import krGoodsList from '@/components/krGoodsList.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { releaseApi } from '../api'

export default defineLedger({
  title: '选择商品',
  list: releaseApi.goods,
  filters: [{ kind: 'search', placeholder: '搜索商品', query: (keyword) => ({ keyword }) }],
  emptyText: '暂无商品',
  row: (goods) => h(krGoodsList, { list: [goods] }),
})
