import type { Amount } from '@/utils/values/money'
import { sharedPosts } from './sharedPosts'

/** What people publish: notes, marketing material, articles that may cost something, short videos. */
export type PostKind = 'grass' | 'material' | 'note' | 'short_video'

/** The goods that a post is about. */
export interface PostGoods {
  id: number
  cover_pic: string
  goods_name: string
  price: Amount
  virtual_sales?: number
  sales_num?: number
}

export interface PostAuthor {
  /** 0: the mall itself. */
  user_id: number
  nickname?: string
  avatar_url?: string
}

interface Reviewed {
  /** 2: rejected, for the reason in `remark`. */
  status?: number
  remark?: string
}

export enum MaterialType {
  pictures = 1,
  video = 2,
  text = 3,
}

export interface MaterialRecord extends PostAuthor, Reviewed {
  id: number
  describe: string
  created_at?: string
  download_type: MaterialType
  /** The pictures, or the video; a text has neither. */
  pic_url?: { pic_url: string }[] | { thumb_url?: string; video_url: string }
  goods?: PostGoods
}

/** A note, an article or a short video as lists show it. */
export interface NoteRow extends PostAuthor, Reviewed {
  id: number
  title?: string
  cover_pic?: string
  /** Given for a post that is a video. */
  source?: {
    cover?: string
    /** Missing until the person has paid for it. */
    video_url?: string
  }
  /** What it costs, for whom it is closed: "9.90元". */
  price_text?: string
  is_likes?: number
  like_num?: number
  comment_num?: number
  share_num?: number
  /** 1: the person follows its author. */
  is_follow?: number
  /** 1: pinned by its author. */
  is_top?: number
}

/** A post as a page of videos plays it. */
export interface VideoRow extends NoteRow {
  /** In place of the title. */
  text?: string
  goods?: PostGoods
  /** In pixels. */
  video_wide?: number
  video_long?: number
}

export const materials = sharedPosts<MaterialRecord>()
export const notes = sharedPosts<NoteRow>()
export const paidNotes = sharedPosts<NoteRow>()
export const shortVideos = sharedPosts<NoteRow>()

/** The person has begun to follow somebody, or no longer does: all that is listed of that author tells so. */
export function changeFollow(authorId: number, follows: boolean) {
  for (const posts of [notes, paidNotes, shortVideos])
    posts.change(({ user_id }) => user_id === authorId, { is_follow: Number(follows) })
}

/** For `change`: the person likes a post, or no longer does. A row that tells so already was read since: it counts them. */
export const likedOrNot =
  (isLiked: boolean) =>
  ({ is_likes, like_num = 0 }: Pick<NoteRow, 'is_likes' | 'like_num'>) =>
    Boolean(is_likes) === isLiked
      ? {}
      : { is_likes: Number(isLiked), like_num: like_num + (isLiked ? 1 : -1) }
