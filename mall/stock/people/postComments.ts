import type { PostComment } from '@/modules/posts/comments'
import type { PageQuery } from '@/utils/api/records/page'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { hourMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { friends } from './people'
import { personalPages } from './personalPages'

interface Comment {
  id: number
  userId: number
  text: string
  at: number
  /** Whom it answers. */
  answers?: Comment
  /** The comment below which it stands. */
  thread?: Comment
  score?: number
  likedBy: Set<number>
}

/** What people have said about anything; `answers` is the place of another. */
const usual: { text: string; answers?: number; score?: number }[] = [
  { text: '照着做了，家里人都说好。', score: 5 },
  { text: '请问大概要准备多久？', score: 4 },
  { text: '周末半天就够。', answers: 1 },
  { text: '谢谢，这就去试试！', answers: 2 },
  { text: '收藏了', answers: 1 },
  { text: '图片拍得真好，光线是下午的吗？', score: 5 },
]

/** Below what the dating community's members write. */
const amongMembers: typeof usual = [
  { text: '拍得真好看！' },
  { text: '我也常去那边，下次一起呀' },
  { text: '周六上午怎么样？', answers: 1 },
  { text: '带上我', answers: 2 },
  { text: '算我一个', answers: 1 },
]

/** People give courses stars, too. */
const isRated = (subject: string) => subject.startsWith('course ')

/** Comments by what they are about: `visit.of(postComments).page('grass 3', { page }, visit)`. */
export class PostComments {
  private readonly bySubject = new Map<string, Comment[]>()

  constructor(private readonly mall: Mall) {}

  private all(subject: string) {
    const known = this.bySubject.get(subject)
    if (known) return known
    const seeded: Comment[] = []
    const words = subject.startsWith('dating ') ? amongMembers : usual
    for (const [place, { text, answers, score }] of words.entries()) {
      const answered = answers === undefined ? undefined : seeded[answers]
      seeded.push({
        id: this.mall.nextId(),
        userId: friends[place]?.id ?? friends[0].id,
        text,
        score: isRated(subject) ? score : undefined,
        at: this.mall.now() - (words.length - place) * hourMs,
        answers: answered,
        thread: answered?.thread ?? answered,
        likedBy: new Set(),
      })
    }
    this.bySubject.set(subject, seeded)
    return seeded
  }

  /** Newest first, each with its replies, as the caller sees them. */
  page(subject: string, asked: PageQuery, visit: Visit) {
    const all = this.all(subject)
    const viewerId = visit.guest?.user_id ?? -1
    const authorOf = ({ userId }: Comment) => visit.of(personalPages).find(userId)
    const read = (comment: Comment): PostComment => ({
      id: comment.id,
      user_id: comment.userId,
      nickname: authorOf(comment)?.nickname,
      avatar_url: authorOf(comment)?.avatar_url,
      content: comment.text,
      created_at: timeText(comment.at),
      score: comment.score,
      is_likes: Number(comment.likedBy.has(viewerId)),
      like_num: comment.likedBy.size,
      is_can_delete: Number(comment.userId === viewerId),
      ...(comment.answers && { reply_to: authorOf(comment.answers)?.nickname }),
      replies: all.filter(({ thread }) => thread === comment).map(read),
    })
    const threads = all.filter(({ thread }) => !thread).sort((a, b) => b.at - a.at)
    return { ...paged(threads.map(read), asked), comment_count: all.length }
  }

  /** Of what has just been published. */
  begin(subject: string) {
    this.bySubject.set(subject, [])
  }

  /** What a comment is about. */
  subjectOf(id: number | string) {
    const isThere = ([, comments]: [string, Comment[]]) =>
      comments.some((comment) => comment.id === Number(id))
    return [...this.bySubject].find(isThere)?.[0] ?? refuse('评论已删除')
  }

  countOf(subject: string) {
    return this.all(subject).length
  }

  private find(subject: string, id: number | string) {
    return this.all(subject).find((comment) => comment.id === Number(id)) ?? refuse('评论已删除')
  }

  /** `answered`: the id of the comment that it is a reply to. */
  add(
    subject: string,
    text: string,
    { user }: Visit,
    { answered, score }: { answered?: number | string; score?: number } = {},
  ) {
    if (!text.trim()) refuse('请输入评论内容')
    const answers = Number(answered) ? this.find(subject, Number(answered)) : undefined
    this.all(subject).push({
      id: this.mall.nextId(),
      userId: user.user_id,
      text,
      score,
      at: this.mall.now(),
      answers,
      thread: answers?.thread ?? answers,
      likedBy: new Set(),
    })
  }

  /** With the replies to it. */
  remove(subject: string, id: number | string, { user }: Visit) {
    const comment = this.find(subject, id)
    if (comment.userId !== user.user_id) refuse('只能删除自己的评论')
    this.bySubject.set(
      subject,
      this.all(subject).filter((other) => other !== comment && other.thread !== comment),
    )
  }

  toggleLike(subject: string, id: number | string, { user }: Visit) {
    const { likedBy } = this.find(subject, id)
    if (!likedBy.delete(user.user_id)) likedBy.add(user.user_id)
  }
}

export const postComments = slice((mall) => new PostComments(mall))
