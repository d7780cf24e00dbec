import { exactToFixed } from '@/utils/values/money'

/** "+5.00", "-5.00", "0"; "--" where the server doesn't tell. */
export function commissionText(change?: number) {
  if (change === undefined) return '--'
  if (change === 0) return '0'
  return `${change > 0 ? '+' : '-'}${exactToFixed(Math.abs(change))}`
}
