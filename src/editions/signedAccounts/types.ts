import type { PageList } from '@/utils/api/records/page'
import type { PageRequest } from '@/utils/server/pagedReply'

/** What a row shows of an account. */
export interface SignedAccount {
  name: string
  mobile: string
  /** The last digits of its card or ID number: the rest is hidden. */
  ending: string
  isDefault: boolean
}

export interface SigningNotes {
  /** HTML of the mall. */
  html?: string
  picture?: string
}

export interface Identified {
  id: number
}

export interface SignedAccountsFrame {
  /** The whole list comes with one reply. */
  unpaged?: boolean
  makeDefault: (account: Identified) => Promise<unknown>
  /** The page that signs a further account. */
  newAccountPage: string
}

export interface AccountList extends PageList<SignedAccount & Identified> {
  notes?: SigningNotes
}

export interface SignedAccountsProps extends SignedAccountsFrame {
  load: (request: PageRequest) => Promise<AccountList>
}
