import TencentCloudChat, {
  type ChatSDK,
  type Conversation as OutsideConversation,
  type Group,
  type GroupMember as OutsideMember,
  type Message as OutsideMessage,
  type Profile,
} from '@tencentcloud/lite-chat/professional'
import { NoReply } from '@/utils/server/transport'
import type { ChatUser, GroupMember, Message } from '../../records'
import {
  ChatFailure,
  type ChatLogin,
  type ChatRequests,
  type ChatService,
  type ConnectChat,
  type HearChat,
} from '../service'
import { ask } from './asking'
import { followChat } from './news'
import { groupOf, memberOf, messageOf, recordedOf, userOf } from './records'
import { createMessage, known, typingText } from './sending'

/** The outside chat service, through its own package. */

const { EVENT, TYPES } = TencentCloudChat
/** The package would write logins to the log. */
const silent = 4
const membersPage = 100
/** Who was asked to be a friend has to agree first. */
const waitsForFriend = 30539

const patienceMs = 15_000

/** Without a network the package tries for ever. */
const impatience = () =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new NoReply('no reply from the chat service')), patienceMs)
  })

async function logIn(chat: ChatSDK, { user_id, user_sign }: ChatLogin) {
  const ready = new Promise<void>((resolve) => {
    const listener = () => {
      chat.off(EVENT.SDK_READY, listener)
      resolve()
    }
    chat.on(EVENT.SDK_READY, listener)
  })
  await ask(chat.login({ userID: user_id, userSig: user_sign }))
  if (!chat.isReady()) await ready
}

type News = ReturnType<typeof followChat>

function requestsOf(chat: ChatSDK, { recordOf }: News, hear: HearChat): ChatRequests {
  const find = (messages: Message[]) => messages.map((message) => known(chat, message))
  async function userProfiles(userIDList: string[]): Promise<ChatUser[]> {
    return userIDList.length ? (await ask<Profile[]>(chat.getUserProfile({ userIDList }))).map(userOf) : []
  }
  /** The counts of who has read my messages come only when they are asked for, and not with each plan. */
  async function addReceipts(messages: OutsideMessage[]) {
    const mine = messages.filter(({ flow, needReadReceipt }) => flow === 'out' && needReadReceipt)
    if (mine.length) await ask(chat.getMessageReadReceiptList(mine)).catch(() => {})
  }

  return {
    async conversation(conversationID) {
      const { conversation } = await ask<{ conversation: OutsideConversation }>(
        chat.getConversationProfile(conversationID),
      )
      return recordOf(conversation)
    },
    async setMessageRead(conversationID) {
      await ask(chat.setMessageRead({ conversationID }))
    },
    async pinConversation(conversationID, isPinned) {
      await ask(chat.pinConversation({ conversationID, isPinned }))
    },
    async muteConversation(conversationID, isMuted) {
      const messageRemindType = isMuted ? TYPES.MSG_REMIND_ACPT_NOT_NOTE : TYPES.MSG_REMIND_ACPT_AND_NOTE
      const whom = conversationID.startsWith('GROUP')
        ? { groupID: conversationID.slice(5) }
        : { userIDList: [conversationID.slice(3)] }
      await ask(chat.setMessageRemindType({ ...whom, messageRemindType }))
    },
    async deleteConversation(conversationID) {
      await ask(chat.deleteConversation(conversationID))
    },

    async messageList(conversationID, next) {
      const page = await ask<{
        messageList: OutsideMessage[]
        nextReqMessageID: string
        isCompleted: boolean
      }>(chat.getMessageList({ conversationID, ...(next && { nextReqMessageID: next }) }))
      await addReceipts(page.messageList)
      return {
        messageList: page.messageList.map((one) => messageOf(one)),
        next: page.isCompleted ? '' : page.nextReqMessageID,
      }
    },
    async revokeMessage(message) {
      const own = known(chat, message)
      await ask(chat.revokeMessage(own))
      hear('messages', [{ ...messageOf(own), isRevoked: true }])
    },
    async deleteMessages(messages) {
      await ask(chat.deleteMessage(find(messages)))
      hear(
        'messages',
        messages.map((message) => ({ ...message, isDeleted: true })),
      )
    },
    async recordedMessages({ messageList, downloadKey }) {
      if (messageList) return messageList
      const to = { to: '', conversationType: TYPES.CONV_C2C }
      const { payload } = await chat.downloadMergerMessage({ ...to, payload: { downloadKey } })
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
        throw failure
      }
    },
    async groupMembers(groupID) {
      const members: GroupMember[] = []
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
      return status !== String(TYPES.JOIN_STATUS_WAIT_APPROVAL)
    },
    async quitGroup(groupID) {
      await ask(chat.quitGroup(groupID))
    },

    async addFriend(to, wording) {
      const { code } = await ask<{ code?: number }>(
        chat.addFriend({ to, wording, source: 'AddSource_Type_Web', type: TYPES.SNS_ADD_TYPE_BOTH }),
      )
      return code !== waitsForFriend
    },
    async deleteFriend(userID) {
      await ask(chat.deleteFriend({ userIDList: [userID], type: TYPES.SNS_DELETE_TYPE_BOTH }))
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

/** Logs in through the package's `chat`. */
export async function connectThrough(chat: ChatSDK, login: ChatLogin, hear: HearChat): Promise<ChatService> {
  const news = followChat(chat, hear)
  try {
    await Promise.race([logIn(chat, login), impatience()])
    await Promise.race([news.fetchLists(login.user_id), impatience()])
  } catch (failure) {
    news.stop()
    throw failure
  }

  async function send(message: OutsideMessage, work: () => Promise<{ data: { message: OutsideMessage } }>) {
    unsent.set(message.ID, message)
    hear('messages', [{ ...messageOf(message, 0), status: 'unSend' }])
    try {
      const sent = await ask(work())
      unsent.delete(message.ID)
      hear('messages', [messageOf(sent.message)])
    } catch (failure) {
      hear('messages', [{ ...messageOf(message, 0), status: 'fail' }])
      throw failure
    }
  }
  const own: Omit<ChatService, keyof ChatRequests> = {
    async logOut() {
      news.stop()
      unsent.clear()
      await Promise.race([chat.logout(), impatience()])
    },
    async sendMessage(sendable, options) {
      const message = await createMessage(chat, sendable, (progress) =>
        hear('messages', [{ ...messageOf(message, progress), status: 'unSend' }]),
      )
      await send(message, () => chat.sendMessage(message, options))
    },
    async resendMessage(message, options) {
      const failed = unsent.get(message.ID) ?? known(chat, message)
      await send(failed, () => chat.resendMessage(failed, options))
    },
  }
  return { ...requestsOf(chat, news, hear), ...own }
}

export const connectChat: ConnectChat = (login, hear) => {
  const chat = TencentCloudChat.create({ SDKAppID: login.sdk_app_id })
  chat.setLogLevel(silent)
  return connectThrough(chat, login, hear)
}
