import { defineLedger } from '@/modules/ledger/defineLedger'
import { writeOffClerkApi } from './api'
import { incomeRow } from './incomeRow'

export default defineLedger({
  title: '核销记录',
  info: writeOffClerkApi.types,
  filters: ({ capital_type_list = [] }) => [
    {
      kind: 'range',
      placeholder: '开始时间 至 结束时间',
      query: ({ startDate, endDate }) => ({ start_date: startDate, end_date: endDate }),
    },
    {
      kind: 'choice',
      title: '核销类型',
      options: [
        { name: '请选择', query: {} },
        ...capital_type_list.map(({ label, value }) => ({ name: label, query: { type: value } })),
      ],
    },
  ],
  list: writeOffClerkApi.records,
  key: ({ id }) => id,
  row: incomeRow,
})
