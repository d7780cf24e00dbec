import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** A text for talking to customers. */
export interface Phrase {
  id: number
  /** Its title. */
  name: string
  /** HTML */
  content: string
  /** 1: the member has written it. */
  is_my?: number
  /** 1: the member uses it often. */
  is_set?: number
}

/** What phrases are written for; above 0. 0 holds all of them, and -1 those that the member uses often. */
export interface PhraseCategory {
  id: number
  name: string
}

export type MoveDirection = 'up' | 'down'

export type PhraseDraft = Pick<Phrase, 'name' | 'content'> & {
  /** Left out for a new one. */
  id?: number
  category_id: number
}

export const phraseApi = coreApi('business-card/v1/phrase', {
  categories: get<{}, PhraseCategory[]>('categories'),
  list: get<PageQuery & { category_id: number; keyword?: string }, PageList<Phrase>>('list'),
  detail: getRecord<{ id: number }, Phrase & { category_id: number }>('detail'),
  save: post<PhraseDraft, null>('save', { showLoading: true }),
  /** Up before another one, or down behind it: sent twice it moves once. */
  move: post<{ id: number; direction: MoveDirection; past: number }, null>('move'),
  setCommon: post<{ id: number; is_set: number }, null>('set-common'),
})
