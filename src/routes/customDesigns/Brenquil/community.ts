import type { CreatedOrder, Transaction } from '@/utils/api/records/checkout'
import type { MemberBrief } from './members'

/** What is published where: on the square or on the couple wall. Addresses name it, too. */
export const PostKind = { square: '1', wall: '2' } as const
export type PostKind = (typeof PostKind)[keyof typeof PostKind]

interface Author extends MemberBrief {
  birthday_text?: string
  job_text?: string
  now_city_text?: string
}

export interface PostRecord {
  id: number
  user_id?: number
  user?: Author
  content?: string
  img?: string[]
  address?: string
  time_text?: string
  is_like?: boolean | number
  like_num?: number
  comment_num?: number
  is_can_delete?: boolean | number
}

export interface PostComment {
  id: number
  user_id?: number
  user?: Author
  content?: string
  time_text?: string
  is_can_delete?: boolean | number
  replies?: PostComment[]
  /** On a reply: what it answers. */
  parentComment?: { user?: MemberBrief }
}

/** What somebody publishes, with the place where they are. */
export interface PostDraft {
  content: string
  img: string[]
  address?: string
  longitude?: string
  latitude?: string
}

/** A comment on a post, or with `comment_id` a reply to another comment. */
export interface CommentDraft {
  id: number
  content: string
  comment_id?: number
}

export interface DatingActivity {
  id?: number
  title?: string
  /** Addresses of pictures, joined by commas. */
  img?: string
  video_url?: string
  video_cover_pic?: string
  time_text?: string
  stop_setting_text?: string
  address?: string
  contact?: string
  mobile?: string
  /** For each person, in yuan. */
  price?: number
  /** 2: it costs something. */
  charge_type?: number
  join_num?: number
  /** 1: so many places for men, so many for women. */
  is_limit_sex?: number
  man_num?: number
  woman_num?: number
  sign_up_num?: number
  sign_up_sex_count?: { man?: number; woman?: number }
  limit_text?: string[]
  desc?: string
  /** 0: one may register. */
  activity_status?: number
  activity_status_text?: string
  remaining_time?: string
  is_registration?: number
}

export interface ActivityShareData {
  share_img?: string
  title?: string
  qrcode_url?: string
}

/** A place at an event that has been ordered. */
export interface CreatedRegistration extends Pick<CreatedOrder, 'pay_success_page'> {
  /** 1: it is the member's once the trade is paid. */
  is_need_pay?: number
  transaction?: Omit<Transaction, 'order_ids'>
}

/** What a notice is about; malls may have further kinds. */
export const NoticeKind = {
  follow: 1,
  review: 2,
  memberReported: 3,
  postReported: 4,
  coupleComment: 5,
  postLike: 6,
  points: 7,
  income: 8,
  coupleLike: 9,
  postComment: 10,
} as const
export type NoticeKind = (typeof NoticeKind)[keyof typeof NoticeKind]

export interface DatingNotice {
  id?: number
  type?: number
  type_text?: string
  content?: string
  /** The post that it is about. */
  data_id?: number
  time?: string | number
  created_at?: string | number
  create_time?: string | number
  createdTime?: string | number
  /** The colour of its button. */
  btnBg?: string
}
