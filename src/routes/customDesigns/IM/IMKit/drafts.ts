import { defineStore } from 'pinia'
import { computed, shallowRef } from 'vue'
import type { Quote } from '@/modules/chat/records'
import { storedRecord } from '@/platform/storage'
import { whenSignedOut } from '@/store/signedOut'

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
  const drafts = shallowRef(stored.get())
  const of = (conversationID: string) => drafts.value[conversationID] ?? none

  /** An empty one is none. */
  function keep(conversationID: string, draft: Draft) {
    const { [conversationID]: _, ...others } = drafts.value
    drafts.value = draft.text || draft.quote ? { ...others, [conversationID]: draft } : others
    stored.set(drafts.value)
  }

  /** With what the field begins because it wasn't sent: the next such text comes after it. */
  let returned = ''
  let writer = {}

  /** Takes out what is to be sent. What isn't goes back, before what was written since. */
  function take(conversationID: string) {
    const draft = of(conversationID)
    const mine = writer
    returned = ''
    keep(conversationID, none)

    function putBack() {
      if (mine !== writer) return
      const { text, quote = draft.quote, mentions = [] } = of(conversationID)
      const before = text.startsWith(returned) ? returned : ''
      returned = before + draft.text
      keep(conversationID, {
        text: returned + text.slice(before.length),
        quote,
        mentions: [...(draft.mentions ?? []), ...mentions],
      })
    }
    return { ...draft, putBack }
  }

  whenSignedOut(() => {
    drafts.value = {}
    writer = {}
  })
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
