import { useAppEvent } from '@/utils/page/eventHub'
import { reportFailure } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { isLogin } from '@/utils/session/session'
import { datingApi } from './api'

/** The next page counts only when it has ended: else notices that are just being read would count there still. */
let marking = Promise.resolve()

/** How many notices the member hasn't read. */
export function useUnreadNotices() {
  const isMember = () => isLogin() === 'login'
  const count = useLoad(
    async () => {
      await marking
      return isMember() ? ((await datingApi.unread())?.unread_count ?? 0) : 0
    },
    { isPart: true },
  )
  useAppEvent('loginSuccess', count.load)
  function markRead() {
    if (isMember()) marking = datingApi.markRead().then(() => void (count.data = 0), reportFailure)
  }
  return { count, markRead }
}
