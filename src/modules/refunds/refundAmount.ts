import { exactDivide, exactMultiply } from '@/utils/values/exact'
import { exactToFixed } from '@/utils/values/money'

/** What comes back for some pieces of a line. The price of one isn't rounded first, as the cents would be lost with each. */
export function refundAmount({ goods_price, num }: { goods_price: string; num: number }, pieces: number) {
  return exactToFixed(pieces < num ? exactDivide(exactMultiply(goods_price, pieces), num) : goods_price)
}
