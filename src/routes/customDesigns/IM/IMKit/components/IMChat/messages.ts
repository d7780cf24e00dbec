import { computed, ref, shallowRef, watch } from 'vue'
import type { Message } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'

const isShown = ({ isDeleted }: Message) => !isDeleted

/** Known messages take their new state, new ones come last. */
function withNews(known: readonly Message[], told: readonly Message[]) {
  const news = new Map(told.map((message) => [message.ID, message]))
  const kept = known.map((message) => {
    const changed = news.get(message.ID)
    news.delete(message.ID)
    return changed ?? message
  })
  return [...kept, ...news.values()].filter(isShown)
}

/** The messages of one chat, oldest first: the newest page, those before it when they are asked for, and what is told. */
export function useMessages(conversationID: string, hear: (told: Message[]) => void) {
  const chat = useChat()
  const messages = shallowRef(chat.unsentIn(conversationID))
  /** Asks for the page before these; empty where the chat begins. */
  const older = ref('')
  let isLoaded = false

  async function ask(next: string) {
    const service = await chat.ready()
    return service.messageList(conversationID, next)
  }

  async function loadNewest() {
    const { messageList, next } = await ask('')
    chat.forgetUnsent(messageList)
    const ids = new Set(messageList.map(({ ID }) => ID))
    const known = messages.value
    // What was loaded before stays if nothing is missing between.
    const joint = isLoaded ? known.findIndex(({ ID }) => ids.has(ID)) : 0
    const before = known.slice(0, Math.max(0, joint))
    const end = messageList.at(-1)?.time ?? 0
    const after = known
      .slice(before.length)
      .filter(({ ID, status, time }) => !ids.has(ID) && (status !== 'success' || time >= end))
    messages.value = [...before, ...messageList, ...after].filter(isShown)
    if (!before.length) older.value = next
    isLoaded = true
  }

  async function loadOlder() {
    let before: Message[] = []
    let passed = 0
    // After a new login the service begins at the end again, and goes through what is shown.
    while (!before.length && older.value && passed <= messages.value.length) {
      const { messageList, next } = await ask(older.value)
      const known = new Set(messages.value.map(({ ID }) => ID))
      before = messageList.filter((message) => isShown(message) && !known.has(message.ID))
      passed += messageList.length
      older.value = next
    }
    messages.value = [...before, ...messages.value]
  }

  /** For me alone. One that was never sent the service doesn't know. */
  async function remove(removed: Message) {
    if (removed.status === 'success') await (await chat.ready()).deleteMessages([removed])
    else chat.forgetUnsent([removed])
    messages.value = messages.value.filter(({ ID }) => ID !== removed.ID)
  }

  /** Told is also what has changed in messages that nobody has asked for yet. */
  const isBefore = ({ time }: Message) => older.value !== '' && time <= (messages.value[0]?.time ?? 0)

  chat.onMessages((told) => {
    const mine = told.filter(
      (message) =>
        message.conversationID === conversationID &&
        (!isBefore(message) || messages.value.some(({ ID }) => ID === message.ID)),
    )
    if (!mine.length) return
    messages.value = withNews(messages.value, mine)
    hear(mine)
  })
  watch(
    () => chat.network,
    (network) => {
      // What was written meanwhile nobody has told; without it the chat stays as it was.
      if (network === 'connected' && messages.value.length) loadNewest().catch(() => {})
    },
  )

  return { messages, hasOlder: computed(() => older.value !== ''), loadNewest, loadOlder, remove }
}
