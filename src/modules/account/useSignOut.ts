import { relaunch } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { signOut } from '@/utils/session'
import { useSubmit } from '@/utils/useSubmit'

/** Logs the person out. The phone forgets them at once, also when the mall can't be told. */
export function useSignOut() {
  return useSubmit(async () => {
    const words = await mallApi.default.logout({}, { showLoading: true }).then(
      ({ msg }) => msg,
      () => '已退出登录',
    )
    toast(words)
    leave()
  })
}

/** Nothing of the person stays: neither on the phone nor in the pages that were open. */
export function leave() {
  signOut()
  relaunch(useRootStore().indexPageUrl)
}
