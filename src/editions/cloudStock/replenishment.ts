import type { ReductionRule } from '@/utils/api/records/cloudStock'
import { exactMultiply } from '@/utils/values/exact'
import { exactToFixed, type Amount } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import type { StockGoods } from './api'

/** Some goods have a price of their own for a range of quantities; outside of all ranges the usual one holds. */
function piecePrice(
  { replenish_price, is_take_by_range, replenish_price_list = [] }: StockGoods,
  quantity: number,
) {
  const ranges = is_take_by_range === 1 ? replenish_price_list : []
  const range = ranges.find(
    ({ start_num, end_num }) => Number(start_num || 1) <= quantity && quantity <= Number(end_num),
  )
  return range?.price ?? replenish_price
}

/** "NaN", which is shown as no amount, for goods whose price is missing. */
export function replenishTotal(goods: StockGoods, quantity: number) {
  return exactToFixed(exactMultiply(piecePrice(goods, quantity) ?? NaN, quantity))
}

const hintOf = (max: Amount | undefined) => told`最高减${max}元` ?? ''

/** The last step that a total reaches, in the order in which the mall has them. */
export function reductionHint({ is_enable_rand_fee, condition = [] }: ReductionRule, total: Amount) {
  const reached = condition.findLast(({ total_price }) => Number(total_price) <= Number(total))
  return is_enable_rand_fee === 1 && Number(total) && reached ? hintOf(reached.rand_max) : ''
}

/** For several goods at once only the first step counts, and only above it. */
export function batchReductionHint({ is_enable_rand_fee, condition = [] }: ReductionRule, total: Amount) {
  const [first] = condition
  return is_enable_rand_fee && first && Number(total) > Number(first.total_price)
    ? hintOf(first.rand_max)
    : ''
}

export function quantityProblem({ min_replenish }: Pick<StockGoods, 'min_replenish'>, typed: string) {
  if (!typed) return '数量不能为空'
  const least = min_replenish || 1
  return Number(typed) < least ? `该商品的补货数量最低为${least}件` : undefined
}
