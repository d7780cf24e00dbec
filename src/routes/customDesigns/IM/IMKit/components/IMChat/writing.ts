import { useImStore } from '@/store/modules/im'
import { sendMessages } from './sending'
import { useDrafts } from '../../drafts'
import { useRoom } from './room'

export const maxTextLength = 140

/** Sends what is written in the chat. What the mall refuses is in the field again. */
export function useTextSending() {
  const im = useImStore()
  const drafts = useDrafts()
  const { conversation, inputText } = useRoom()

  return async function handleSendMessage() {
    if (!conversation.value || !inputText.value.trim()) return
    const { text, quote, mentions = [], putBack } = drafts.take(conversation.value.conversationID)
    const mentioned = mentions.filter(({ label }) => text.includes(`@${label}`)).map(({ id }) => id)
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
