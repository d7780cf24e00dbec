/*
 * Lists the pool's settlements as a ledger with a limit of ten, each row drawn by `poolLines`; a
 * range of two days narrows the list.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { wholeBonusApi } from './api'
import { poolLines } from './poolLines'

export default defineLedger({
  title: '奖金池明细',
  list: wholeBonusApi.pool,
  limit: 10,
  emptyText: '',
  filters: [
    {
      kind: 'range',
      placeholder: '开始时间 至 结束时间',
      query: ({ startDate, endDate }) => ({ start_date: startDate, end_date: endDate }),
    },
  ],
  row: (settlement) => ({ lines: poolLines(settlement) }),
})
