/*
 * Offers the chat through the Tencent package. Connecting leaves an earlier login, starts
 * following the package's events, and then logs in and fetches the lists. Requests go out with the
 * package's own ids and records, through `ask` or `done`, and their answers are turned into this
 * app's records. A message being sent is told through `hear` at each change, and stays in `unsent`
 * until it has arrived. That map belongs to the module and not to a connection, so a message that
 * failed with one login can be sent with the next.
 */
import TencentCloudChat, {
  type ChatSDK,
  type Conversation as OutsideConversation,
  type Group,
  type GroupMember as OutsideMember,
  type Message as OutsideMessage,
  type Profile,
} from '@tencentcloud/lite-chat/professional'
import { refusalText } from '@/utils/server/failure'
import type { ChatUser, GroupMember, Message } from '../../records'
import { ChatFailure, type ChatRequests, type ChatService, type ConnectChat, type HearChat } from '../service'
import { ask, done } from './asking'
import { enter, inTime, leave } from './login'
import { followChat } from './news'
import { groupOf, memberOf, messageOf, recordedOf, userOf } from './records'
import { createMessage, known, typingText } from './sending'

/** The outside chat service, through its own package. */

const { TYPES } = TencentCloudChat
/** The package would write logins to the log. */
const silent = 4
const membersPage = 100
/** Who was asked to be a friend has to agree first. */
const waitsForFriend = 30539
/** The service doesn't know them. */
const unknownMember = 2501
/** A chat of which the package has just so many messages at hand counts as complete, though it may not be. */
const messagesPage = 20

/** From which on the package goes back: in groups by number, else by id. */
const placeOf = ({ conversationID, sequence, ID }: OutsideMessage) =>
  conversationID.startsWith('GROUP') ? String(sequence) : ID

type News = ReturnType<typeof followChat>

