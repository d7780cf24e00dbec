/*
 * Answers one user's chat requests against a `Chats` that other accounts can share, so what one
 * person writes or changes is what the others read. `chatAccount` hands out an account only for a
 * matching signature. Requests mostly turn a conversation ID into a room, run their checks, change
 * the shared room, seat or contacts, and queue news for whoever is concerned. Nothing is pushed: a
 * client calls `news` again and again and passes back the `next` number it got last. Queued news
 * are functions run at fetch time, so they show the state of that moment.
 */
import {
  type ChatGroup,
  type ChatUser,
  type Conversation,
  type FriendApplication,
  type Message,
  type MessageElement,
  type PayloadOf,
  type RecordedMessage,
  conversationIDOf,
  groupConversationIDOf,
} from '@/modules/chat/records'
import type { ChatNews, ChatRequests } from '@/modules/chat/service/service'
import type { DemoLists, DemoMessage } from '@/modules/chat/service/demoApi'
import { refuse } from '../../engine'
import { customerService, type Chats, type Room, type Said } from './rooms'

const pageSize = 20
const membersPage = 10
/** Beyond that nobody can take back what they have written. */
const revokeSeconds = 120

/** Texts and files that the service itself doesn't let through; so that both can be tried. */
const forbidden = /违禁/

/** What one person can ask of the demo mall's chat service. */
export class ChatAccount implements ChatRequests {
  constructor(
    private readonly all: Chats,
    readonly userID: string,
  ) {}

  /**
   * Contacts are created empty on first use, so this is never undefined. It is the stored object
   * itself: writing to it changes what others find too.
   */
  private get mine() {
    return this.all.contactsOf(this.userID)
  }
  /**
   * In seconds, like `Said.time`, while the mall's clock runs in milliseconds.
   */
  private get now() {
    return Math.floor(this.all.mall.now() / 1000)
  }
  private user(userID: string) {
    return this.all.profile(userID) ?? refuse('用户不存在', 20003)
  }
  /**
   * Looking up a chat between two opens it if it doesn't exist yet, even for a mere read. The
   * refusal is left for unknown groups and for partners without a profile. Whether the user is
   * still in a group isn't checked here.
   */
  private room(conversationID: string): Room {
    return this.all.room(this.userID, conversationID) ?? refuse('会话不存在', 10010)
  }
  private seat(conversationID: string) {
    return this.all.seat(this.room(conversationID), this.userID)
  }
  /**
   * Returns the stored message, not the view a client holds, so callers can change it for
   * everybody.
   */
  private said(message: Pick<Message, 'conversationID' | 'ID'>) {
    const room = this.room(message.conversationID)
    const said = room.messages.find(({ ID }) => ID === message.ID) ?? refuse('消息不存在', 20024)
    return { room, said }
  }
  /**
   * Leaves out what this person has deleted; revoked messages stay in.
   */
  private shown(room: Room) {
    return room.messages.filter(({ hiddenFor }) => !hiddenFor.has(this.userID))
  }
  private seen = (room: Room, said: Said) => this.all.seenBy(this.userID, room, said)

  // --- what is told by itself ---

  private record(room: Room): Conversation {
    const conversationID = this.all.conversationID(room, this.userID)
    const { seen, isMuted, isPinned, operationType } = this.all.seat(room, this.userID)
    // `seen` counts from the start of the room's full list, hidden messages included, so it must
    // be applied to `room.messages` and not to `shown`. With 10 messages, `seen` at 7 and one of
    // the last three written by the user, 2 are unread.
    const unread = room.messages.slice(seen).filter(({ from }) => from !== this.userID)
    const last = this.shown(room).at(-1)
    // Cuts off the three-character prefix of a chat between two; for a group the result goes
    // unused.
    const partner = conversationID.slice(3)
    return {
      conversationID,
      type: room.group ? 'GROUP' : 'C2C',
      ...(room.group ? { groupProfile: this.groupRecord(room) } : { userProfile: this.friend(partner) }),
      operationType,
      unreadCount: unread.length,
      isMuted,
      isPinned,
      groupAtInfoList: unread
        .filter(({ atUserList }) => atUserList.includes(this.userID))
        .map(() => ({ isAll: false })),
      ...(last && { lastMessage: this.seen(room, last) }),
    }
  }
  /**
   * The stored `memberCount` is overwritten with the number of people present, so it follows
   * joining and quitting.
   */
  private groupRecord(room: Room): ChatGroup {
    if (!room.group) throw new Error('a chat between two is no group')
    return { ...room.group, memberCount: this.all.present(room).length }
  }
  /**
   * Also serves for people who are no friends; their `remark` is then undefined.
   */
  private friend(userID: string): ChatUser {
    return { ...this.user(userID), remark: this.mine.friends.get(userID)?.remark }
  }
  private isIn = (room: Room) => this.all.present(room).includes(this.userID)

