import { balanceName, scoreName } from '@/utils/values/money'
import { SudokuPrizeType } from './api'

/** What a prize is called that the mall has given no name. */
export function prizeTypeName(type: number) {
  const names: Record<number, string> = {
    [SudokuPrizeType.score]: scoreName(),
    [SudokuPrizeType.balance]: balanceName(),
    [SudokuPrizeType.coupon]: '优惠券',
    [SudokuPrizeType.goods]: '商品',
    [SudokuPrizeType.none]: '谢谢参与',
  }
  return names[type] ?? '奖品'
}
