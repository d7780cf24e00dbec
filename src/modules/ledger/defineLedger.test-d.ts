import { h } from 'vue'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { defineEndpoints, get, type Sender } from '@/utils/server/contract'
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
    summary: get<{ month?: string }, { total: string }>('summary'),
    incomes: get<PageQuery & { settled?: 0 | 1 }, PageList<Income> & { coin: string }>('incomes'),
  },
  send,
)

const settled = 1 as const
defineLedger({
  title: (summary, incomes) => `${summary.total}${incomes.coin}`,
  info: api.summary,
  head: (summary) => ({ figures: [{ title: '总计', value: summary.total }] }),
  tabs: [{ name: '已结算', query: { settled: 1 } }],
  list: api.incomes,
  filters: ({ total }, { coin }) => [
    { kind: 'range', query: () => ({}), info: ({ startDate }) => ({ month: startDate }) },
    { kind: 'choice', title: '状态', options: [{ name: `${total}${coin}`, query: { settled } }] },
  ],
  row: (income, { coin }, { total }) => ({
    title: income.order_no,
    lines: { [coin]: income.money },
    note: total,
  }),
})

defineLedger({
  title: '排行',
  list: api.incomes,
  rows: (incomes, { coin }) => h('p', `${incomes[0]?.order_no}${coin}`),
})

const [title, list] = ['收入', api.incomes]
const row = ({ order_no }: Income) => ({ title: order_no })

// @ts-expect-error: the summary has no such field
defineLedger({ title, info: api.summary, head: (summary) => ({ lines: [summary.totl] }) })
// @ts-expect-error: the head has no such part
defineLedger({ title, info: api.summary, head: (summary) => ({ figures: [], line: summary.total }) })
// @ts-expect-error: nor does a button without a page or a task do anything
defineLedger({ title, info: api.summary, head: () => ({ buttons: [{ name: '提现', leads: './withdraw' }] }) })
// @ts-expect-error: the call knows no such value
defineLedger({ title, list, row, tabs: [{ query: { settled: 2 } }] })
// @ts-expect-error: the call knows no such name
defineLedger({ title, list, row, query: { status: 1 } })
// @ts-expect-error: nor does a filter
defineLedger({ title, list, row, filters: [{ kind: 'month', query: (month) => ({ month }) }] })
const days = { kind: 'period', query: () => ({}) } as const
// @ts-expect-error: nor does a period's option
defineLedger({ title, list, row, filters: [{ ...days, options: [{ name: '昨天', query: { day: 1 } }] }] })
// @ts-expect-error: nor does a choice that follows from the summary
defineLedger({ title, list, row, filters: () => [{ kind: 'month', query: (month) => ({ month }) }] })
const info = (date: string) => ({ date })
// @ts-expect-error: the summary's call knows no such name
defineLedger({ title, list, row, info: api.summary, filters: [{ kind: 'month', query: () => ({}), info }] })
// @ts-expect-error: a list without rows
defineLedger({ title, list })
// @ts-expect-error: nor are records drawn together that have no such field
defineLedger({ title, list, rows: (incomes) => h('p', incomes[0]?.orderNo) })
// @ts-expect-error: the record has no such field
defineLedger({ title, list, row: (income) => ({ title: income.orderNo }) })
// @ts-expect-error: nor has the summary
defineLedger({ title, list, info: api.summary, row: (income, _, { totl }) => ({ title: totl }) })
// @ts-expect-error: a row has no such part
defineLedger({ title, list, row: (income) => ({ title: income.order_no, state: income.money }) })
// @ts-expect-error: neither in a tab's own list
ledgerList({ list, row: (income) => ({ title: income.order_no, state: income.money }) })
