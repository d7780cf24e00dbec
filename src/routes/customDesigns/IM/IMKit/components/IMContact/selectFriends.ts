import { openDialog } from '@/platform/dialogs'
import SelectFriend from './SelectFriend.vue'

/** Somebody, or a group, to choose. */
export interface Choosable {
  id: string
  name: string
  avatar: string
}

export interface SelectOptions {
  title: string
  userList: Choosable[]
  isNeedSearch?: boolean
  /** Only one can be chosen. */
  isRadio?: boolean
}

/** Opens the friend picker over the page that asks; answers who was chosen, nobody when the person goes back. */
export async function selectFriends(options: SelectOptions) {
  return (await openDialog<Choosable[]>(SelectFriend, { ...options })) ?? []
}
