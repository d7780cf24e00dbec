import { defineLedger } from '@/modules/ledger/defineLedger'
import { settledStatus, signed } from '@/modules/records/recordParts'
import type { LedgerFilter } from '@/modules/ledger/types'
import type { RecordLines } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import { stockLedgerApi, type CapitalChange, type CapitalQuery } from './ledgerApi'
import { monthFilter } from './monthFilter'

interface CapitalLog {
  lines(change: CapitalChange): RecordLines
  /** Beside kind, direction and month. */
  filters?: readonly LedgerFilter<CapitalQuery>[]
}

/** How an agent's money has changed. */
export const defineCapitalLog = ({ lines, filters = [] }: CapitalLog) =>
  defineLedger({
    title: '资金明细',
    filters: (_, { type_list = [], dir_list = [] }) => [
      {
        kind: 'choice',
        title: '请选择资金变动类型',
        placeholder: '全部类型',
        options: [{ name: '全部类型', value: '', is: 1 }, ...type_list]
          .filter(({ is }) => is)
          .map(({ name, value }) => ({ name, query: { changes_type: value } })),
      },
      {
        kind: 'choice',
        title: '请选择收支类型',
        placeholder: '全部收支',
        options: [{ name: '全部收支', value: '' as const, is: 1 }, ...dir_list]
          .filter(({ is }) => is)
          .map(({ name, value }) => ({ name, query: { changes_dir: value } })),
      },
      monthFilter,
      ...filters,
    ],
    list: stockLedgerApi.capital,
    query: { date: '' },
    limit: 10,
    row: (change) => ({
      title: `资金变动描述：${change.desc ?? ''}`,
      time: handleTime(change.created_at),
      amount: signed(change.change_type, change.change_num),
      status: settledStatus(Boolean(change.is_settle)),
      lines: lines(change),
    }),
  })