  lists(): DemoLists {
    const { friends, blocked, applications, unreadApplications } = this.mine
    const mine = this.all.rooms.filter(({ seats }) => seats.has(this.userID))
    const friendList = [...friends.keys()].map((id) => this.friend(id))
    // Opening a chat is not enough to list it: at least one message must be visible to this
    // person. A group they have left stays here with its old messages, but drops out of
    // `groupList`, which asks for `isIn`.
    const conversations = mine.filter((room) => this.shown(room).length).map((room) => this.record(room))
    // The filter above guarantees a last message, so the 0 only satisfies the type. Times order
    // the chats within the pinned ones and within the rest.
    const timeOf = ({ lastMessage }: Conversation) => lastMessage?.time ?? 0
    return {
      userProfile: this.user(this.userID),
      conversations: conversations.sort(
        (one, other) => Number(other.isPinned) - Number(one.isPinned) || timeOf(other) - timeOf(one),
      ),
      groupList: mine.filter((room) => room.group && this.isIn(room)).map((room) => this.groupRecord(room)),
      friendList,
      userBlacklist: [...blocked].map((id) => this.user(id)),
      friendApplicationList: [...applications].map(([id, application]): FriendApplication => ({
        ...this.user(id),
        ...application,
      })),
      friendApplicationUnreadCount: unreadApplications,
      userStatusList: Object.fromEntries(
        friendList.map(({ userID }) => [userID, this.all.isOnline(userID) ? 1 : 2]),
      ),
    }
  }
  /**
   * Each call marks the user as online and puts the complete lists ahead of the queued news, even
   * when nothing has happened. Calling it regularly is therefore what keeps somebody online.
   */
  news(from: number): { next: number; news: Partial<ChatNews>[] } {
    this.all.noteSeen(this.userID)
    const { next, news } = this.all.newsFor(this.userID, from)
    return { next, news: [this.lists(), ...news] }
  }

  // --- chats ---

  async conversation(conversationID: string) {
    return this.record(this.room(conversationID))
  }
  async setMessageRead(conversationID: string) {
    const room = this.room(conversationID)
    const seat = this.all.seat(room, this.userID)
    // Must be taken before `seen` moves, as the slice would be empty afterwards. The news told
    // below is worked out when fetched and so finds the new `seen`, which turns `isPeerRead` to
    // true.
    const news = room.messages.slice(seat.seen)
    seat.seen = room.messages.length
    // Who wrote them sees that they were read.
    if (!room.group) for (const said of news) this.all.tellMessage(room, said)
  }
  async pinConversation(conversationID: string, isPinned: boolean) {
    this.seat(conversationID).isPinned = isPinned
  }
  async muteConversation(conversationID: string, isMuted: boolean) {
    this.seat(conversationID).isMuted = isMuted
  }
  /**
   * Hides the messages for this person only and counts them as seen. Room and seat remain, pin and
   * mute included, so the next message brings the conversation back with nothing but the new part.
   */
  async deleteConversation(conversationID: string) {
    const room = this.room(conversationID)
    for (const said of room.messages) said.hiddenFor.add(this.userID)
    this.all.seat(room, this.userID).seen = room.messages.length
  }

  // --- messages ---

