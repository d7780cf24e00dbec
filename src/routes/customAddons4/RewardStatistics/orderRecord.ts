import { orderedGoods } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import type { OrderRow } from './api'

/** An order that brings a reward, or would have. */
export function orderRecord({ order }: OrderRow): RecordContent {
  if (!order) return { lines: { 下单用户: '', 下单时间: '' } }
  return { ...orderedGoods(order), lines: { 下单时间: handleTime(order.created_at) } }
}
