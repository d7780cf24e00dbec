import { toast } from '@/platform/toast'
import { mallApi } from '@/utils/api'
import { requireLogin } from '@/utils/session/session'
import { useSubmit } from '@/utils/server/useSubmit'
import { changeFollow } from './records'

interface Followed {
  user_id: number
  /** 1: the person who asks follows this one. */
  is_follow: number
}

/** Follows somebody, or no longer; their posts tell it. `changed` hears when the mall has taken it. */
export function useFollow<Person extends Followed>(changed?: (person: Person, follows: boolean) => void) {
  return useSubmit(async (person: Person) => {
    if (!requireLogin()) return
    await mallApi.public.follow({ follow_id: person.user_id })
    const follows = !person.is_follow
    toast(follows ? '已关注' : '已取消关注')
    changeFollow(person.user_id, follows)
    changed?.(person, follows)
  })
}
