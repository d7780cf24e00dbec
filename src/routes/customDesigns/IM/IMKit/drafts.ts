import { defineStore } from 'pinia'
import { computed, shallowRef, watch } from 'vue'
import type { Quote } from '@/modules/chat/records'
import { storedRecord } from '@/platform/storage'
import { useRootStore } from '@/store/root'

/** Whoever was chosen from the list that "@" opens, as the text names them. */
interface Mention {
  id: string
  label: string
}

export interface Draft {
  text: string
  quote?: Quote
  mentions?: Mention[]
}

const none: Draft = { text: '' }
const stored = storedRecord<Record<string, Draft>>('im_drafts', () => ({}), { personal: true })

/** What was begun and not sent, by conversation. */
export const useDrafts = defineStore('chatDrafts', () => {
  const root = useRootStore()
  const writer = () => root.userInfo?.user_id ?? 0
  /** By person: whose session ends while they write finds it again after the login, and nobody else does. */
  const written = shallowRef({ [writer()]: stored.get() })
  const drafts = computed(() => written.value[writer()] ?? {})
  watch(drafts, stored.set, { flush: 'sync' })
  const of = (conversationID: string, by = writer()) => written.value[by]?.[conversationID] ?? none

  /** An empty one is none. */
  function keep(conversationID: string, draft: Draft, by = writer()) {
    const { [conversationID]: _, ...others } = written.value[by] ?? {}
    const kept = draft.text || draft.quote ? { ...others, [conversationID]: draft } : others
    written.value = { ...written.value, [by]: kept }
  }

  /** With what the field begins because it wasn't sent: the next such text comes after it. */
  let returned = ''

  /** Takes out what is to be sent. What isn't goes back, before what was written since. */
  function take(conversationID: string) {
    const draft = of(conversationID)
    const by = writer()
    returned = ''
    keep(conversationID, none)

    function putBack() {
      const { text, quote = draft.quote, mentions = [] } = of(conversationID, by)
      const before = text.startsWith(returned) ? returned : ''
      returned = before + draft.text
      const whole = {
        text: returned + text.slice(before.length),
        quote,
        mentions: [...(draft.mentions ?? []), ...mentions],
      }
      keep(conversationID, whole, by)
    }
    return { ...draft, putBack }
  }
  return { drafts, of, keep, take }
})

/** What is being written in one chat. It is kept with each change: the app may end at any time. */
export function useDraft(conversationID: string) {
  const drafts = useDrafts()
  const part = <Name extends keyof Draft>(name: Name) =>
    computed<Draft[Name]>({
      get: () => drafts.of(conversationID)[name],
      set: (value) => drafts.keep(conversationID, { ...drafts.of(conversationID), [name]: value }),
    })
  return { inputText: part('text'), quote: part('quote'), mentions: part('mentions') }
}
