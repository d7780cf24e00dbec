import type { RecordContent } from '@/modules/records/types'
import type { HeldGroups, PointProduct, RedeemedOrder } from './api'

export const remainingGroups = ({ num, use_num }: Pick<HeldGroups, 'num' | 'use_num'>) =>
  Math.max(0, num - use_num) || 0

/** What an order holds, to its owner and at the service point alike. */
export const groupOrderRecord = (order: HeldGroups) =>
  ({
    title: `订单编号：${order.order_no ?? '--'}`,
    goods: order.orderDetail && [order.orderDetail],
    figures: [
      { title: '组数', value: order.num },
      { title: '已使用组数', value: order.use_num },
      { title: '剩余组数', value: remainingGroups(order) },
    ],
  }) satisfies RecordContent

/** Groups that are taken of each product, by its id. */
export type TakenGroups = Map<number, number>

export const takenInAll = (taken: TakenGroups) => [...taken.values()].reduce((sum, num) => sum + num, 0)

/** The most that can be taken of a product, beside what is taken of the others. */
export function mostGroups(order: RedeemedOrder, { id, stock }: PointProduct, taken: TakenGroups) {
  const left = remainingGroups(order) - takenInAll(taken) + (taken.get(id) ?? 0)
  return order.product_num ? Math.min(left, stock) : left
}

/** Takes no more than an order allows that was loaded anew. */
export function keepPossible(order: RedeemedOrder, taken: TakenGroups) {
  const wanted = new Map(taken)
  taken.clear()
  for (const product of order.products ?? []) {
    const num = Math.min(wanted.get(product.id) ?? 0, mostGroups(order, product, taken))
    if (num > 0) taken.set(product.id, num)
  }
}
