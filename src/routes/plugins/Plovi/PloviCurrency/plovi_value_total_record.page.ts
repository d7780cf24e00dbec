import { defineLedger } from '@/modules/ledger/defineLedger'
import { ploviApi } from '../api'
import { recordOf } from '../records'

export default defineLedger({
  title: '收益记录',
  list: ploviApi.valueRecords,
  caption: (_, { total_profit = '--' }) => `总收入：${total_profit}元`,
  filters: (_, { balance_types = [] }) => [
    { kind: 'month', query: (month) => ({ month }) },
    {
      kind: 'choice',
      title: '余额类型',
      options: [{ name: '全部', value: '' }, ...balance_types].map(({ name, value }) => ({
        name,
        query: { balance_type: value },
      })),
    },
  ],
  row: recordOf,
})
