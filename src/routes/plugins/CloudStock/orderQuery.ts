import type { StockOrder } from '@/utils/api/records/cloudStock'

export const orderQuery = { type: '', goods_id: 0, num: '', address_id: 0, remark: '' }

/** One goods item, or with `type` "batch" what lies in the cart, of which the mall knows. */
export function readOrder({ type, goods_id, num }: typeof orderQuery) {
  const isBatch = type === 'batch'
  return {
    goods: isBatch ? {} : ({ goods_id, number: Number(num) } satisfies Partial<StockOrder>),
    missing: () => (isBatch || Number(num) > 0 ? undefined : '数量不能为空'),
  }
}
