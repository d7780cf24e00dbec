import type { EntryHooks } from '@/decorate/entryHooks'
import { storedText } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { addonApi } from '@/utils/addonApi'
import { get } from '@/utils/contract'

const entryApi = addonApi('gravenel/v1', {
  bindInviter: get<{ pid: string }, null>('default/proffer-user'),
})

/** Who invited the person into the partner programme, until the server has bound them. */
const inviterEntry = storedText('gravenel_pid')
const logInFirst = -1000

async function bindInviter(invitedBy = '') {
  if (Number(invitedBy)) inviterEntry.set(invitedBy)
  const pid = inviterEntry.get()
  if (!Number(pid)) return
  const { code, msg } = await entryApi.bindInviter({ pid })
  if (code !== logInFirst) inviterEntry.remove()
  toast(msg)
}

export default { homeOpened: ({ query }) => bindInviter(query.gravenelId) } satisfies EntryHooks
