/*
 * Holds the notices of each member in memory, newest first. The constructor fills the shopper's
 * list and tell puts later ones in front. Whether a notice has been read is kept beside it: unread
 * and markRead work on that mark, and list leaves it out of what it returns.
 */
import { NoticeKind, type DatingNotice } from '@/routes/customDesigns/Brenquil/community'
import { slice, type Mall } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { demoPeople } from '../people/people'

type News = Pick<DatingNotice, 'content' | 'data_id' | 'type_text' | 'btnBg'> & { type: number }

/** The first post and the first entry of the couple wall are the shopper's own. */
const firstPost = 1

/** Newest first. */
const seeds: News[] = [
  { type: NoticeKind.postComment, content: '南风知意评论了您的动态', data_id: firstPost },
  { type: NoticeKind.postLike, content: '一颗栗子赞了您的动态', data_id: firstPost },
  { type: NoticeKind.follow, content: '南风知意关注了您' },
  { type: NoticeKind.review, content: '您的资料正在审核，可继续完善', type_text: '资料审核' },
  { type: NoticeKind.coupleComment, content: '橘子汽水评论了您的情侣墙', data_id: firstPost },
  { type: NoticeKind.coupleLike, content: '早睡早起赞了您的情侣墙', data_id: firstPost },
  { type: NoticeKind.points, content: '完善资料，奖励 20 积分' },
  { type: NoticeKind.income, content: '您邀请的好友开通了会员，收入 6.00 元', btnBg: '#f59e0b' },
  { type: NoticeKind.memberReported, content: '有人举报了您的主页，请检查照片与签名' },
  { type: NoticeKind.postReported, content: '有人举报了您的动态，请检查内容', data_id: firstPost },
  // A kind that the app doesn't know yet.
  { type: 21, content: '本周六的线下活动还有少量名额', type_text: '活动提醒' },
]

interface Kept {
  news: News & { id: number }
  at: number
  isRead: boolean
}

/** What the community tells its members. */
export class DatingNotices {
  private readonly byMember = new Map<number, Kept[]>()

  constructor(private readonly mall: Mall) {
    // The first three seeds start unread. Their times go back in steps of eight hours, so the
    // third is 24 hours old, which keeps them in the same order as the list.
    const kept = seeds.map((news, index) => ({
      news: { ...news, id: mall.nextId() },
      at: mall.now() - (index + 1) * (dayMs / 3),
      isRead: index > 2,
    }))
    this.byMember.set(demoPeople.shopper.user_id, kept)
  }

  /**
   * For a member without notices this is a new array that isn't stored; the map gets an entry when
   * tell is called.
   */
  private of(userId: number) {
    return this.byMember.get(userId) ?? []
  }

  tell(userId: number, type: NoticeKind, content: string, data_id?: number) {
    const news = { id: this.mall.nextId(), type, content, data_id }
    this.byMember.set(userId, [{ news, at: this.mall.now(), isRead: false }, ...this.of(userId)])
  }

  unread(userId: number) {
    return this.of(userId).filter(({ isRead }) => !isRead).length
  }

  markRead(userId: number) {
    for (const kept of this.of(userId)) kept.isRead = true
  }

  /** Each with its time under one of the names that servers have given it, or without any. */
  list(userId: number): DatingNotice[] {
    return this.of(userId).map(({ news, at }, index) => {
      const time = timeText(at)
      // The form depends on the place in the list, not on the notice. Of the eleven seeds, indexes
      // 4 and 9 have no time, 1, 7 and 10 have created_at, and the rest have time. A new notice
      // shifts them all by one.
      if (index % 5 === 4) return news
      return { ...news, ...(index % 3 === 1 ? { created_at: time } : { time }) }
    })
  }
}

export const datingNotices = slice((mall) => new DatingNotices(mall))
