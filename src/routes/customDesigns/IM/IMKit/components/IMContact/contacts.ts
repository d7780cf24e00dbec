import { nameOfUser, type ChatGroup, type ChatUser, type FriendApplication } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'
import { pictureOfGroup } from '../../icons'

export interface UserContact {
  kind: 'friend' | 'stranger' | 'blocked' | 'customer' | 'me'
  user: ChatUser
}

/** Somebody or a group, and what they are to me. */
export type Contact =
  | UserContact
  | { kind: 'application'; user: FriendApplication }
  | { kind: 'group' | 'foundGroup'; group: ChatGroup }

export const nameOf = (contact: Contact) =>
  'group' in contact ? contact.group.name || contact.group.groupID : nameOfUser(contact.user)

export const pictureOf = (contact: Contact) =>
  'group' in contact ? pictureOfGroup(contact.group) : contact.user.avatar

export const idOf = (contact: Contact) => ('group' in contact ? contact.group.groupID : contact.user.userID)

/** Whoever was found, as the lists know them. */
export function contactOf(user: ChatUser): Contact {
  const { userProfile, friendList, userBlacklist, friendApplicationList } = useChat()
  const among = (list: ChatUser[]) => list.some(({ userID }) => userID === user.userID)
  const application = friendApplicationList.find(({ userID }) => userID === user.userID)
  if (user.userID === userProfile?.userID) return { kind: 'me', user }
  if (among(userBlacklist)) return { kind: 'blocked', user }
  if (among(friendList)) return { kind: 'friend', user }
  return application ? { kind: 'application', user: application } : { kind: 'stranger', user }
}

/** A group of mine by my own record of it. */
export function contactOfGroup(found: ChatGroup): Contact {
  const mine = useChat().groupList.find(({ groupID }) => groupID === found.groupID)
  return mine ? { kind: 'group', group: mine } : { kind: 'foundGroup', group: found }
}
