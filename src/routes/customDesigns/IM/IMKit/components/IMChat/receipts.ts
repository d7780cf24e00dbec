import { watch, type Ref, type ShallowRef } from 'vue'
import type { Message } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'

/** Tells those of a group who want to know it that the person has read their messages. */
export function useReceipts(messages: ShallowRef<Message[]>, isSeen: Ref<boolean>) {
  const chat = useChat()
  const told = new Set<string>()

  watch([messages, isSeen], async () => {
    if (!isSeen.value) return
    const read = messages.value.filter(
      ({ ID, flow, readReceiptInfo }) => flow === 'in' && readReceiptInfo && !told.has(ID),
    )
    if (!read.length) return
    for (const { ID } of read) told.add(ID)
    try {
      await (await chat.ready()).sendReadReceipts(read)
    } catch {
      // With the next change of the chat they are told again.
      for (const { ID } of read) told.delete(ID)
    }
  })
}
