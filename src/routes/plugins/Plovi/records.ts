import type { Component } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { RecordContent } from '@/modules/records/types'
import { withQuery } from '@/utils/page/withQuery'
import type { ploviApi, PloviLogRow } from './api'
import { withSign } from '@/modules/records/recordParts'

type Change = Pick<PloviLogRow, 'change_type' | 'change_num'>

/** "+5" in green, "-5" in red. */
export function changeOf({ change_type, change_num }: Change): RecordContent['amount'] {
  const isIncome = change_type === 'add'
  return isIncome ? withSign('+', change_num, 'good') : withSign('-', change_num, 'bad')
}

export function recordOf(row: PloviLogRow) {
  return {
    title: row.from_type_text,
    time: row.created_at,
    amount: changeOf(row),
    lines: { 说明: row.desc },
  }
}

/** The type under which an amount stands that can't be used yet. */
const frozen = 'freeze_plovi_value'

/** The movements of the account that the page's `type` names, a member's or a merchant's. */
export const earnings = (list: typeof ploviApi.earnings): Component =>
  withQuery({ type: 'plovi_bei' }, ({ type }) =>
    defineLedger({
      title: (_, { type_name = '收益明细' }) => type_name,
      list,
      query: { type },
      row(row) {
        const record = recordOf(row)
        return type === frozen ? { ...record, lines: { ...record.lines, 状态: row.status_msg } } : record
      },
    }),
  )
