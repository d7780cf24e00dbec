import { useImStore } from '@/modules/chat/im'
import { sendMessages } from './sending'
import { useDrafts, type Draft } from '../../drafts'
import { useRoom } from './room'

export const maxTextLength = 140

/** Whom a text still names: "@南风知意" is no "@南风". */
function mentionedIn(text: string, mentions: NonNullable<Draft['mentions']>) {
  const longestFirst = [...mentions].sort((one, other) => other.label.length - one.label.length)
  const named = new Set<string>()
  let rest = text
  for (const { label } of longestFirst) {
    if (rest.includes(`@${label}`)) named.add(label)
    rest = rest.replaceAll(`@${label}`, ' ')
  }
  return mentions.filter(({ label }) => named.has(label)).map(({ id }) => id)
}

/** Sends what is written in the chat. What the mall refuses is in the field again. */
export function useTextSending() {
  const im = useImStore()
  const drafts = useDrafts()
  const { conversation, inputText } = useRoom()

  return async function handleSendMessage() {
    if (!conversation.value || !inputText.value.trim()) return
    const { text, quote, mentions = [], putBack } = drafts.take(conversation.value.conversationID)
    const mentioned = mentionedIn(text, mentions)
    const payload = mentioned.length ? { text, atUserList: mentioned } : { text }
    const refused = await sendMessages(
      [{ type: 'text', payload, quote }],
      conversation.value,
      im.isNewChat ? 1 : 0,
      im.pluginType,
    )
    if (refused.length) putBack()
  }
}
