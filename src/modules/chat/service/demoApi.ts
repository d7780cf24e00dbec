import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import type { Message, MessageElement, Sendable } from '../records'
import type { ChatNews } from './service'

/** The lists that come with all news. */
export type DemoLists = Omit<ChatNews, 'messages' | 'typing' | 'network' | 'loggedOut'>

/** A message as it reaches the demo mall: its files lie there already. */
export type DemoMessage = MessageElement &
  Pick<Sendable, 'to' | 'conversationType' | 'needReadReceipt' | 'quote' | 'mark'> & {
    ID: string
    atUserList: string[]
    /** What a record is made of. */
    messageList?: Message[]
    /** As it was called on the phone. */
    fileName?: string
  }

/** One call for all that a chat service can be asked; it answers in JSON text, as the outside service has its own form too. */
export const demoChatApi = coreApi('im/demo', {
  ask: post<{ user_id: string; user_sign: string; operation: string; given: unknown[] }, string>('ask', {
    once: false,
  }),
})
