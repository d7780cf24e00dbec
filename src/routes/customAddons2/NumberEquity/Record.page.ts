/*
 * Lists the changes of a member's shares, for all projects or a chosen one. The options arrive
 * first as page info; a choice then sets `equity_id` in the query of `numberEquityApi.changes`.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { withQuery } from '@/utils/page/withQuery'
import { numberEquityApi } from './api'

/**
 * Zero gets no tone, nor does a value that isn't a number, since both comparisons are false for
 * NaN.
 */
const toneOf = (change: number): Tone | undefined => (change > 0 ? 'bad' : change < 0 ? 'good' : undefined)

/**
 * The empty value is sent as `equity_id: ''`, which asks for every project.
 */
const all = { label: '全部', value: '' } as const

export default withQuery({ title: '' }, ({ title }) =>
  defineLedger({
    title: `${title}记录`,
    info: async () => ({ projects: (await numberEquityApi.options()) ?? [] }),
    list: numberEquityApi.changes,
    filters: ({ projects = [] }) => [
      {
        kind: 'choice',
        title: '项目名称',
        placeholder: all.label,
        options: [all, ...projects].map(({ label, value }) => ({ name: label, query: { equity_id: value } })),
      },
    ],
    row: ({ name, type_text, desc, date, equity_num }) => ({
      title: name,
      time: date,
      // Here what comes in is red.
      amount: {
        text: Number(equity_num) > 0 ? `+${equity_num}` : String(equity_num ?? 0),
        tone: toneOf(Number(equity_num)),
      },
      status: { text: type_text },
      note: desc,
    }),
  }),
)
