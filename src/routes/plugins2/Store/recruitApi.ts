import type { StoreApplication } from '@/utils/api/records/recruitment'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

export const recruitApi = addonApi('store/v1/store-dow-center', {
  /** Binds the person to whoever recommended them. */
  bindRelation: post<{}, null>('bind-relation'),
})

export const storeApplicationApi = coreApi('store/v1/store', {
  enterApply: post<StoreApplication, null>('enter-apply'),
})
