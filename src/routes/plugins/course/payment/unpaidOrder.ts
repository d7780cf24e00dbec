import { storedRecord } from '@/platform/storage'
import type { Amount } from '@/utils/values/money'
import type { CourseOrder } from '../api'

interface UnpaidOrder extends CourseOrder {
  courseId: number
  total: Amount | undefined
  remark: string
  madeAt: number
}

const stored = storedRecord<UnpaidOrder | null>('unpaid_course_order', () => null, { personal: true })
/** The mall closes orders that nobody pays. */
const patienceMs = 900_000

/** The last course that was ordered: its payment may still arrive, so who comes back to it pays the same order. */
export const unpaidOrder = {
  of(courseId: number) {
    const order = stored.get()
    const isOpen = order?.courseId === courseId && Date.now() - order.madeAt < patienceMs
    return isOpen ? order : undefined
  },
  keep(order: Omit<UnpaidOrder, 'madeAt'>) {
    const kept = { ...order, madeAt: Date.now() }
    stored.set(kept)
    return kept
  },
  forget: stored.remove,
}
