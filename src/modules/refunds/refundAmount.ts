import { exactDivide, exactPriceMultiply } from '@/utils/values/exact'
import { exactToFixed } from '@/utils/values/money'

/** What comes back for some pieces of a line: all of them give what was paid, fewer the rounded price of each. */
export function refundAmount({ goods_price, num }: { goods_price: string; num: number }, pieces: number) {
  const paid = exactToFixed(goods_price)
  if (pieces >= num) return paid
  const each = exactToFixed(exactDivide(goods_price, num))
  return exactToFixed(Math.min(exactPriceMultiply(each, pieces), Number(paid)))
}
