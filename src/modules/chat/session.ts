import { defineStore } from 'pinia'
import { computed, onScopeDispose, ref, shallowReactive, shallowRef, toRefs } from 'vue'
import { storedText } from '@/platform/storage'
import { storedChatLogin, useImStore, type ChatLoginRecord } from '@/modules/chat/im'
import { useRootStore } from '@/store/root'
import { onAppEvent } from '@/utils/page/eventHub'
import { logInFirst, Refusal } from '@/utils/server/failure'
import { NoReply } from '@/utils/server/transport'
import type { ChatUser, Conversation, Message } from './records'
import {
  ChatFailure,
  type ChatNews,
  type ChatService,
  type ConnectChat,
  type HearChat,
} from './service/service'

const lastConversation = storedText('lastConversationID', { personal: true })

/** The outside service's package is large: it comes when somebody chats. */
const loadService = async (): Promise<ConnectChat> =>
  (await (__IS_DEMO__ ? import('./service/demoService') : import('./service/outside/service'))).connectChat

const typingMs = 30_000

interface Lists extends Omit<ChatNews, 'userProfile' | 'messages' | 'typing' | 'loggedOut' | 'network'> {
  userProfile?: ChatUser
  /** "elsewhere": another device has taken the login over. */
  network: ChatNews['network'] | 'elsewhere'
}

const noLists = (): Lists => ({
  userProfile: undefined,
  network: 'connecting',
  conversations: [],
  groupList: [],
  friendList: [],
  userBlacklist: [],
  friendApplicationList: [],
  friendApplicationUnreadCount: 0,
  userStatusList: {},
})

function loginOf({ sdk_app_id, user_id, user_sign }: Partial<ChatLoginRecord>) {
  if (!sdk_app_id || !user_id || !user_sign) throw new ChatFailure(0, '暂时无法聊天，请稍后重试')
  return { sdk_app_id, user_id: String(user_id), user_sign }
}

/**
 * The chat's one login, which lasts until the person signs out, and the lists that the service keeps up to date.
 * Each chat page calls `ready()` when it shows: it brings the service itself, logged in.
 */
