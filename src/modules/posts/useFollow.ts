import { toast } from '@/platform/toast'
import { mallApi } from '@/utils/api'
import { requireLogin } from '@/utils/session/session'
import { turnRound } from '@/utils/server/sendOnce'
import { useSubmit } from '@/utils/session/useSubmit'
import { profileApi } from './profileApi'
import { changeFollow } from './records'

interface Followed {
  user_id: number
  /** 1: the person who asks follows this one. */
  is_follow: number
}

const setFollow = turnRound(
  (follow_id) => mallApi.public.follow({ follow_id }),
  async (user_id) => (await profileApi.detail({ user_id })).is_follow === 1,
)

/** Follows somebody, or no longer; their posts tell it. `changed` hears when the mall has taken it. */
export function useFollow<Person extends Followed>(changed?: (person: Person, follows: boolean) => void) {
  return useSubmit(async (person: Person) => {
    if (!requireLogin()) return
    const follows = !person.is_follow
    await setFollow(person.user_id, follows)
    toast(follows ? '已关注' : '已取消关注')
    changeFollow(person.user_id, follows)
    changed?.(person, follows)
  })
}
