import type { GoodsSort } from '@/utils/api/records/goods'

export interface SortChoice {
  type: GoodsSort
  /** Counts for prices only: the cheapest first. */
  isRising: boolean
}

/** Tapping the price again turns its order round; every other sort leaves it at the cheapest first. */
export function nextSort({ isRising }: SortChoice, type: GoodsSort): SortChoice {
  return { type, isRising: type === 'price' ? !isRising : true }
}
