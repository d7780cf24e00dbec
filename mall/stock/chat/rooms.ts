import {
  type ChatGroup,
  type ChatUser,
  type GroupMember,
  type Message,
  type MessageElement,
  type Quote,
  type RecordedMessage,
  conversationIDOf,
  groupConversationIDOf,
} from '@/modules/chat/records'
import type { ChatNews } from '@/modules/chat/service/service'
import type { Mall } from '../../engine'
import { members, people } from '../people/people'

/** The chat service of the demo mall: what people have written, and what each of them sees of it. */

export type Said = MessageElement & {
  ID: string
  from: string
  /** In seconds. */
  time: number
  atUserList: string[]
  quote?: Quote
  mark?: string
  isRevoked: boolean
  /** Who of a group has told that they have read it; absent where nobody asked. */
  readBy?: Set<string>
  /** Who has deleted it for themselves. */
  hiddenFor: Set<string>
}

/** One person in a chat. */
export interface Seat {
  /** How many of the chat's messages they have seen. */
  seen: number
  isPinned: boolean
  isMuted: boolean
  /** Above 0 once they are out of the group. */
  operationType: number
}

export interface Room {
  group?: ChatGroup
  seats: Map<string, Seat>
  messages: Said[]
}

/** What one person has arranged with others. */
export interface Contacts {
  friends: Map<string, { remark: string }>
  blocked: Set<string>
  applications: Map<string, { wording: string; time: number }>
  unreadApplications: number
}

/** Read when it is fetched, so that it tells the latest. */
interface Waiting {
  to: string
  read: () => Partial<Pick<ChatNews, 'messages' | 'typing'>>
}

const seat = (): Seat => ({ seen: 0, isPinned: false, isMuted: false, operationType: 0 })

/** The account of the mall's customer service. */
export const customerService: ChatUser = {
  userID: 'service',
  nick: '商城客服',
  avatar: '/static/avatar/service.svg',
}

/** Who hasn't asked for news that long, in ms, is off. */
const onlineMs = 5000

export class Chats {
  readonly rooms: Room[] = []
  readonly records = new Map<string, RecordedMessage[]>()
  private readonly contacts = new Map<string, Contacts>()
  private readonly waiting: Waiting[] = []
  private readonly lastSeen = new Map<string, number>()
  private signNumber = 1

  constructor(readonly mall: Mall) {}

  // --- logins ---

  /** Holds until `expireSigns`, also when the demo mall has started anew. */
  signOf(userID: string) {
    return `demo-sign-${userID}-${this.signNumber}`
  }
  expireSigns() {
    this.signNumber += 1
  }
  noteSeen(userID: string) {
    this.lastSeen.set(userID, this.mall.now())
  }
  isOnline(userID: string) {
    return userID === customerService.userID || this.mall.now() - (this.lastSeen.get(userID) ?? 0) < onlineMs
  }

  // --- people ---

  profile(userID: string): ChatUser | undefined {
    if (userID === customerService.userID) return customerService
    const person = this.mall.of(people).byId(Number(userID))
    const { nickname, avatar_url } = person ?? members.find(({ id }) => String(id) === userID) ?? {}
    return nickname === undefined ? undefined : { userID, nick: nickname, avatar: avatar_url ?? '' }
  }
  nameOf(userID: string) {
    return this.profile(userID)?.nick ?? userID
  }
  contactsOf(userID: string) {
    const known = this.contacts.get(userID)
    if (known) return known
    const none: Contacts = {
      friends: new Map(),
      blocked: new Set(),
      applications: new Map(),
      unreadApplications: 0,
    }
    this.contacts.set(userID, none)
    return none
  }
  befriend(one: string, other: string) {
    this.contactsOf(one).friends.set(other, { remark: '' })
    this.contactsOf(other).friends.set(one, { remark: '' })
  }
  block(by: string, other: string) {
    const { blocked, friends } = this.contactsOf(by)
    blocked.add(other)
    friends.delete(other)
  }

