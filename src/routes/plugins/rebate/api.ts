import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** What narrows the orders that a member has promoted. */
export interface PromotedTab {
  name: string
  /** None: all of them. */
  search_type?: string
}

export const rebateIndexApi = coreApi('rebate/v1/index', {
  texts: ['search_type'],
  tabs: get<{ rid: number }, PromotedTab[] | null>('get-tab-option'),
  /** HTML. */
  rules: get<{}, { rules: string }>('rules'),
})
