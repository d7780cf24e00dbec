import type { ChatSDK, Message as OutsideMessage } from '@tencentcloud/lite-chat/professional'
import { expect, it } from 'vitest'
import type { Conversation, Message } from '../../records'
import { ChatFailure, type ChatNews } from '../service'
import { elementOf } from './records'
import { connectThrough } from './service'
import { takeLoggedErrors } from '@tests/setup'

const data = async (data: unknown = null) => ({ data })
const profile = { userID: '77', nick: '周启航', avatar: '' }
const outsideMessage = {
  ID: 'm1',
  type: 'TIMTextElem',
  payload: { text: '在吗' },
  conversationID: 'C2C77',
  flow: 'out',
  status: 'unSend',
  cloudCustomData: '{"quote":{"messageID":"m0","nick":"周启航","text":"到了说一声"}}',
}

/** What the package does, as far as the app relies on it. */
function fakeChat(own: object = {}) {
  const listeners = new Map<string, Set<(event: { data: unknown }) => void>>()
  const emit = (name: string, data?: unknown) =>
    listeners.get(name)?.forEach((listener) => listener({ data }))
  const conversationList = ['C2C77', 'GROUPold', '@TIM#SYSTEM'].map((conversationID) => ({
    conversationID,
    type: conversationID.replace(/(?:77|old)$/, ''),
    userProfile: profile,
    groupProfile: { groupID: 'old', name: '旧群' },
    lastMessage: { type: 'TIMTextElem', payload: { text: '晚安' }, lastTime: 9, fromAccount: '77' },
    unreadCount: 2,
    messageRemindType: '',
  }))
  const calls: object = {
    on: (name: string, listener: () => void) =>
      listeners.set(name, (listeners.get(name) ?? new Set()).add(listener)),
    off: (name: string, listener: () => void) => listeners.get(name)?.delete(listener),
    isReady: () => false,
    login() {
      setTimeout(() => emit('sdkStateReady'))
      return data()
    },
    getMyProfile: () => data({ ...profile, userID: '101' }),
    getConversationList: () => data({ conversationList }),
    getGroupList: () => data({ groupList: [] }),
    getFriendList: () => Promise.reject(new Error('not in this plan')),
    getBlacklist: () => data([]),
    getFriendApplicationList: () => data({ friendApplicationList: [], unreadCount: 0 }),
    createTextMessage: () => outsideMessage,
    ...own,
  }
  return { emit, chat: calls as ChatSDK }
}

async function connect(own?: object) {
  const { chat, emit } = fakeChat(own)
  const news: Partial<ChatNews> = {}
  const messages: Message[] = []
  const service = await connectThrough(
    chat,
    { sdk_app_id: 1, user_id: '101', user_sign: 's' },
    (name, told) => {
      Object.assign(news, { [name]: told })
      if (name === 'messages') messages.push(...(told as Message[]))
    },
  )
  return { news, messages, service, emit }
}

const leftGroup = (news: Partial<ChatNews>): Conversation | undefined => news.conversations?.[1]

it('tells chats without the system one, and why somebody is out of a group', async () => {
  const { news, emit } = await connect()
  expect(news.userProfile?.userID).toBe('101')
  expect(news.conversations).toMatchObject([
    {
      conversationID: 'C2C77',
      type: 'C2C',
      operationType: 0,
      lastMessage: { payload: { text: '晚安' }, time: 9 },
    },
    { conversationID: 'GROUPold', type: 'GROUP', operationType: 8, groupProfile: { name: '旧群' } },
  ])
  const payload = { operationType: 5, groupProfile: { groupID: 'old' } }
  emit('onMessageReceived', [{ type: 'TIMGroupSystemNoticeElem', payload }])
  expect(leftGroup(news)?.operationType).toBe(5)
  emit('onGroupListUpdated', [{ groupID: 'old', name: '旧群' }])
  expect(leftGroup(news)?.operationType).toBe(0)
})

