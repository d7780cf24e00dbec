import { computed, inject, provide, ref, shallowRef } from 'vue'
import type { InjectionKey } from 'vue'
import { onPageShowAgain, usePage } from '@/platform/pages'
import type { Message, Quote } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'
import { useLoad } from '@/utils/server/useLoad'

export type ToolbarDisplayType = 'none' | 'emojiPicker' | 'tools'

type Room = ReturnType<typeof openRoom>
const roomKey: InjectionKey<Room> = Symbol('chat room')

/** Known messages get their new state, new ones come last. */
function merged(known: readonly Message[], told: readonly Message[]) {
  const news = new Map(told.map((message) => [message.ID, message]))
  const kept = known.map((message) => news.get(message.ID) ?? message)
  const ids = new Set(known.map(({ ID }) => ID))
  return [...kept, ...told.filter(({ ID }) => !ids.has(ID))].filter(({ isDeleted }) => !isDeleted)
}

/** One chat with its messages: what the parts of the chat page share. Without an id it is the one that is open already. */
export function openRoom(given: string) {
  const chat = useChat()
  const page = usePage()
  const conversationID = given || chat.currentConversation?.conversationID || ''

  const messages = shallowRef<Message[]>([])
  /** Asks for the messages before these; empty where the chat begins. */
  const older = ref('')

  async function enter() {
    if (!conversationID) return null
    const entered = await chat.enter(conversationID)
    const service = await chat.ready()
    const { messageList, next } = await service.messageList(conversationID, '')
    // What was sent or came meanwhile is newer.
    messages.value = merged(messageList, messages.value)
    older.value = next
    return entered
  }
  const entry = useLoad(enter)
  onPageShowAgain(() => chat.enter(conversationID).catch(() => {}))

  async function loadOlder() {
    if (!older.value) return
    const service = await chat.ready()
    const { messageList, next } = await service.messageList(conversationID, older.value)
    messages.value = merged(messageList, messages.value)
    older.value = next
  }

  chat.onMessages((told) => {
    const mine = told.filter((message) => message.conversationID === conversationID)
    if (!mine.length) return
    messages.value = merged(messages.value, mine)
    const isRead = !page.isLeaving() && mine.some(({ flow }) => flow === 'in')
    if (isRead) void chat.ready().then((service) => service.setMessageRead(conversationID))
  })

  /** For me alone; one that was never sent the service doesn't know. */
  async function remove(message: Message) {
    if (message.status === 'success') await (await chat.ready()).deleteMessages([message])
    messages.value = messages.value.filter(({ ID }) => ID !== message.ID)
  }

  const toolbar = ref<ToolbarDisplayType>('none')
  const view = shallowRef<HTMLElement>()
  const scrollToLatestMessage = () => view.value?.scrollTo({ top: 0 })

  /** Opens a panel above the input, or closes it when it is open already. */
  function changeToolbarDisplayType(kind: ToolbarDisplayType) {
    page.later(100, () => {
      toolbar.value = toolbar.value === kind ? 'none' : kind
      if (toolbar.value !== 'none') scrollToLatestMessage()
    })
  }

  const room = {
    conversationID,
    conversation: computed(
      () =>
        chat.conversations.find((one) => one.conversationID === conversationID) ?? entry.data ?? undefined,
    ),
    entry,
    messages,
    hasOlder: computed(() => older.value !== ''),
    loadOlder,
    remove,
    /** What the next text answers. */
    quote: shallowRef<Quote>(),
    /** The panel that is open above the input. */
    toolbar,
    changeToolbarDisplayType,
    /** Where the messages scroll: reversed, so that its end is 0. */
    view,
    scrollToLatestMessage,
  }
  provide(roomKey, room)
  return room
}

/** The chat on whose page a part stands. */
export function useRoom() {
  const room = inject(roomKey)
  if (!room) throw new Error('only the chat page has a room')
  return room
}
