import { startLoading } from '@/platform/loading'
import { onBackPress, relaunch } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { signOut } from '@/utils/session/session'
import { useSubmit } from '@/utils/session/useSubmit'

/** Logs the person out once the mall has; until it answers they can't leave the page, or another would close under them. */
export function useSignOut() {
  const { submit, busy } = useSubmit(async () => {
    const unlock = startLoading(undefined, { locks: true })
    try {
      await mallApi.default.logout({}, { showDone: true })
    } finally {
      unlock()
    }
    leave()
  })
  onBackPress(() => busy.value)
  return { submit, busy }
}

/** Nothing of the person stays: neither on the phone nor in the pages that were open. */
export function leave() {
  signOut()
  relaunch(useRootStore().indexPageUrl)
}
