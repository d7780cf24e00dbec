import { defineComponent, h } from 'vue'
import type { PageList } from '@/utils/api/records/page'
import type { PageRequest } from '@/utils/server/pagedReply'
import SignedAccountsPage from './SignedAccountsPage.vue'
import type { Identified, SignedAccount, SignedAccountsFrame, SigningNotes } from './types'

interface SignedAccounts<Row extends Identified, Data> extends SignedAccountsFrame {
  list: (request: PageRequest) => Promise<Data & PageList<Row>>
  account: (row: Row) => SignedAccount
  /** What the mall has to say of signing. */
  notes?: (data: Data) => SigningNotes
}

/** The accounts that a person has signed with an outside platform, of which one receives their withdrawals. */
export function defineSignedAccounts<Row extends Identified, Data>({
  list,
  account,
  notes,
  ...frame
}: SignedAccounts<Row, Data>) {
  async function load(request: PageRequest) {
    const data = await list(request)
    return {
      list: data?.list?.map((row) => ({ id: row.id, ...account(row) })),
      page_count: data?.page_count,
      notes: data && notes?.(data),
    }
  }
  return defineComponent({
    name: 'SignedAccountsPage',
    render: () => h(SignedAccountsPage, { ...frame, load }),
  })
}
