import type { PageList, PageQuery } from '@/utils/api/records/page'
import { defineEndpoints, get } from '@/utils/server/contract'
import type { Sender } from '@/utils/server/contract'
import { defineLedger, ledgerList } from './defineLedger'

// Read by the type check alone: each of these mistakes has to stop a definition from compiling.

interface Income {
  order_no: string
  money: number
}
declare const send: Sender
const api = defineEndpoints(
  '',
  {
    summary: get<{}, { total: string }>('summary'),
    incomes: get<PageQuery & { settled?: 0 | 1 }, PageList<Income> & { coin: string }>('incomes'),
  },
  send,
)

defineLedger({
  title: (summary, incomes) => `${summary.total}${incomes.coin}`,
  info: api.summary,
  head: (summary) => ({ figures: [{ title: '总计', value: summary.total }] }),
  tabs: [{ name: '已结算', query: { settled: 1 } }],
  list: api.incomes,
  row: (income, { coin }, { total }) => ({
    title: income.order_no,
    lines: { [coin]: income.money },
    note: total,
  }),
})

const [title, list] = ['收入', api.incomes]
const row = ({ order_no }: Income) => ({ title: order_no })

// @ts-expect-error: the summary has no such field
defineLedger({ title, info: api.summary, head: (summary) => ({ lines: [summary.totl] }) })
// @ts-expect-error: the head has no such part
defineLedger({ title, info: api.summary, head: (summary) => ({ figures: [], line: summary.total }) })
// @ts-expect-error: the call knows no such value
defineLedger({ title, list, row, tabs: [{ query: { settled: 2 } }] })
// @ts-expect-error: the call knows no such name
defineLedger({ title, list, row, query: { status: 1 } })
// @ts-expect-error: nor does a filter
defineLedger({ title, list, row, filters: [{ kind: 'month', query: (month) => ({ month }) }] })
// @ts-expect-error: a list without rows
defineLedger({ title, list })
// @ts-expect-error: the record has no such field
defineLedger({ title, list, row: (income) => ({ title: income.orderNo }) })
// @ts-expect-error: nor has the summary
defineLedger({ title, list, info: api.summary, row: (income, _, { totl }) => ({ title: totl }) })
// @ts-expect-error: a row has no such part
defineLedger({ title, list, row: (income) => ({ title: income.order_no, state: income.money }) })
// @ts-expect-error: neither in a tab's own list
ledgerList({ list, row: (income) => ({ title: income.order_no, state: income.money }) })
