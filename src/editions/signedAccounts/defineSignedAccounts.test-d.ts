import type { PageList } from '@/utils/api/records/page'
import { defineSignedAccounts } from './defineSignedAccounts'

// Read by the type check alone: each of these mistakes has to stop a definition from compiling.

interface Signed {
  id: number
  name: string
  mobile: string
  id_card: string
}
declare const list: () => Promise<PageList<Signed> & { rule: string }>
const frame = { list, makeDefault: async () => {}, newAccountPage: './sign' }

defineSignedAccounts({
  ...frame,
  account: ({ name, mobile, id_card }) => ({ name, mobile, ending: id_card, isDefault: false }),
  notes: ({ rule }) => ({ html: rule }),
})

const account = ({ name, mobile }: Signed) => ({ name, mobile, ending: '', isDefault: false })

// @ts-expect-error: the account has no such field
defineSignedAccounts({ ...frame, account: (signed) => ({ ...account(signed), name: signed.card }) })
// @ts-expect-error: a row shows whether it is the default
defineSignedAccounts({ ...frame, account: ({ name, mobile }) => ({ name, mobile, ending: '' }) })
// @ts-expect-error: the reply has no such field
defineSignedAccounts({ ...frame, account, notes: ({ rules }) => ({ html: rules }) })
