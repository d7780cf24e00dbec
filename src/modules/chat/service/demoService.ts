import { uploadPicture } from '@/utils/api/uploadPicture'
import { randomText } from '@/utils/values/random'
import {
  conversationIDOf,
  groupConversationIDOf,
  type ChatUser,
  type Message,
  type MessageElement,
  type Sendable,
} from '../records'
import { demoChatApi, type DemoMessage } from './demoApi'
import { ChatFailure, type ChatNews, type ChatRequests, type ChatService, type ConnectChat } from './service'

/** The chat service of the demo mall, through which two logins talk. */

const pollMs = 1000
const fromNow = -1

/** Where the message's file lies on the phone. */
function pathOf({ type, payload }: Sendable) {
  if (type === 'voice') return payload.file.tempFilePath
  return type === 'image' || type === 'video' || type === 'file' ? payload.file.path : ''
}

/** The message as others get it, with the address of its file. */
function elementOf(sendable: Sendable, url: string): MessageElement {
  const picture = { url, width: 0, height: 0 }
  switch (sendable.type) {
    case 'text':
      return { type: 'text', payload: { text: sendable.payload.text } }
    case 'image':
      return { type: 'image', payload: { imageInfoArray: [picture, picture, picture] } }
    case 'video':
      return { type: 'video', payload: { remoteVideoUrl: url, thumbUrl: '', videoSecond: 0 } }
    case 'voice':
      return { type: 'voice', payload: { url, second: Math.floor(sendable.payload.file.duration / 1000) } }
    case 'file': {
      const { name, size } = sendable.payload.file
      return { type: 'file', payload: { fileName: name, fileSize: size, fileUrl: url } }
    }
    case 'copy': {
      const { type, payload } = sendable.payload.message
      return { type, payload } as MessageElement
    }
    case 'record': {
      const { title, abstractList } = sendable.payload
      return { type: 'record', payload: { title, abstractList, downloadKey: '' } }
    }
  }
}

interface Pending {
  message: Message
  sendable: Sendable
}

/** What hasn't arrived, by the message's id, until the person signs out: the next login of theirs can send it. */
const unsent = new Map<string, Pending>()

export const connectChat: ConnectChat = async ({ user_id, user_sign }, hear) => {
  let me: ChatUser | undefined
  let isOver = false
  let timer: ReturnType<typeof setTimeout> | undefined
  /** From which on news are new. */
  let next = fromNow
  /** The lists as they were told last: only changed ones are news. */
  const told = new Map<string, string>()

  async function ask<Answer>(operation: string, ...given: unknown[]): Promise<Answer> {
    const { code, msg, data } = await demoChatApi.ask.reply({ user_id, user_sign, operation, given })
    if (code !== 0) throw new ChatFailure(code, msg)
    return JSON.parse(data)
  }

  function tell<Name extends keyof ChatNews>(name: Name, news: ChatNews[Name]) {
    const isEvent = name === 'messages' || name === 'typing'
    const text = JSON.stringify(news)
    if (!isEvent && told.get(name) === text) return
    told.set(name, text)
    hear(name, news)
  }

  async function fetchNews() {
    const answer = await ask<{ next: number; news: Partial<ChatNews>[] }>('news', next)
    next = answer.next
    me = answer.news[0]?.userProfile
    for (const news of answer.news)
      for (const name of Object.keys(news) as (keyof ChatNews)[]) tell(name, news[name] as never)
    tell('network', 'connected')
  }

  async function listen() {
    try {
      await fetchNews()
    } catch (failure) {
      if (failure instanceof ChatFailure) return tell('loggedOut', 'expired')
      tell('network', 'disconnected')
    }
    if (!isOver) timer = setTimeout(listen, pollMs)
  }

  async function deliver({ message, sendable }: Pending) {
    unsent.set(message.ID, { message, sendable })
    hear('messages', [{ ...message, status: 'unSend' }])
    try {
      const path = pathOf(sendable)
      const url =
        path && (await uploadPicture(path, sendable.type === 'video' ? { upload_type: 'videos' } : {}))
      const { to, conversationType, needReadReceipt, quote, mark, type, payload } = sendable
      const sent: DemoMessage = {
        ...elementOf(sendable, url),
        to,
        conversationType,
        needReadReceipt,
        quote,
        mark,
        ID: message.ID,
        atUserList: message.atUserList,
        messageList: type === 'record' ? payload.messageList : undefined,
        fileName: type === 'image' || type === 'video' || type === 'file' ? payload.file.name : undefined,
      }
      hear('messages', [await ask<Message>('sendMessage', sent)])
      unsent.delete(message.ID)
    } catch (failure) {
      hear('messages', [{ ...message, status: 'fail' }])
      throw failure
    }
  }

  const own: Omit<ChatService, keyof ChatRequests> = {
    async logOut() {
      isOver = true
      unsent.clear()
      clearTimeout(timer)
    },
    async sendMessage(sendable) {
      const { userID: from = '', nick = '', avatar = '' } = me ?? {}
      const { to, conversationType, quote, mark } = sendable
      await deliver({
        sendable,
        message: {
          ...elementOf(sendable, pathOf(sendable)),
          ID: `${from}-${randomText()}`,
          conversationID: conversationType === 'C2C' ? conversationIDOf(to) : groupConversationIDOf(to),
          flow: 'out',
          status: 'unSend',
          progress: 0,
          from,
          nick,
          avatar,
          time: Math.floor(Date.now() / 1000),
          isRevoked: false,
          isDeleted: false,
          atUserList: (sendable.type === 'text' && sendable.payload.atUserList) || [],
          quote,
          mark,
          isPeerRead: false,
        },
      })
    },
    async resendMessage({ ID }) {
      const pending = unsent.get(ID)
      if (!pending) throw new ChatFailure(20024, '消息不存在')
      await deliver(pending)
    },
  }
  await fetchNews()
  timer = setTimeout(listen, pollMs)
  return new Proxy(own as ChatService, {
    // A promise that brings the service looks whether this is one, too.
    get: (_, name) =>
      Reflect.get(own, name) ??
      (name === 'then' ? undefined : (...given: unknown[]) => ask(String(name), ...given)),
  })
}