  async messageList(conversationID: string, next: string) {
    const room = this.room(conversationID)
    const shown = this.shown(room)
    // Pages run backwards from the newest message. `next` is the ID of the oldest message already
    // delivered and is itself left out. With 45 messages the first page holds positions 25 to 44,
    // the second 5 to 24 and the third 0 to 4, where `next` comes back empty.
    const end = next ? shown.findIndex(({ ID }) => ID === next) : shown.length
    const start = Math.max(0, end - pageSize)
    return {
      messageList: shown.slice(start, end).map((said) => this.seen(room, said)),
      next: start ? (shown[start]?.ID ?? '') : '',
    }
  }
  async sendMessage({ to, conversationType, messageList, atUserList, quote, mark, ...sent }: DemoMessage) {
    const conversationID = conversationType === 'C2C' ? conversationIDOf(to) : groupConversationIDOf(to)
    const room = this.room(conversationID)
    // Sent again because the reply got lost.
    const arrived = room.messages.find(({ ID }) => ID === sent.ID)
    // Comes before the checks, so a repeated message is neither stored twice nor refused because
    // of something that changed since it arrived.
    if (arrived) return this.seen(room, arrived)
    // `room` also finds groups the user has left, so it is this line that keeps them from writing
    // there.
    if (!this.isIn(room)) refuse('您已不在该群聊中', 10007)
    if (this.all.contactsOf(to).blocked.has(this.userID)) refuse('对方拒绝接收您的消息', 20007)
    if (sent.type === 'text' && forbidden.test(sent.payload.text)) refuse('text refused', 80001)
    if (forbidden.test(sent.fileName ?? '')) refuse('picture refused', 80004)
    // `say` spreads the element last, so whatever stays in `element` is stored and wins over
    // fields of the same name. The receipt wish and the file name are taken out for that reason.
    const { ID, needReadReceipt, fileName: _, ...element } = sent
    // The sender's ID is kept, which is how a repeated message is recognised. `readBy` exists only
    // in groups and only where a receipt was asked for; without it `seenBy` adds no receipt info
    // and `sendReadReceipts` passes the message over.
    const said = this.all.say(room, this.userID, this.kept(element, messageList), {
      ID,
      atUserList,
      quote,
      mark,
      readBy: room.group && needReadReceipt ? new Set() : undefined,
    })
    return this.seen(room, said)
  }
  /** The messages of a record stay at the service. */
  private kept(element: MessageElement, messageList: Message[] = []): MessageElement {
    // A record that brings no messages passes through as it is, payload and all, as other elements
    // do.
    if (element.type !== 'record' || !messageList.length) return element
    const downloadKey = `record-${this.all.mall.nextId()}`
    // Stores copies under a new key, so deleting or revoking the originals later doesn't change
    // the record. A record within it keeps its own `downloadKey` in the payload and is fetched
    // separately.
    this.all.records.set(
      downloadKey,
      messageList.map(({ ID, nick, avatar, time, ...rest }) => ({
        ID,
        nick,
        avatar,
        time,
        messageBody: [{ type: rest.type, payload: rest.payload } as MessageElement],
      })),
    )
    return { type: 'record', payload: { ...element.payload, downloadKey } }
  }
  /**
   * Exactly 120 seconds still pass: what was sent at 1000 can be revoked at 1120 but not at 1121.
   * The content stays stored; only the flag changes, and everybody present is told.
   */
  async revokeMessage(message: Message) {
    const { room, said } = this.said(message)
    if (said.from !== this.userID) refuse('只能撤回自己的消息', 10004)
    if (this.now - said.time > revokeSeconds) refuse('发送时间超过2分钟的消息，不能被撤回', 20016)
    said.isRevoked = true
    this.all.tellMessage(room, said)
  }
  /**
   * Concerns this person's view alone, so only they are told. If one of the messages isn't found,
   * those before it stay deleted.
   */
  async deleteMessages(messages: Message[]) {
    for (const message of messages) {
      const { room, said } = this.said(message)
      said.hiddenFor.add(this.userID)
      this.all.tell(this.userID, () => ({ messages: [this.seen(room, said)] }))
    }
  }
  async recordedMessages({ downloadKey }: PayloadOf<'record'>): Promise<RecordedMessage[]> {
    return this.all.records.get(downloadKey) ?? refuse('聊天记录已过期', 10010)
  }
  /** The demo mall knows no languages: it says what it would have translated. */
  async translateText(text: string, language: string) {
    return `[${language}] ${text}`
  }
  async convertVoiceToText(message: Message) {
    const { said } = this.said(message)
    return said.type === 'voice' ? '明天早上八点，老地方见。' : refuse('只能转换语音消息', 10004)
  }
  /**
   * Skips messages nobody wants a receipt for, the user's own and those already confirmed, so
   * repeating the call is harmless. Only the writer is told, and sees the count as it is when they
   * fetch.
   */
  async sendReadReceipts(messages: Message[]) {
    for (const message of messages) {
      const { room, said } = this.said(message)
      if (!said.readBy || said.from === this.userID || said.readBy.has(this.userID)) continue
      said.readBy.add(this.userID)
      this.all.tell(said.from, () => ({ messages: [this.all.seenBy(said.from, room, said)] }))
    }
  }
  /**
   * `next` is an offset written as text, and an empty one counts as 0. With 23 people asked for,
   * the pages return '10', '20' and ''. Where no receipt was wanted, everybody but the writer
   * counts as not having read.
   */
  async readMembers(message: Message, isRead: boolean, next: string) {
    const { room, said } = this.said(message)
    const others = this.all.present(room).filter((id) => id !== said.from)
    const asked = others.filter((id) => Boolean(said.readBy?.has(id)) === isRead)
    const end = Number(next) + membersPage
    return {
      memberList: asked.slice(Number(next), end).map((id) => this.user(id)),
      next: end < asked.length ? String(end) : '',
    }
  }
  async sendTyping(userID: string, isTyping: boolean) {
    this.all.tell(userID, () => ({ typing: { userID: this.userID, isTyping } }))
  }

