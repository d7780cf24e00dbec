import { logInFirst } from '@/utils/server/failure'
import type { EntryHooks } from '@/decorate/entryHooks'
import { storedText } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { keepInviter } from '@/store/inviter'

export const inviterApi = addonApi('gravenel/v1', {
  bind: get<{ pid: number | string }, null>('default/proffer-user'),
})

/** Who invited the person into the partner programme, until the server has bound them. */
const inviterEntry = storedText('gravenel_pid')

async function bindInviter(invitedBy = '') {
  if (Number(invitedBy)) {
    inviterEntry.set(invitedBy)
    keepInviter(invitedBy)
  }
  const pid = inviterEntry.get()
  if (!Number(pid)) return
  const { code, msg } = await inviterApi.bind.reply({ pid })
  if (code !== logInFirst) inviterEntry.remove()
  toast(msg)
}

export default {
  homeOpened: ({ query }) => bindInviter(query.gravenelId),
  loggedIn: () => bindInviter(),
} satisfies EntryHooks
