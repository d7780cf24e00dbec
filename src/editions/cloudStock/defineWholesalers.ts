import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { dayText } from '@/utils/values/dates'
import { stockAgentApi } from './agentApi'

/** The agents who buy of this one; `placeholder` says what they are found by. */
export const defineWholesalers = (placeholder: string) =>
  defineLedger({
    title: '批发商管理',
    info: stockAgentApi.wholesalerSummary,
    head: ({ all_child_agent, week_number, month_number }) => ({
      main: { title: '累计批发商人数', value: all_child_agent ?? 0 },
      figures: [
        { title: '本周新增批发商', value: week_number ?? 0 },
        { title: '本月新增批发商', value: month_number ?? 0 },
      ],
    }),
    filters: ({ levels = [] }) => [
      { kind: 'search', placeholder, query: (keyword) => ({ keyword }) },
      {
        kind: 'choice',
        title: '经销商级别',
        options: [{ level: 0, level_name: '全部级别' }, ...levels].map(({ level, level_name }) => ({
          name: level_name,
          query: { level },
        })),
      },
    ],
    list: stockAgentApi.wholesalers,
    query: { keyword: '' },
    limit: 10,
    row: (wholesaler) => ({
      person: personOf(wholesaler, wholesaler.mobile),
      lines: { 商品总库存: wholesaler.stock_good_counts ?? 0, 等级: wholesaler.level_name },
      time: dayText(wholesaler.created_at),
    }),
  })