  // --- rooms ---

  between(one: string, other: string) {
    const found = this.rooms.find(
      ({ group, seats }) =>
        !group && seats.has(one) && seats.has(other) && seats.size === new Set([one, other]).size,
    )
    return found ?? this.open([one, other])
  }
  open(userIDs: string[], group?: ChatGroup) {
    const room: Room = { group, seats: new Map(userIDs.map((id) => [id, seat()])), messages: [] }
    this.rooms.push(room)
    return room
  }
  groupRoom(groupID: string) {
    return this.rooms.find(({ group }) => group?.groupID === groupID)
  }
  /** The chat as this person names it; one between two begins when it is first asked for. */
  room(userID: string, conversationID: string) {
    if (conversationID.startsWith('GROUP')) return this.groupRoom(conversationID.slice(5))
    const partner = conversationID.slice(3)
    return this.profile(partner) && this.between(userID, partner)
  }
  conversationID(room: Room, userID: string) {
    if (room.group) return groupConversationIDOf(room.group.groupID)
    return conversationIDOf([...room.seats.keys()].find((id) => id !== userID) ?? userID)
  }
  seat(room: Room, userID: string) {
    const known = room.seats.get(userID) ?? seat()
    room.seats.set(userID, known)
    return known
  }
  /** Who gets what is written there. */
  present(room: Room) {
    return [...room.seats].filter(([, { operationType }]) => !operationType).map(([userID]) => userID)
  }
  membersOf(room: Room): GroupMember[] {
    return this.present(room).map((userID) => ({
      ...(this.profile(userID) ?? { userID, nick: '', avatar: '' }),
      nameCard: '',
      role: room.group?.ownerID === userID ? 'Owner' : 'Member',
    }))
  }

  /** Somebody writes; the others are told. Tests and seeds use it as the service does. */
  say(
    room: Room,
    from: string,
    element: MessageElement,
    more: Partial<Pick<Said, 'ID' | 'time' | 'atUserList' | 'quote' | 'mark' | 'readBy'>> = {},
  ) {
    const said: Said = {
      ID: `${from}-${this.mall.nextId()}`,
      time: Math.floor(this.mall.now() / 1000),
      atUserList: [],
      isRevoked: false,
      hiddenFor: new Set(),
      ...more,
      from,
      ...element,
    }
    room.messages.push(said)
    const mine = this.seat(room, from)
    mine.seen = room.messages.length
    this.tellMessage(room, said)
    return said
  }

  /** The message as this person sees it. */
  seenBy(userID: string, room: Room, said: Said): Message {
    const { readBy, hiddenFor, ...kept } = said
    const { nick = '', avatar = '' } = this.profile(said.from) ?? {}
    const others = [...room.seats].filter(([id]) => id !== said.from)
    const place = room.messages.indexOf(said)
    return {
      ...kept,
      conversationID: this.conversationID(room, userID),
      flow: said.from === userID ? 'out' : 'in',
      status: 'success',
      progress: 1,
      nick,
      avatar,
      isDeleted: hiddenFor.has(userID),
      isPeerRead: !room.group && others.some(([, { seen }]) => seen > place),
      ...(readBy && {
        readReceiptInfo: { readCount: readBy.size, unreadCount: this.present(room).length - 1 - readBy.size },
      }),
    }
  }

  // --- news ---

  tell(to: string, read: Waiting['read']) {
    this.waiting.push({ to, read })
  }
  tellMessage(room: Room, said: Said) {
    for (const userID of this.present(room))
      this.tell(userID, () => ({ messages: [this.seenBy(userID, room, said)] }))
  }
  /** What this person wasn't told yet, and the number to ask with next; nothing for who has just come (-1). */
  newsFor(userID: string, from: number) {
    const news = from < 0 ? [] : this.waiting.slice(from).filter(({ to }) => to === userID)
    return { next: this.waiting.length, news: news.map(({ read }) => read()) }
  }
}