  // --- groups and people ---

  async userProfiles(userIDs: string[]) {
    // Unknown IDs are dropped where `friend` alone would refuse the whole request, so the answer
    // can be shorter than the question.
    return userIDs.flatMap((id) => (this.all.profile(id) ? [this.friend(id)] : []))
  }
  async searchGroup(groupID: string) {
    const room = this.all.groupRoom(groupID)
    return room ? this.groupRecord(room) : null
  }
  async groupMembers(groupID: string) {
    return this.all.membersOf(this.room(groupConversationIDOf(groupID)))
  }
  private tip(room: Room, event: 'joined' | 'left') {
    const nick = this.all.nameOf(this.userID)
    const payload = { event, operator: nick, members: [nick], groupName: room.group?.name ?? '' }
    this.all.say(room, this.userID, { type: 'tip', payload })
  }
  async joinGroup(groupID: string) {
    const room = this.room(groupConversationIDOf(groupID))
    const seat = this.all.seat(room, this.userID)
    // Done before the tip, because only those with `operationType` 0 are told of it. Moving `seen`
    // to the end keeps the group's earlier messages from counting as unread.
    Object.assign(seat, { operationType: 0, seen: room.messages.length })
    this.tip(room, 'joined')
    return true
  }
  async quitGroup(groupID: string) {
    const room = this.room(groupConversationIDOf(groupID))
    // Written while the user is still present, so that they get the tip too. The 8 set afterwards
    // is also what the seeded group `quit` has.
    this.tip(room, 'left')
    this.all.seat(room, this.userID).operationType = 8
  }
  /**
   * Returns true if both are friends at once, which happens when the other person had already
   * applied; false means the application waits for an answer.
   */
  async addFriend(userID: string, wording: string) {
    // Called for its refusal alone, before `contactsOf` would create contacts for somebody
    // unknown.
    this.user(userID)
    const theirs = this.all.contactsOf(userID)
    if (theirs.blocked.has(this.userID)) refuse('对方拒绝了您的好友申请', 30525)
    if (this.mine.applications.has(userID)) {
      await this.acceptFriendApplication(userID)
      return true
    }
    // Applying again replaces wording and time but raises the unread count only if no application
    // from this user was waiting.
    if (!theirs.applications.has(this.userID)) theirs.unreadApplications += 1
    theirs.applications.set(this.userID, { wording, time: this.now })
    return false
  }
  /**
   * Ends the friendship on both sides, while `block` removes only the blocker's own entry.
   */
  async deleteFriend(userID: string) {
    this.mine.friends.delete(userID)
    this.all.contactsOf(userID).friends.delete(this.userID)
  }
  async remarkFriend(userID: string, remark: string) {
    const friend = this.mine.friends.get(userID) ?? refuse('对方不是您的好友', 30001)
    friend.remark = remark
  }
  /**
   * Takes the application away by way of the refusal, which also stops anybody who never applied
   * from becoming a friend.
   */
  async acceptFriendApplication(userID: string) {
    await this.refuseFriendApplication(userID)
    this.all.befriend(this.userID, userID)
  }
  async refuseFriendApplication(userID: string) {
    if (!this.mine.applications.delete(userID)) refuse('申请不存在', 30614)
    // Unread ones can't outnumber those left. With 3 applications and 2 unread, the first removal
    // leaves the count at 2, the second brings it to 1.
    this.mine.unreadApplications = Math.min(this.mine.unreadApplications, this.mine.applications.size)
  }
  async setFriendApplicationRead() {
    this.mine.unreadApplications = 0
  }
  async addToBlacklist(userID: string) {
    this.user(userID)
    this.all.block(this.userID, userID)
  }
  /**
   * Doesn't restore the friendship that blocking has ended.
   */
  async removeFromBlacklist(userID: string) {
    this.mine.blocked.delete(userID)
  }
  async customerAccounts() {
    return [customerService]
  }
}

/** Whoever the signature belongs to. */
export function chatAccount(all: Chats, userID: string, sign: string) {
  // Signatures carry a number that `expireSigns` raises, so those given out earlier stop matching.
  return all.signOf(userID) === sign ? new ChatAccount(all, userID) : refuse('UserSig 已过期', 70001)
}
