import { coreApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'
import type { MaterialRecord, NoteRow, PostKind } from './records'

export interface Person {
  user_id: number
  nickname: string
  avatar_url: string
  /** 1: the person who asks follows this one. */
  is_follow: number
}

export interface Profile extends Person {
  follow_num?: number
  fans_num?: number
  /** The picture behind the head. */
  background: string
  /** Missing until somebody has written one. */
  signature?: string
  /** The kinds of posts that this mall has. */
  kinds: { type: PostKind; name: string }[]
}

export const profileApi = coreApi('v1/user/home-page', {
  singles: ['goods', 'source'],
  /** Without an id one's own. */
  detail: get<{ user_id?: number }, Profile>('detail'),
  save: post<{ signature?: string; background?: string }, null>('save', { showLoading: true, once: false }),
  people: get<PageQuery & { user_id: number; type: 'follow' | 'fans' }, PageList<Person>>('people'),
  materials: get<PageQuery & { user_id: number }, PageList<MaterialRecord>>('materials'),
  /** Of any other kind. */
  posts: get<PageQuery & { user_id: number; type: Exclude<PostKind, 'material'> }, PageList<NoteRow>>(
    'posts',
  ),
  removePost: post<{ type: PostKind; id: number }, null>('remove-post', { showLoading: true }),
  report: post<{ user_id: number; reason: string }, null>('report', { showLoading: true }),
})
