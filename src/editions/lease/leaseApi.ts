import type { ActivityPreview, CreatedOrder, SubmitRequest, Transaction } from '@/utils/api/records/checkout'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** What a person has of leases; a figure that they don't have yet may be missing. */
export interface LeaseAccount {
  /** How often the person may still take part. */
  num?: number
  /** How many such rights are theirs for good, and how many still depend on orders that may come back. */
  settle_num?: number
  unsettle_num?: number
  commission?: string
  froze_commission?: string
  score?: number
}

interface LeasePreview extends ActivityPreview {
  /** Asks whether the buyer takes part in the activity. */
  comconfirm_content?: string
}

/** The lease backend, which several add-ons sell through. */
export const leaseApi = coreApi('lease/v1', {
  order: {
    preview: post<SubmitRequest, LeasePreview>('order/preview'),
    create: post<SubmitRequest, CreatedOrder>('order/create'),
    close: post<{ order_id: number[] }, { transaction?: Transaction } | null>('order/close-order'),
  },
  account: get<{}, LeaseAccount>('user/get-user-data'),
})
