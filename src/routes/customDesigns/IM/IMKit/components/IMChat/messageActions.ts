import type { Message } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'
import { askModal } from '@/platform/modal'
import { briefOf } from '../../messageTexts'
import { useRoom } from './room'

/** An entry of the menu that a long press on a message opens. */
interface MessageAction {
  text: string
  /** For which messages it shows; for all where it doesn't say. */
  isFor?: (message: Message) => boolean
  run: (message: Message) => unknown
}

/** Beyond that the service takes no message back. */
const recallSeconds = 120
const isSent = ({ status }: Message) => status === 'success'

/** What can be done with a message, in the menu's order. */
export function useMessageActions() {
  const chat = useChat()
  const room = useRoom()
  const actions: MessageAction[] = [
    {
      text: '引用',
      isFor: isSent,
      run: (message) => {
        room.quote.value = { messageID: message.ID, nick: message.nick, text: briefOf(message) }
      },
    },
    {
      text: '撤回',
      isFor: (message) =>
        message.flow === 'out' && isSent(message) && Date.now() / 1000 - message.time < recallSeconds,
      run: async (message) => (await chat.ready()).revokeMessage(message),
    },
    {
      text: '删除',
      run: async (message) => {
        if (await askModal({ content: '确定删除这条消息吗？' })) await room.remove(message)
      },
    },
  ]
  return (message: Message) => actions.filter(({ isFor }) => isFor?.(message) ?? true)
}
