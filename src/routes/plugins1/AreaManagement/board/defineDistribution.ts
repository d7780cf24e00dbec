import { defineLedger } from '@/modules/ledger/defineLedger'
import { areaManagementApi } from '../api'

/** How many members or merchants there are in each part of the manager's region. */
export const defineDistribution = (of: { title: string; type: 'user' | 'store'; total: string }) =>
  defineLedger({
    title: of.title,
    list: areaManagementApi.distribution,
    query: { type: of.type },
    row: ({ name, total, month_total }) => ({
      title: name,
      figures: [
        { title: of.total, value: total },
        { title: '当月新增', value: month_total },
      ],
    }),
  })
