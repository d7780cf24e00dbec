import { h } from 'vue'
import krGoodsList from '@/components/krGoodsList.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { circleDistributionApi } from '../api'

export default defineLedger({
  title: '复购商品',
  list: circleDistributionApi.repurchaseGoods,
  emptyText: '暂无商品',
  row: (goods) => h(krGoodsList, { list: [goods] }),
})
