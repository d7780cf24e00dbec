import type { OrderContent } from '@/modules/orders/types'
import type { PresaleOrder } from '../api'
import { payments, stageText, statusTexts } from '../stages'

export const linesOf = ({ detail = [] }: PresaleOrder) =>
  detail.map(({ goods_attr_name: attr, ...line }) => ({ ...line, attr }))

export function presaleOrder(order: PresaleOrder) {
  const { final, deposit } = payments(order)
  return {
    head: { name: stageText(order) },
    status: { text: statusTexts[order.order_status] },
    goods: linesOf(order),
    total: { delivery: `${final.name}${final.amount}`, words: deposit.name, amount: deposit.amount },
  } satisfies OrderContent
}
