import { signed } from '@/modules/records/recordParts'
import type { RecordContent, RecordLines } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** A movement of one of the game's accounts. */
export interface ScoreLogRow {
  id: number
  capital_type_text: string
  /** "add"; anything else takes it away. */
  change_type: string
  change_num: Amount
  /** What the account held afterwards. */
  after_num?: Amount
  created_at: number | string
  desc?: string
  /** Of the partner score: which of its wallets. */
  wallet_txt?: string
  /** Of shop scores: who gave them. */
  shop_name?: string
}

/** A movement with `known` between its time and its explanation, such as the account's balance. */
export const incomeList = (row: ScoreLogRow, known: RecordLines = {}): RecordContent => ({
  title: row.capital_type_text,
  amount: signed(row.change_type, row.change_num),
  lines: { 时间: handleTime(row.created_at), ...known, 说明: row.desc },
})
