import { computed, inject, onScopeDispose, provide, ref, shallowRef, watch, type InjectionKey } from 'vue'
import { onPageHide, onPageShow, onPageShowAgain, usePage } from '@/platform/pages'
import type { PayloadOf } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'
import { useLoad } from '@/utils/server/useLoad'
import { useDraft } from '../../drafts'
import { useMessageTexts } from './madeTexts'
import { useMessages } from './messages'
import { useReceipts } from './receipts'
import { useSelection } from './selection'
import { sendGifts, tellOfWaitingGifts } from './sendGifts'
import { useVoice } from './voice'

type ToolbarDisplayType = 'none' | 'emojiPicker' | 'tools'

type Room = ReturnType<typeof openRoom>
const roomKey: InjectionKey<Room> = Symbol('chat room')

/** One chat, with what the parts of its page share. Without an id it is the one that is open already. */
export function openRoom(given: string) {
  const chat = useChat()
  const page = usePage()
  const conversationID = given || chat.currentConversation?.conversationID || ''

  /** What comes while the person looks is read. */
  const isSeen = ref(false)
  onPageShow(() => (isSeen.value = true))
  onPageHide(() => (isSeen.value = false))
  const markRead = async () => (await chat.ready()).setMessageRead(conversationID)
  const messages = useMessages(conversationID, (told) => {
    // One that gets lost is made up for by the next.
    if (isSeen.value && told.some(({ flow }) => flow === 'in')) markRead().catch(() => {})
  })

  async function visit() {
    if (!conversationID) return null
    const entered = await chat.enter(conversationID)
    await messages.loadNewest()
    void sendGifts(entered, messages.messages.value)
    return entered
  }
  const entry = useLoad(visit)
  watch(
    () => chat.network,
    (network) => {
      // The login had run out, and there is a new one.
      if (network === 'connected' && entry.failure) void entry.load()
    },
  )
  onPageShowAgain(() => {
    const entered = entry.data
    // Without the service the chat stays as it was.
    if (entered) visit().catch(() => tellOfWaitingGifts(entered))
  })
  onScopeDispose(() => chat.leave(conversationID))

  const conversation = computed(
    () => chat.conversations.find((one) => one.conversationID === conversationID) ?? entry.data ?? undefined,
  )

  useReceipts(messages.messages, isSeen)

  const toolbar = ref<ToolbarDisplayType>('none')
  /** Where the messages scroll: reversed, so that its end is 0. */
  const view = shallowRef<HTMLElement>()
  const scrollToLatestMessage = () => view.value?.scrollTo({ top: 0 })

  /** Opens a panel above the input, or closes it when it is open already. */
  function changeToolbarDisplayType(kind: ToolbarDisplayType) {
    page.later(100, () => {
      toolbar.value = toolbar.value === kind ? 'none' : kind
      if (toolbar.value !== 'none') scrollToLatestMessage()
    })
  }

  const openedRecord = shallowRef<PayloadOf<'record'>>()

  const room = {
    entry,
    conversation,
    ...messages,
    ...useDraft(conversationID),
    ...useSelection(conversation, messages.messages),
    ...useMessageTexts(),
    /** The panel that is open above the input. */
    toolbar,
    changeToolbarDisplayType,
    view,
    scrollToLatestMessage,
    voice: useVoice(),
    /** The record that lies over the chat. */
    openedRecord,
    openRecord: (record: PayloadOf<'record'>) => (openedRecord.value = record),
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
