import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import type { AddressRecord, RecognizedAddress } from '@/utils/api/records/account'

/** Changes of the address book; its list and single addresses have entries in the endpoint table. */
export const addressApi = coreApi('v1/user/address', {
  /** A new address has no `id`, or 0. */
  save: post<Omit<AddressRecord, 'id'> & { id?: number }, { id?: number } | null>('save'),
  remove: post<{ id: number }, null>('delete'),
  recognize: post<{ text: string }, RecognizedAddress>('recognize', { once: false }),
})
