import { defineLedger } from '@/modules/ledger/defineLedger'
import { scoreGameApi } from './api'
import { partnerChange } from './partnerChange'

export default defineLedger({
  title: '冻结记录',
  list: scoreGameApi.frozen,
  emptyText: '暂无冻结记录',
  row: partnerChange,
})