function requestsOf(chat: ChatSDK, { recordOf }: News, hear: HearChat): ChatRequests {
  // A single message that `known` can't find throws, and then the request is not made for the
  // others either.
  const find = (messages: Message[]) => messages.map((message) => known(chat, message))
  async function userProfiles(userIDList: string[]): Promise<ChatUser[]> {
    // An empty list is answered without a request; `readMembers` passes one when nobody has read a
    // message yet.
    return userIDList.length ? (await ask<Profile[]>(chat.getUserProfile({ userIDList }))).map(userOf) : []
  }
  /** The counts of who has read my messages come only when they are asked for, and not with each plan. */
  async function addReceipts(messages: OutsideMessage[]) {
    // Messages of others, and own ones sent without a receipt, are left out; if none remain,
    // nothing is asked.
    const mine = messages.filter(({ flow, needReadReceipt }) => flow === 'out' && needReadReceipt)
    // A failure is dropped on purpose: the counts are an extra, and the page has to show without
    // them.
    if (mine.length) await ask(chat.getMessageReadReceiptList(mine)).catch(() => {})
  }

  return {
    async conversation(conversationID) {
      try {
        const { conversation } = await ask<{ conversation: OutsideConversation }>(
          chat.getConversationProfile(conversationID),
        )
        return recordOf(conversation)
      } catch (failure) {
        // Just this code gets words of its own; other failures go on unchanged.
        const isUnknown = failure instanceof ChatFailure && failure.code === unknownMember
        throw isUnknown ? new ChatFailure(unknownMember, '对方还没有开通聊天') : failure
      }
    },
    async setMessageRead(conversationID) {
      await ask(chat.setMessageRead({ conversationID }))
    },
    async pinConversation(conversationID, isPinned) {
      await ask(chat.pinConversation({ conversationID, isPinned }))
    },
    async muteConversation(conversationID, isMuted) {
      const messageRemindType = isMuted ? TYPES.MSG_REMIND_ACPT_NOT_NOTE : TYPES.MSG_REMIND_ACPT_AND_NOTE
      // The package wants bare ids: `GROUPg1` becomes `g1`, and `C2C77` becomes `77`.
      const whom = conversationID.startsWith('GROUP')
        ? { groupID: conversationID.slice(5) }
        : { userIDList: [conversationID.slice(3)] }
      await ask(chat.setMessageRemindType({ ...whom, messageRemindType }))
    },
    async deleteConversation(conversationID) {
      await done(chat.deleteConversation(conversationID))
    },

    async messageList(conversationID, next) {
      const page = await ask<{
        messageList: OutsideMessage[]
        nextReqMessageID: string
        isCompleted: boolean
      }>(chat.getMessageList({ conversationID, ...(next && { nextReqMessageID: next }) }))
      // The answer isn't used, so what it brings can show only through the messages turned below.
      // That is why this is awaited first.
      await addReceipts(page.messageList)
      const [first] = page.messageList
      // Both are needed: a page of 7 marked complete ends the chat, while one of 20 marked
      // complete still gets a `next`, and asking with it shows whether there is more.
      const isWhole = page.isCompleted && page.messageList.length < messagesPage
      // The arrow around `messageOf` keeps the index that `map` passes out of its second
      // parameter, the progress. `next` falls back to the place of the oldest message here when
      // the package names none; an empty page without one ends the chat.
      return {
        messageList: page.messageList.map((one) => messageOf(one)),
        next: isWhole ? '' : page.nextReqMessageID || (first ? placeOf(first) : ''),
      }
    },
    async revokeMessage(message) {
      // Looked up before the request, since the same record is needed after it to tell of the
      // change.
      const own = known(chat, message)
      await ask(chat.revokeMessage(own))
      hear('messages', [{ ...messageOf(own), isRevoked: true }])
    },
    async deleteMessages(messages) {
      await ask(chat.deleteMessage(find(messages)))
      // Told after the service has agreed: if it refuses, `ask` throws and the messages stay in
      // view.
      hear(
        'messages',
        messages.map((message) => ({ ...message, isDeleted: true })),
      )
    },
    async recordedMessages({ messageList, downloadKey }) {
      // A record that brings its messages needs no request; the others are fetched by their key.
      if (messageList) return messageList
      const to = { to: '', conversationType: TYPES.CONV_C2C }
      const { payload } = await done(chat.downloadMergerMessage({ ...to, payload: { downloadKey } }))
      return payload.messageList.map(recordedOf)
    },
    async translateText(text, targetLanguage) {
      const { translatedTextList } = await ask<{ translatedTextList: string[] }>(
        chat.translateText({ sourceTextList: [text], sourceLanguage: 'auto', targetLanguage }),
      )
      return translatedTextList.join('')
    },
    async convertVoiceToText(message) {
      return (await ask<{ result: string }>(chat.convertVoiceToText({ message: known(chat, message) })))
        .result
    },
    async sendReadReceipts(messages) {
      await ask(chat.sendMessageReadReceipt(find(messages)))
    },
    async readMembers(message, isRead, next) {
      // The answer holds ids only, so the profiles take a second request. Filter 0 asks for those
      // who have read it, 1 for those who haven't; on the last page the cursor is dropped, as an
      // empty `next` means the end.
      const page = await ask<{
        readUserIDList: string[]
        unreadUserIDList: string[]
        cursor: string
        isCompleted: boolean
      }>(
        chat.getGroupMessageReadMemberList({
          message: known(chat, message),
          filter: isRead ? 0 : 1,
          cursor: next,
          count: membersPage,
        }),
      )
      return {
        memberList: await userProfiles(isRead ? page.readUserIDList : page.unreadUserIDList),
        next: page.isCompleted ? '' : page.cursor,
      }
    },
    async sendTyping(userID, isTyping) {
      // Sent directly and not through `send`, so it is neither told as a message nor kept in
      // `unsent`.
      const message = chat.createCustomMessage({
        to: userID,
        conversationType: TYPES.CONV_C2C,
        payload: { data: typingText(isTyping), description: '', extension: '' },
      })
      await ask(chat.sendMessage(message, { onlineUserOnly: true }))
    },

    userProfiles,
    async searchGroup(groupID) {
      try {
        return groupOf((await ask<{ group: Group }>(chat.searchGroupByID(groupID))).group)
      } catch (failure) {
        // A group that doesn't exist, or that can't be found, is an answer too.
        if (failure instanceof ChatFailure && failure.code) return null
        // Failures with code 0 come here too: they don't count as the answer that there is no such
        // group.
        throw failure
      }
    },
    async groupMembers(groupID) {
      const members: GroupMember[] = []
      // Starts at 0 and goes on with the offset of the last answer until that is 0 or empty. With
      // 100 a page, 250 members take at least three requests.
      let offset: number | string = 0
      do {
        const page: { memberList: OutsideMember[]; offset: number | string } = await ask(
          chat.getGroupMemberList({ groupID, count: membersPage, offset }),
        )
        members.push(...page.memberList.map(memberOf))
        offset = page.offset
      } while (offset)
      return members
    },
    async joinGroup(groupID) {
      const { status } = await ask<{ status: string }>(chat.joinGroup({ groupID }))
      // Any status but waiting counts as being in the group.
      return status !== String(TYPES.JOIN_STATUS_WAIT_APPROVAL)
    },
    async quitGroup(groupID) {
      await ask(chat.quitGroup(groupID))
    },

    async addFriend(to, wording) {
      // Waiting for the other's agreement comes as an answer with a code, not as a failure, so it
      // has to be read from here.
      const { code } = await ask<{ code?: number }>(
        chat.addFriend({ to, wording, source: 'AddSource_Type_Web', type: TYPES.SNS_ADD_TYPE_BOTH }),
      )
      return code !== waitsForFriend
    },
    async deleteFriend(userID) {
      const { failureUserIDList } = await ask<{ failureUserIDList: { code: number }[] }>(
        chat.deleteFriend({ userIDList: [userID], type: TYPES.SNS_DELETE_TYPE_BOTH }),
      )
      // The request can succeed while the person in it is refused, which shows in this list alone.
      // One id was sent, so the first entry is enough.
      const [failure] = failureUserIDList
      if (failure) throw new ChatFailure(failure.code, refusalText)
    },
    async remarkFriend(userID, remark) {
      await ask(chat.updateFriend({ userID, remark }))
    },
    async acceptFriendApplication(userID) {
      await ask(chat.acceptFriendApplication({ userID, type: TYPES.SNS_APPLICATION_AGREE_AND_ADD }))
    },
    async refuseFriendApplication(userID) {
      await ask(chat.refuseFriendApplication({ userID }))
    },
    async setFriendApplicationRead() {
      await ask(chat.setFriendApplicationRead())
    },
    async addToBlacklist(userID) {
      await ask(chat.addToBlacklist({ userIDList: [userID] }))
    },
    async removeFromBlacklist(userID) {
      await ask(chat.removeFromBlacklist({ userIDList: [userID] }))
    },
    // The package names none.
    customerAccounts: async () => [],
  }
}

