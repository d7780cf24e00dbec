import { formatWatchTime, handleTime } from '@/utils/values/dates'
import { $form } from '@/utils/values/form'
import { formatLargeNumber, keepDecimal, type Amount } from '@/utils/values/money'

export { handleTime }

/** A count as it stands under pictures and films: 9999, 1.2万. */
export const handleNumber = formatLargeNumber

/** How long something has been looked at, from seconds. */
export function formatCountHour(seconds: Amount) {
  return formatWatchTime(Number(seconds) || 0)
}

/** A mobile number with its middle hidden. */
export const mobile = $form.formatTel

const warrantyTexts = ['保修中', '已完成', '正常']

/** The text of a device's warranty status. */
export function textFilter(status: number | string | null | undefined) {
  return warrantyTexts[Number(status ?? -1)] ?? ''
}

/** An amount for a narrow column: 9999.50, 1.2万. */
export function fixedCut(amount: Amount | null | undefined) {
  const value = Number(amount) || 0
  return value < 1e4 ? keepDecimal(value) : formatLargeNumber(value)
}

/** The formatting functions under the names by which templates know them. */
export const filterTable = { handleTime, handleNumber, formatCountHour, mobile, textFilter, fixedCut }
