import type { PostCategory } from '@/modules/posts/definePostFeed'
import { commentCalls, type PostActions } from '@/modules/posts/postCalls'
import type { NoteRow, PostGoods } from '@/modules/posts/records'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import { turnRound } from '@/utils/server/sendOnce'
import type { Amount } from '@/utils/values/money'

interface Feed {
  title?: string
  baseConfig?: { is_show_tabbar?: number }
  tabs?: PostCategory[]
}

/** A note on its own page, in parts, any of which may be missing. */
interface NoteDetail {
  grassInfo?: Pick<NoteRow, 'title' | 'like_num' | 'share_num' | 'is_top'> & {
    main_text?: string
    created_at?: string
    /** Before this visit. */
    views_count?: number
  }
  /** 0: the mall itself. */
  blogger?: { id: number; nickname?: string; avatar_url?: string }
  banner?: string[]
  goods_info?: PostGoods
  is_likes?: number
  is_follow?: number
}

interface NoteVideo extends NoteRow {
  main_text?: string
  video_wide?: number
  video_long?: number
  /** The one goods that it is about. */
  goods_list?: { id: number; cover_pic: string; name: string; price: Amount }
  /** Stands on the card that a chat shows of it. */
  front_cover?: string
}

/** The person likes the note or no longer does, shares it, looks at its goods. */
type NoteAction = 'stars' | 'shares' | 'goods_views'

interface NoteDraft {
  /** Left out for a new one. */
  id?: number
  title: string
  main_text: string
  cate_id: number
  goods_id?: number
  pic_url?: string[]
  video_url?: string
  thumb_url?: string
}

/** As its author changes it. */
type EditedNote = Omit<NoteDraft, 'goods_id'> & { goods_info?: PostGoods }

export const noteApi = coreApi('little-red-book/v1/default', {
  numbers: ['video_long', 'video_wide'],
  singles: ['blogger', 'goods_info', 'goods_list', 'source'],
  ...commentCalls,
  /** Nothing where the mall has set nothing. */
  index: get<{}, Feed | null>('index'),
  list: get<PageQuery & { cate_id: number; keyword: string }, PageList<NoteRow>>('list'),
  detail: get<{ id: number }, NoteDetail>('detail'),
  /** The video that was chosen, and others to go on with. */
  getVideoList: post<{ id: number | '' }, { list: NoteVideo[] } | null>('get-video-list', {
    showLoading: true,
  }),
  handle: post<{ id: number; type: NoteAction }, null>('handle'),

  /** Only for its author, as are the next three. */
  edit: get<{ id: number }, EditedNote>('edit'),
  save: post<NoteDraft, null>('save', { showLoading: true }),
  setTop: post<{ id: number; is_top: number }, null>('set-top', { showLoading: true }),
  remove: post<{ id: number }, null>('remove', { showLoading: true }),
})

export const noteActions: PostActions = {
  ...noteApi,
  setLike: turnRound(
    (id) => noteApi.handle({ id, type: 'stars' }),
    async (id) => (await noteApi.detail({ id })).is_likes === 1,
  ),
  share: ({ id }) => noteApi.handle({ id, type: 'shares' }),
}

export const noteShareApi = coreApi('xhs/v1/default', {
  /** A note was sent to a chat. */
  home_share: post<{ content_id: number }, null>('home-share'),
})
