/*
 * Builds the menu of one message. The session and the room are fetched once, while the component
 * is set up, and the function that is returned makes the entries anew from the message's present
 * state and drops those that don't apply. Running an entry mostly hands the message on to the
 * room, the forwarding or the chat service.
 */
import type { Message } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'
import { copyText } from '@/platform/clipboard'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import { briefOf, robotAnswer } from '../../messageTexts'
import { canForward, forwardOneByOne } from './forwarding'
import { useRoom } from './room'

/** An entry of the menu that a long press on a message opens. */
interface MessageAction {
  text: string
  isOffered: boolean
  run: () => unknown
}

/** Beyond that the service takes no message back. */
const recallSeconds = 120

async function copy(message: Message) {
  // Compared with `false` on purpose: for a message that is no robot's answer the value is
  // undefined, and such a message is copied at once.
  if (robotAnswer(message)?.isFinished === false) toast('回答输出中，请稍后或点击停止回答')
  else await copyText(briefOf(message))
}

/** What can be done with a message, in the menu's order. */
export function useMessageActions() {
  const chat = useChat()
  const room = useRoom()
  const { translations, transcripts } = room

  return (message: Message) => {
    const { type, flow } = message
    const isSent = message.status === 'success'
    const actions: MessageAction[] = [
      {
        text: '复制',
        isOffered: type === 'text' || robotAnswer(message) !== undefined,
        run: () => copy(message),
      },
      {
        text: '引用',
        isOffered: isSent,
        run: () => {
          room.quote.value = { messageID: message.ID, nick: message.nick, text: briefOf(message) }
        },
      },
      { text: '转发', isOffered: canForward(message), run: () => forwardOneByOne([message]) },
      {
        text: '多选',
        // Who is out of the group has no panel to forward with.
        isOffered: canForward(message) && !room.conversation.value?.operationType,
        // Picks this message too, so the selection opens with one already in it.
        run: () => room.toggleSelected(message),
      },
      {
        text: translations.isVisible(message) ? '隐藏' : '翻译',
        isOffered: type === 'text',
        // The same call shows and hides; the label above was chosen from the same state when the
        // menu was built.
        run: () => translations.toggle(message),
      },
      {
        text: transcripts.isVisible(message) ? '隐藏' : '转文字',
        isOffered: type === 'voice' && isSent,
        run: () => transcripts.toggle(message),
      },
      {
        text: '撤回',
        isOffered: flow === 'out' && isSent && Date.now() / 1000 - message.time < recallSeconds,
        // `message.time` is in seconds, hence the division above. A message sent at 1000 is
        // offered at 1119 and no longer at 1120. The age is taken when the menu is built, not when
        // the entry is tapped.
        run: async () => (await chat.ready()).revokeMessage(message),
      },
      {
        text: '删除',
        isOffered: true,
        run: async () => {
          if (await askModal({ content: '确定删除这条消息吗？' })) await room.remove(message)
        },
      },
    ]
    return actions.filter(({ isOffered }) => isOffered)
  }
}
