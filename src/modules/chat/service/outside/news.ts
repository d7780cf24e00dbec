import TencentCloudChat, {
  type ChatSDK,
  type Conversation as OutsideConversation,
  type Friend,
  type FriendApplication as OutsideApplication,
  type Group,
  type Message as OutsideMessage,
  type Profile,
} from '@tencentcloud/lite-chat/professional'
import type { ChatNews, HearChat } from '../service'
import { ask, heard } from './asking'
import { conversationOf, friendOf, groupOf, messageOf, userOf } from './records'
import { typingOf } from './sending'

const { EVENT, TYPES } = TencentCloudChat

/** Why somebody is no longer in a group: removed, dissolved, left. */
const leavings = [4, 5, 8]
const hasLeft = 8

const endings: Record<string, ChatNews['loggedOut']> = {
  [TYPES.KICKED_OUT_USERSIG_EXPIRED]: 'expired',
  [TYPES.KICKED_OUT_MULT_DEVICE]: 'elsewhere',
  [TYPES.KICKED_OUT_MULT_ACCOUNT]: 'elsewhere',
}

interface GroupNotice {
  operationType: number
  groupProfile?: { groupID: string }
}

interface Status {
  userID: string
  statusType: number
}

/** Passes on what the package tells by itself. */
export function followChat(chat: ChatSDK, hear: HearChat) {
  let conversations: OutsideConversation[] = []
  /** Absent until they are known. */
  let groupIDs: Set<string> | undefined
  const leftBy = new Map<string, number>()
  const statuses: Record<string, number> = {}

  function operationType(conversationID: string) {
    const groupID = conversationID.slice(5)
    if (!conversationID.startsWith('GROUP') || !groupIDs || groupIDs.has(groupID)) return 0
    return leftBy.get(groupID) ?? hasLeft
  }
  const recordOf = (one: OutsideConversation) => conversationOf(one, operationType(one.conversationID))

  function hearConversations(list: OutsideConversation[]) {
    conversations = list.filter(({ type }) => type === TYPES.CONV_C2C || type === TYPES.CONV_GROUP)
    hear('conversations', conversations.map(recordOf))
  }
  function hearGroups(list: Group[]) {
    groupIDs = new Set(list.map(({ groupID }) => groupID))
    hear('groupList', list.map(groupOf))
    hearConversations(conversations)
  }
  function hearStatuses(list: Status[]) {
    for (const { userID, statusType } of list) statuses[userID] = statusType
    hear('userStatusList', { ...statuses })
  }
  async function followStatuses(userIDList: string[]) {
    if (!userIDList.length) return
    await chat.subscribeUserStatus({ userIDList })
    const { successUserList } = await ask<{ successUserList: Status[] }>(chat.getUserStatus({ userIDList }))
    hearStatuses(successUserList)
  }
  function hearFriends(list: Friend[]) {
    hear('friendList', list.map(friendOf))
    // Not every plan of the service tells who is online.
    followStatuses(list.map(({ userID }) => userID)).catch(() => {})
  }
  function hearApplications(news: { friendApplicationList: OutsideApplication[]; unreadCount: number }) {
    const received = news.friendApplicationList.filter(
      ({ type }) => type === TYPES.SNS_APPLICATION_SENT_TO_ME,
    )
    const records = received.map(({ wording, time, ...user }) => ({ ...userOf(user), wording, time }))
    hear('friendApplicationList', records)
    hear('friendApplicationUnreadCount', news.unreadCount)
  }
  async function hearBlocked(userIDList: string[]) {
    const profiles = userIDList.length ? await ask<Profile[]>(chat.getUserProfile({ userIDList })) : []
    hear('userBlacklist', profiles.map(userOf))
  }
  /** Of a recalled message that it hasn't loaded the package tells little more than the id. */
  const hearMessages = (messages: OutsideMessage[]) =>
    hear(
      'messages',
      messages.filter(({ type }) => type).map((one) => messageOf(one)),
    )
  function hearNotice({ operationType: reason, groupProfile }: GroupNotice) {
    if (!leavings.includes(reason) || !groupProfile) return
    leftBy.set(groupProfile.groupID, reason)
    hearConversations(conversations)
  }
  function hearReceived(messages: OutsideMessage[]) {
    const kept = messages.filter((message) => {
      if (message.type === TYPES.MSG_GRP_SYS_NOTICE) {
        hearNotice(message.payload)
        return false
      }
      const isTyping = typingOf(message)
      if (isTyping !== undefined) hear('typing', { userID: message.from, isTyping })
      return isTyping === undefined
    })
    hearMessages(kept)
  }
  const hearReceipts = (receipts: { messageID: string }[]) =>
    hearMessages(receipts.flatMap(({ messageID }) => chat.findMessage(messageID) ?? []))
  const hearNetwork = ({ state }: { state: ChatNews['network'] }) => hear('network', state)
  /** A login that is refused counts as an end of it, too. */
  let isIn = false
  function hearKickedOut({ type }: { type: string }) {
    if (!isIn) return
    stop()
    hear('loggedOut', endings[type] ?? 'byService')
  }

  const handlers: [name: string, handle: (data: never) => unknown][] = [
    [EVENT.CONVERSATION_LIST_UPDATED, hearConversations],
    [EVENT.MESSAGE_RECEIVED, hearReceived],
    [EVENT.MESSAGE_MODIFIED, hearMessages],
    [EVENT.MESSAGE_REVOKED, hearMessages],
    [EVENT.MESSAGE_READ_BY_PEER, hearMessages],
    [EVENT.MESSAGE_READ_RECEIPT_RECEIVED, hearReceipts],
    [EVENT.GROUP_LIST_UPDATED, hearGroups],
    [EVENT.FRIEND_LIST_UPDATED, hearFriends],
    [EVENT.FRIEND_APPLICATION_LIST_UPDATED, hearApplications],
    [EVENT.BLACKLIST_UPDATED, (userIDs: string[]) => void hearBlocked(userIDs).catch(() => {})],
    [EVENT.USER_STATUS_UPDATED, hearStatuses],
    [EVENT.NET_STATE_CHANGE, hearNetwork],
    [EVENT.KICKED_OUT, hearKickedOut],
  ]
  const listeners = handlers.map(([name, handle]) => {
    const listener = ({ data }: { data: never }) => void handle(data)
    chat.on(name, listener)
    return () => chat.off(name, listener)
  })

  function stop() {
    for (const end of listeners) end()
  }

  async function fetchConversations() {
    const { conversationList, isSyncCompleted } = await ask<{
      conversationList: OutsideConversation[]
      isSyncCompleted: boolean
    }>(chat.getConversationList())
    // Before the service has told of any, the list is empty.
    if (conversationList.length || isSyncCompleted) hearConversations(conversationList)
    else await heard(chat, EVENT.CONVERSATION_LIST_UPDATED)
  }
  /** The lists as they are after the login; what the service's plan lacks stays empty. */
  async function fetchLists(userID: string) {
    isIn = true
    hear('userProfile', { userID, nick: '', avatar: '' })
    await fetchConversations()
    await Promise.allSettled([
      ask<Profile>(chat.getMyProfile()).then((profile) => hear('userProfile', userOf(profile))),
      ask<{ groupList: Group[] }>(chat.getGroupList()).then(({ groupList }) => hearGroups(groupList)),
      ask<Friend[]>(chat.getFriendList()).then(hearFriends),
      ask<string[]>(chat.getBlacklist()).then(hearBlocked),
      ask<Parameters<typeof hearApplications>[0]>(chat.getFriendApplicationList()).then(hearApplications),
    ])
  }
  return { recordOf, fetchLists, stop }
}
