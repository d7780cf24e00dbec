import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { clerkApi } from './api'
import { clerkedGoods, clerkRow } from './clerkRow'

export default defineLedger({
  title: '核销记录',
  tabs: [
    { name: '核销记录', own: ledgerList({ list: clerkApi.log, row: (row) => clerkRow(row, true) }) },
    {
      name: '核销商品',
      own: ledgerList({ list: clerkApi.log, query: { type: 'goods' }, row: clerkedGoods }),
    },
  ],
})
