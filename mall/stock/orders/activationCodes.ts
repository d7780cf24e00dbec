import type { OrderRecord } from '@/utils/api/records/order'
import { slice, type Mall } from '../../engine'
import { firstPurifier, purifiers } from '../goods/purifiers'
import type { Order } from './orders'

/** The codes that have activated a purifier. */
export const usedCodes = slice(() => new Set<string>())

const isPurifier = (goodsId: number) => purifiers[goodsId - firstPurifier] !== undefined

/** One for each purifier of a paid order. */
export function activationCodes({ id, paidAt, price }: Order) {
  const bought = price.lines.reduce((sum, { goodsId, count }) => sum + (isPurifier(goodsId) ? count : 0), 0)
  return Array.from({ length: paidAt ? bought : 0 }, (_, index) => `RO-${id}-${index + 1}`)
}

/** What an order of purifiers tells besides. */
export function purifierFields(order: Order, mall: Mall): Partial<OrderRecord> {
  const codes = activationCodes(order)
  if (!codes.length) return {}
  const isUsed = (code: string) => mall.of(usedCodes).has(code)
  return {
    WaterPurifier: {
      is_show: 1,
      activate_code: codes.map((code) => ({ code, status: isUsed(code) ? 0 : 1 })),
    },
  }
}
