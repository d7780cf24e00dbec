import { defineStore } from 'pinia'
import { ref } from 'vue'
import type { Quote } from '@/modules/chat/records'
import { storedRecord } from '@/platform/storage'
import { whenSignedOut } from '@/store/signedOut'

export interface Draft {
  text: string
  quote?: Quote
}

const stored = storedRecord<Record<string, Draft>>('im_drafts', () => ({}), { personal: true })

/** What was begun and not sent, by conversation. */
export const useDrafts = defineStore('chatDrafts', () => {
  const drafts = ref(stored.get())

  /** An empty one is none. */
  function keep(conversationID: string, draft: Draft) {
    const { [conversationID]: _, ...others } = drafts.value
    drafts.value = draft.text.trim() || draft.quote ? { ...others, [conversationID]: draft } : others
    stored.set(drafts.value)
  }
  whenSignedOut(() => (drafts.value = {}))
  return { drafts, keep }
})
