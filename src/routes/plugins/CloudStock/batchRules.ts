import type { PickUpLimit } from '@/editions/cloudStock/api'
import type { StockRow } from '@/utils/api/records/cloudStock'
import { exactAdd, exactMultiply } from '@/utils/values/exact'

export interface BatchLine {
  goods: Pick<StockRow, 'goods_name' | 'weight' | 'min_replenish'>
  num: number
}

/** What is to be sent out, in pieces or by weight. */
export function pickUpCount(lines: readonly BatchLine[], { unit }: PickUpLimit = {}) {
  const count = (sum: number, { goods, num }: BatchLine) =>
    exactAdd(sum, unit === 1 ? exactMultiply(num, goods.weight ?? 0) : num)
  return lines.reduce(count, 0).toFixed(3)
}

export function pickUpProblem(lines: readonly BatchLine[], limit: PickUpLimit = {}) {
  const { unit, is_enable_order_num_limit, limit_num = 0, unit_text = '' } = limit
  if (!is_enable_order_num_limit || Number(pickUpCount(lines, limit)) <= Number(limit_num)) return undefined
  const word = unit === 1 ? '重量' : '件数'
  return `超出最大可自提${word},最大可自提${word}:${limit_num}${unit_text}!`
}

export function replenishProblem(lines: readonly BatchLine[]) {
  const short = lines.find(({ goods, num }) => num > 0 && num < (goods.min_replenish || 0))
  return short && `商品 ${short.goods.goods_name} 的数量小于最低件数 ${short.goods.min_replenish}`
}