export const useChat = defineStore('chat', () => {
  const im = useImStore()
  const root = useRootStore()
  const lists = shallowReactive(noLists())
  /** The users who are writing to me just now. */
  const typing = ref<string[]>([])
  /** The chat that is open; also one in which nothing has been written yet, which the list lacks. */
  const opened = shallowRef<Conversation>()
  const currentConversation = computed(() => {
    const conversationID = opened.value?.conversationID
    return lists.conversations.find((one) => one.conversationID === conversationID) ?? opened.value
  })
  /** Muted chats don't count. */
  const totalUnreadCount = computed(() =>
    lists.conversations.reduce((total, { isMuted, unreadCount }) => total + (isMuted ? 0 : unreadCount), 0),
  )

  const listeners = new Set<(messages: Message[]) => void>()
  /** What I wrote and the service hasn't got, by its id: only the app knows it when its chat opens again. */
  const unsent = new Map<string, Message>()
  let login: Promise<ChatService> | undefined
  /** The service knows one login on a phone: the end of the last one would end the next as well. */
  let ending: Promise<unknown> | undefined
  /** Whose news count: of somebody who has signed out nobody hears more. */
  let current = {}
  /** The mall's notice comes with its login record, so each run asks for one. */
  let hasAsked = false
  /** The chat that is open or about to open. */
  let entered = ''
  /** Until when each of `typing` counts as writing. */
  const typingTimers = new Map<string, ReturnType<typeof setTimeout>>()

  const handlers: { [Name in keyof ChatNews]?: (news: ChatNews[Name]) => void } = {
    messages(messages) {
      for (const message of messages) {
        if (message.status === 'success') unsent.delete(message.ID)
        else unsent.set(message.ID, message)
      }
      const isWritten = messages.some(
        ({ conversationID, status }) =>
          status === 'success' && conversationID === opened.value?.conversationID,
      )
      if (isWritten && im.isNewChat) im.setIsNewChat(false)
      for (const listener of [...listeners]) listener(messages)
    },
    typing({ userID, isTyping }) {
      const others = typing.value.filter((id) => id !== userID)
      typing.value = isTyping ? [...others, userID] : others
      clearTimeout(typingTimers.get(userID))
      // Their phone may have gone off meanwhile.
      const forget = () => handlers.typing?.({ userID, isTyping: false })
      if (isTyping) typingTimers.set(userID, setTimeout(forget, typingMs))
    },
    loggedOut(reason) {
      login = undefined
      lists.network = reason === 'elsewhere' ? 'elsewhere' : 'disconnected'
      if (reason === 'expired') ready().catch(() => {})
    },
  }
  const hear: HearChat = (name, news) => {
    const handle = handlers[name]
    if (handle) handle(news)
    else Object.assign(lists, { [name]: news })
  }

  async function logIn() {
    const person = root.token
    // Who signs out from here on ends this very login: only the ends before it are waited for.
    const [connect] = await Promise.all([loadService(), ending])
    if (!person || person !== root.token) throw new Refusal({ code: logInFirst, msg: '请先登录', data: null })
    const mine = current
    const logInAsStored = () =>
      connect(loginOf(storedChatLogin()), (name, news) => {
        if (mine === current) hear(name, news)
      })
    lists.network = 'connecting'
    const renewed = hasAsked ? undefined : im.getImLoginInfo()
    hasAsked = true
    try {
      return await logInAsStored()
    } catch (failure) {
      console.info('restoreLogin failed')
      if (failure instanceof NoReply) throw failure
    }
    const answer = await (renewed ?? im.getImLoginInfo())
    if (answer.code !== 0) throw new ChatFailure(answer.code, 'msg' in answer ? answer.msg : '')
    return logInAsStored()
  }

  /** The service, once it knows the person; rejects when it can't be reached, and the next call tries again. */
  function ready() {
    if (login) return login
    const mine = logIn()
    login = mine
    mine.then(
      () => {
        console.info('restoreLogin success登录')
        if (login === mine) lists.network = 'connected'
      },
      () => {
        if (login !== mine) return
        login = undefined
        lists.network = 'disconnected'
      },
    )
    return mine
  }

  /** Opens a chat, unless it was left again meanwhile; what is written there counts as read. */
  async function enter(conversationID: string) {
    entered = conversationID
    const chat = await ready()
    const conversation = await chat.conversation(conversationID)
    if (entered !== conversationID) return conversation
    opened.value = conversation
    im.setIsNewChat(!conversation.lastMessage)
    lastConversation.set(conversationID)
    // Else it counts as unread until the next time.
    chat.setMessageRead(conversationID).catch(() => {})
    return conversation
  }
  /** Closes it, unless another one was opened meanwhile. */
  function leave(conversationID: string) {
    if (entered !== conversationID) return
    entered = ''
    opened.value = undefined
  }

  /** New and changed messages of all chats, as long as the caller's component lives. */
  function onMessages(listener: (messages: Message[]) => void) {
    listeners.add(listener)
    onScopeDispose(() => listeners.delete(listener), true)
  }

  const unsentIn = (conversationID: string) =>
    [...unsent.values()].filter((message) => message.conversationID === conversationID)
  /** They have arrived after all, or aren't wanted any more. */
  function forgetUnsent(messages: Message[]) {
    for (const { ID } of messages) unsent.delete(ID)
  }

  onAppEvent('IM_LOGOUT', () => {
    const left = login
    login = opened.value = undefined
    current = {}
    entered = ''
    typing.value = []
    unsent.clear()
    hasAsked = false
    Object.assign(lists, noLists())
    ending =
      left?.then((service) => service.logOut()).catch(() => console.info('TIM退出登录失败-----')) ?? ending
  })

  return {
    ...toRefs(lists),
    typing,
    currentConversation,
    totalUnreadCount,
    ready,
    enter,
    leave,
    onMessages,
    unsentIn,
    forgetUnsent,
  }
})
