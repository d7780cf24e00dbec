import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { purifierApi } from '../api'
import AfterSaleCard from './AfterSaleCard.vue'

export default defineLedger({
  title: '我的售后',
  list: purifierApi.afterSales,
  row: (sale) => h(AfterSaleCard, { sale }),
  emptyText: '暂无数据',
})
