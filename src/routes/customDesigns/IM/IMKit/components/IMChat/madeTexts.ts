import { shallowReactive } from 'vue'
import type { Message } from '@/modules/chat/records'
import { useChat } from '@/modules/chat/session'

/** What was made of a message: its translation, or the words of a voice. */
interface MadeText {
  /** Missing while it is on its way, or couldn't be made. */
  text?: string
  hasFailed: boolean
  visible: boolean
}

/** The texts that were made in one chat, by the message under which they show. */
function useMadeTexts(make: (message: Message) => Promise<string>) {
  const texts = shallowReactive(new Map<string, MadeText>())

  async function show(message: Message) {
    const { ID } = message
    const text = texts.get(ID)?.text
    texts.set(ID, { text, hasFailed: false, visible: true })
    if (text !== undefined) return
    let made: Pick<MadeText, 'text' | 'hasFailed'>
    try {
      made = { text: await make(message), hasFailed: false }
    } catch {
      made = { hasFailed: true }
    }
    // The person may have hidden it meanwhile.
    texts.set(ID, { visible: texts.get(ID)?.visible ?? false, ...made })
  }
  function hide({ ID }: Message) {
    const shown = texts.get(ID)
    if (shown) texts.set(ID, { ...shown, visible: false })
  }

  const isVisible = ({ ID }: Message) => texts.get(ID)?.visible ?? false
  return {
    of: ({ ID }: Message) => texts.get(ID),
    isVisible,
    show,
    toggle(message: Message) {
      if (isVisible(message)) hide(message)
      else void show(message)
    },
  }
}

export type MadeTexts = ReturnType<typeof useMadeTexts>

/** Into the language that the person reads the app in. */
async function translate({ type, payload }: Message) {
  if (type !== 'text') return ''
  const [service, { _i18n }] = await Promise.all([useChat().ready(), import('@/utils/values/i18n')])
  return service.translateText(payload.text, _i18n.global.locale.value.slice(0, 2))
}

export function useMessageTexts() {
  return {
    translations: useMadeTexts(translate),
    /** The words of voices. */
    transcripts: useMadeTexts(async (message) => (await useChat().ready()).convertVoiceToText(message)),
  }
}