/** What hasn't arrived, until the person signs out: the package forgets it, and the next login of theirs can send it. */
const unsent = new Map<string, OutsideMessage>()

export const connectChat: ConnectChat = async (login, hear) => {
  const chat = TencentCloudChat.create({ SDKAppID: login.sdk_app_id })
  chat.setLogLevel(silent)
  // Before `followChat`, so that what happens while an earlier login ends isn't told to the new
  // `hear`.
  await leave(chat)
  // Before `enter`, so that events which come during the login are heard.
  const news = followChat(chat, hear)
  try {
    await enter(chat, login)
    await inTime(news.fetchLists(login.user_id))
  } catch (failure) {
    // Without this a failed attempt would go on telling news to a caller who got no service.
    news.stop()
    throw failure
  }

  async function send(message: OutsideMessage, work: () => Promise<{ data: { message: OutsideMessage } }>) {
    // Kept before the attempt, so that a failure leaves something for `resendMessage`. A message
    // sent again just takes its own place under the same `ID`.
    unsent.set(message.ID, message)
    hear('messages', [{ ...messageOf(message, 0), status: 'unSend' }])
    try {
      const sent = await ask(work())
      unsent.delete(message.ID)
      hear('messages', [messageOf(sent.message)])
    } catch (failure) {
      // The failure is both told and thrown: the chat shows it at the message, and the caller can
      // act on it. The entry in `unsent` stays.
      hear('messages', [{ ...messageOf(message, 0), status: 'fail' }])
      throw failure
    }
  }
  const own: Omit<ChatService, keyof ChatRequests> = {
    async logOut() {
      // Both steps come before `leave`, so they are done even if leaving fails: no more news, and
      // nothing unsent left for the next person.
      news.stop()
      unsent.clear()
      await leave(chat)
    },
    async sendMessage(sendable, options) {
      // Reads `message`, which is declared below, so it must not be called before `createMessage`
      // has resolved.
      const tellProgress = (progress: number) =>
        hear('messages', [{ ...messageOf(message, progress), status: 'unSend' }])
      const message = await done(createMessage(chat, sendable, tellProgress))
      await send(message, () => chat.sendMessage(message, options))
    },
    async resendMessage(message, options) {
      // `unsent` comes first because after a new login the package may no longer hold the message;
      // if neither has it, `known` throws.
      const failed = unsent.get(message.ID) ?? known(chat, message)
      await send(failed, () => chat.resendMessage(failed, options))
    },
  }
  return { ...requestsOf(chat, news, hear), ...own }
}
