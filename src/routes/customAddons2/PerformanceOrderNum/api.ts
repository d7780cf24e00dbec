/*
 * Describes the one request for the order count; its reply may be null or lack either field.
 */
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface OrderCount {
  /** 0: the add-on is off. */
  is_enable?: number | boolean | ''
  performance?: number
}

export const performanceOrderNumApi = coreApi('performance-order-num/v1/default', {
  numbers: ['performance'],
  detail: get<{}, OrderCount | null>('detail'),
})
