import type { PageList } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

interface SignRecord {
  id: number
  name: string
  mobile: string
  id_card: string | number
  /** Above 0 for the one that withdrawals go to. */
  is_default: number
}

interface SignList extends PageList<SignRecord> {
  /** HTML, as is `common_problem`. */
  rule: string
  common_problem: string
}

interface Signer {
  name: string
  id_card: string
}

export const pastruneApi = coreApi('pastrune/v1/default', {
  signList: get<{ page: number }, SignList>('sign-list'),
  setDefault: post<{ id: number }, null>('set-default-sign'),
  /** Who has begun to sign and not finished; nobody when empty. */
  waiting: get<{}, Partial<Signer> | null>('wait-check-sign'),
  /** `url` is the page of the outside platform on which a person signs who hasn't yet. */
  sign: post<Signer, { is_sign: boolean; url?: string }>('sign'),
})