it('logs in though a chat ends with a broken message', async () => {
  const fault = { type: 'TIMRelayElem', payload: null, lastTime: 9, fromAccount: '77' }
  const conversation = { conversationID: 'C2C77', type: 'C2C', userProfile: profile, lastMessage: fault }
  const { news } = await connect({ getConversationList: () => data({ conversationList: [conversation] }) })
  expect(news.conversations?.[0]?.lastMessage?.type).toBe('custom')
  expect(takeLoggedErrors()).not.toEqual([])
})

it('logs in though the service tells nothing of a group', async () => {
  const conversationList = [{ conversationID: 'GROUPold', type: 'GROUP' }]
  const { news } = await connect({ getConversationList: () => data({ conversationList }) })
  expect(news.conversations?.[0]?.groupProfile).toMatchObject({ groupID: 'old', name: '' })
})

it('shows the chats though the own profile is missing', async () => {
  const { news } = await connect({ getMyProfile: () => Promise.reject(new Error('busy')) })
  expect(news.userProfile?.userID).toBe('101')
  expect(news.conversations).toHaveLength(2)
})

const greeting = {
  type: 'text',
  payload: { text: '在吗' },
  to: '77',
  conversationType: 'C2C',
  needReadReceipt: true,
} as const
const options = { offlinePushInfo: { extension: '', androidInfo: {}, apnsInfo: {} } }

it('shows a message before it is sent, and the code with which it was refused', async () => {
  const sent = await connect({
    sendMessage: () => data({ message: { ...outsideMessage, status: 'success' } }),
  })
  await sent.service.sendMessage(greeting, options)
  expect(sent.messages.map(({ status }) => status)).toEqual(['unSend', 'success'])
  expect(sent.messages[0]?.quote?.text).toBe('到了说一声')

  const refusal = Object.assign(new Error('sensitive'), { code: 80001 })
  const refused = await connect({ sendMessage: () => Promise.reject(refusal) })
  const failure = await refused.service.sendMessage(greeting, options).catch((error: unknown) => error)
  expect(failure).toBeInstanceOf(ChatFailure)
  expect(failure).toMatchObject({ code: 80001 })
  expect(refused.messages.at(-1)?.status).toBe('fail')
})

it('tells who is writing without keeping a message of it, and that a signature has run out', async () => {
  const { news, messages, emit } = await connect()
  emit('onMessageReceived', [{ type: 'TIMCustomElem', payload: { data: '{"isTyping":true}' }, from: '77' }])
  expect([news.typing, messages]).toEqual([{ userID: '77', isTyping: true }, []])
  emit('kickedOut', { type: 'userSigExpired' })
  expect(news.loggedOut).toBe('expired')
})

const picture = (url: string) => ({ url, width: 10, height: 10 })
it.each([
  [
    'TIMImageElem',
    { imageInfoArray: [picture('a')] },
    { type: 'image', payload: { imageInfoArray: [picture('a'), picture('a'), picture('a')] } },
  ],
  [
    'TIMSoundElem',
    { url: 'blob:1', remoteAudioUrl: 'https://v.mp3', second: 3 },
    { type: 'voice', payload: { url: 'https://v.mp3', second: 3 } },
  ],
  [
    'TIMGroupTipElem',
    { operationType: 3, operatorID: '77', memberInfoList: [{ userID: '9', nick: '阿树' }] },
    { type: 'tip', payload: { event: 'removed', operator: '77', members: ['阿树'], groupName: '' } },
  ],
  [
    'TIMRelayElem',
    {
      title: '记录',
      abstractList: [],
      downloadKey: '',
      messageList: [
        {
          ID: '1',
          nick: 'n',
          avatar: '',
          time: 1,
          messageBody: [{ type: 'TIMFaceElem', payload: { data: 'x' } }],
        },
      ],
    },
    { payload: { messageList: [{ ID: '1', messageBody: [{ type: 'face', payload: { data: 'x' } }] }] } },
  ],
  ['TIMNewElem', undefined, { type: 'custom', payload: { data: '' } }],
])('reads a message of the kind %s', (type, payload, element) => {
  expect(elementOf({ type, payload } as OutsideMessage)).toMatchObject(element)
})
