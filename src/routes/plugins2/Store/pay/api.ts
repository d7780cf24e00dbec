import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface PaidOrder {
  /** How long an order that isn't paid yet still can be. */
  remaining_seconds?: number
}

export const payResultApi = addonApi('store/v1/store', {
  order: get<{ trade_id: string }, PaidOrder>('pay-success-order-info', { numbers: ['remaining_seconds'] }),
})
