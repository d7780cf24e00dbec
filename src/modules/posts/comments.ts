import type { PagedData, PageRequest } from '@/utils/server/pagedReply'

/** What somebody has said about a post, or about another comment. */
export interface PostComment {
  id: number
  user_id?: number
  nickname?: string
  avatar_url?: string
  content: string
  created_at?: string
  /** In place of it, in the server's own words: "3小时前". */
  time_text?: string
  /** Stars out of five, where people give some. */
  score?: number
  is_likes?: number
  like_num?: number
  /** 1: the person who reads may delete it. */
  is_can_delete?: number
  /** On a reply: whom it answers. */
  reply_to?: string
  replies?: PostComment[]
}

export type CommentPage = PagedData<PostComment> & {
  /** With the replies, which the list's own count leaves out. */
  comment_count?: number
}

/** Without `add` there is no field, without the others no button. */
export interface CommentCalls {
  list(page: PageRequest): Promise<CommentPage>
  /** `answered`: the comment that this one is a reply to. */
  add?(content: string, answered?: PostComment): Promise<unknown>
  remove?(comment: PostComment): Promise<unknown>
  like?(comment: PostComment): Promise<unknown>
}

/** What can be done with a comment that is shown; what is missing has no button. */
export interface CommentActs {
  tap?(comment: PostComment): unknown
  reply?(comment: PostComment): unknown
  remove?(comment: PostComment): unknown
  like?(comment: PostComment): unknown
  openPerson?(comment: PostComment): unknown
}
