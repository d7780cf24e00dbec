/*
 * Tells how a notice looks and where it leads, by the number of its type. The table `kinds` holds
 * a text, a colour and often an opener, and `noticeKind` reads it for one notice. The opener gets
 * the notice itself, so it can take the id of the post from it.
 */
import { openPage } from '@/platform/pages'
import { openProfileForm } from '../../access'
import { NoticeKind, PostKind, type DatingNotice } from '../../community'

const red = '#e73835'
const blue = '#3d76f3'

interface NoticeLook {
  text: string
  colour: string
  /**
   * Missing where a notice leads nowhere, as for a new follower or an unknown type.
   */
  open?: (notice: DatingNotice) => void
}

/**
 * Fixes the kind of post first and leaves the notice for later, so that likes and comments share
 * one page. Without a `data_id` it opens with id 0.
 */
const openPost =
  (type: PostKind) =>
  ({ data_id = 0 }: DatingNotice) =>
    openPage('/customDesigns/Brenquil/Sarvelle/personal/dynmicsDetail', { id: data_id, type })

const kinds: Record<number, NoticeLook | undefined> = {
  [NoticeKind.follow]: { text: '关注', colour: blue },
  [NoticeKind.review]: { text: '审核消息', colour: red, open: openProfileForm },
  [NoticeKind.memberReported]: {
    text: '举报个人主页',
    colour: red,
    open: () => openPage('/customDesigns/Brenquil/Sarvelle/user/index'),
  },
  [NoticeKind.postReported]: { text: '举报动态', colour: red, open: openPost(PostKind.square) },
  [NoticeKind.coupleComment]: { text: '情人墙评论', colour: blue, open: openPost(PostKind.wall) },
  [NoticeKind.postLike]: { text: '动态点赞', colour: blue, open: openPost(PostKind.square) },
  [NoticeKind.points]: {
    text: '积分奖励',
    colour: blue,
    open: () => openPage('/plugins/pages/assets/currency/index'),
  },
  [NoticeKind.income]: {
    text: '收入',
    colour: blue,
    open: () => openPage('/plugins/public/promotion/index'),
  },
  [NoticeKind.coupleLike]: { text: '情侣墙点赞', colour: blue, open: openPost(PostKind.wall) },
  [NoticeKind.postComment]: { text: '动态评论', colour: blue, open: openPost(PostKind.square) },
}

/** What a notice is called, and where it leads; malls may have kinds that the app doesn't know. */
export const noticeKind = ({ type }: DatingNotice): NoticeLook =>
  kinds[type ?? 0] ?? { text: String(type ?? '') || '通知', colour: blue }
