import type { PostCategory } from '@/modules/posts/definePostFeed'
import { postCalls, type PostActions } from '@/modules/posts/postCalls'
import type { NoteRow, PostGoods, VideoRow } from '@/modules/posts/records'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PayOrder } from '@/utils/api/records/payment'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import { turnRound } from '@/utils/server/sendOnce'
import type { DiyLink } from '@/utils/page/links'
import type { Amount } from '@/utils/values/money'

/** What a note is sold for; any other value of a note that is sold means money. */
export const ViewLimit = { notForSale: 0, points: 1, money: 2 } as const

/** How a note can be read. */
export interface Access {
  /** 1: the person may read it. What is closed to them isn't in the reply. */
  can_read: number
  view_limit: number
  /** The price, in points or in yuan. */
  view_limit_content?: Amount
}

/** Two of the names say the opposite of what they do. */
export interface NoteConfig {
  /** Set: notes can be searched. */
  hidden_search?: number
  search_title?: string
  allow_user_create?: number
  is_show_tabbar?: number
}

export interface NoteHome {
  config: NoteConfig
  tabs?: PostCategory[]
  banners?: { pic_url: string; url?: DiyLink }[]
}

interface Commented {
  /** Set: people may read and write comments. */
  hidden_comment?: number
}

export const Shows = { views: 1, likes: 2, time: 3, author: 4 } as const

export interface PaidNoteRecord extends NoteRow, Access, Commented {
  title: string
  /** Missing for a note of the mall's own. */
  user?: { id: number; avatar_url?: string; nickname?: string }
  updated_at?: string
  /** HTML. */
  content?: string
  /** Pictures below it. */
  content_href?: string[]
  goods?: PostGoods
  views_num?: number
  virtual_views_num?: number
  /** What the page shows beside the text: codes of `Shows`. */
  show_type?: number[]
  /** Who has sent the person here. */
  share_user?: { avatar_url?: string; nickname?: string }
  /** Whom readers may call. */
  service_phone?: string
}

export type PaidVideo = VideoRow & Access & Commented

interface NoteDraft {
  /** Its first line is the title. */
  content: string
  cate_id: number
  goods_id?: number
  view_limit: number
  view_limit_content?: string
  pic_url?: string[]
  video_url?: string
  thumb_url?: string
}

export const paidNoteApi = coreApi('operating-note/v1/default', {
  numbers: ['allow_user_create', 'hidden_comment', 'hidden_search', 'video_long', 'video_wide'],
  texts: ['order_type'],
  singles: ['goods', 'share_user', 'source', 'user'],
  ...postCalls,
  index: get<{}, NoteHome>('index'),
  list: get<PageQuery & { cate_id: number; keyword: string }, PageList<NoteRow>>('list'),
  /** `pid`: who has sent the person here. */
  detail: get<{ id: number; pid?: number }, PaidNoteRecord>('detail'),
  /** That video first, then the others. */
  videos: get<PageQuery & { id: number }, PageList<PaidVideo>>('videos'),
  /** The trade that opens a note to the person: the same one until it is paid. */
  buy: post<{ id: number }, PayOrder>('buy', { showLoading: true, once: false, numbers: ['source'] }),
  save: post<NoteDraft, null>('save', { showLoading: true }),
})

export const paidNoteActions: PostActions = {
  ...paidNoteApi,
  setLike: turnRound(
    (id) => paidNoteApi.like({ id }),
    async (id) => (await paidNoteApi.detail({ id })).is_likes === 1,
  ),
}
