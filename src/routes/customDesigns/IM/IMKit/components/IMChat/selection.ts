import { computed, shallowRef, type ComputedRef, type ShallowRef } from 'vue'
import type { Conversation, Message } from '@/modules/chat/records'
import { canForward } from './forwarding'

/** The messages that are being picked for forwarding. */
export function useSelection(
  conversation: ComputedRef<Conversation | undefined>,
  messages: ShallowRef<Message[]>,
) {
  const selected = shallowRef<ReadonlySet<string>>()
  /** Where people can write: the panel that forwards stands in place of the input. */
  const isMultipleSelectMode = computed(
    () => selected.value !== undefined && !conversation.value?.operationType,
  )
  /** In the chat's order; what was recalled meanwhile is none of them. */
  const selectedMessages = computed(() =>
    messages.value.filter((message) => selected.value?.has(message.ID) && canForward(message)),
  )
  function toggleSelected({ ID }: Message) {
    const others = new Set(selected.value)
    if (!others.delete(ID)) others.add(ID)
    selected.value = others
  }
  const stopSelecting = () => (selected.value = undefined)
  return { isMultipleSelectMode, selectedMessages, toggleSelected, stopSelecting }
}
