import { businessCardApi } from '@/editions/businessCards/api'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { clueRow } from '../clueRow'

export default defineLedger({
  title: '我的线索',
  list: businessCardApi.clues,
  limit: 10,
  filters: [
    {
      kind: 'search',
      placeholder: '搜索昵称、手机号',
      query: (keyword) => (keyword ? { keyword } : {}),
    },
  ],
  row: clueRow,
  emptyText: '暂无线索',
})
