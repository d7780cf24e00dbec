import {
  conversationIDOf,
  groupConversationIDOf,
  nameOfConversation,
  nameOfUser,
  type Conversation,
  type Message,
} from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'
import { toast } from '@/platform/toast'
import { forwardMessage, sendUnchecked } from './sending'
import { pictureOfConversation, pictureOfGroup } from '../../icons'
import { briefOf } from '../../messageTexts'
import { selectFriends, type Choosable } from '../IMContact/selectFriends'

/** What has happened to a group, or never arrived, stays where it is. */
export const canForward = ({ status, isRevoked, type }: Message) =>
  status === 'success' && !isRevoked && type !== 'tip'

/** Chats come first, the latest at the top, then who hasn't been written to. */
function receivers() {
  const { conversations, friendList, groupList } = useChat()
  const all: Choosable[] = [
    ...conversations
      .filter(({ operationType }) => !operationType)
      .map((one) => ({
        id: one.conversationID,
        name: nameOfConversation(one),
        avatar: pictureOfConversation(one),
      })),
    ...friendList.map((friend) => ({
      id: conversationIDOf(friend.userID),
      name: nameOfUser(friend),
      avatar: friend.avatar,
    })),
    ...groupList.map((group) => ({
      id: groupConversationIDOf(group.groupID),
      name: group.name || group.groupID,
      avatar: pictureOfGroup(group),
    })),
  ]
  return all.filter(({ id }, index) => all.findIndex((one) => one.id === id) === index)
}

/** Asks for chats and sends there; false when none was chosen. Whatever fails has said why. */
async function forward(send: (conversation: Conversation) => Promise<boolean>, isRadio: boolean) {
  const chosen = await selectFriends({ title: '转发给', userList: receivers(), isNeedSearch: true, isRadio })
  if (!chosen.length) return false
  const service = await useChat().ready()
  const conversations = await Promise.all(chosen.map(({ id }) => service.conversation(id)))
  const sent = await Promise.all(conversations.map(send))
  if (sent.every(Boolean)) toast('已转发')
  return true
}

/** Each by itself, in their order. Several go to one chat at a time, as the mall checks every single one. */
export const forwardOneByOne = (messages: readonly Message[]) =>
  forward(async (conversation) => {
    let hasAllSent = true
    let { lastMessage } = conversation
    for (const message of messages) {
      const outcome = await forwardMessage({ ...conversation, lastMessage }, message)
      if (outcome === 'sent') lastMessage = message
      else hasAllSent = false
    }
    return hasAllSent
  }, messages.length > 1)

/** With so many lines a record shows what it holds. */
const abstractLines = 3

/** All as one record of the chat in which they were written. */
export function forwardMerged(messageList: Message[], from: Conversation) {
  const name = nameOfConversation(from)
  const me = useChat().userProfile?.nick
  const payload = {
    title: `${from.type === 'GROUP' || !me ? name : `${name}和${me}`}的聊天记录`,
    abstractList: messageList
      .slice(0, abstractLines)
      .map((message) => `${message.nick || message.from}: ${briefOf(message)}`),
    messageList,
  }
  return forward(
    async (conversation) => (await sendUnchecked(conversation, { type: 'record', payload })) === 'sent',
    false,
  )
}
