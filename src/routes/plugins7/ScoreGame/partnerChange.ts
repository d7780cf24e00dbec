import { incomeList, type ScoreLogRow } from '@/editions/scoreGame/incomeList'
import { keepDecimal } from '@/utils/values/money'

/** A movement of the partner score, with the wallet that it touches. */
export const partnerChange = (row: ScoreLogRow) =>
  incomeList({ ...row, change_num: keepDecimal(row.change_num) }, { 类型: row.wallet_txt })
