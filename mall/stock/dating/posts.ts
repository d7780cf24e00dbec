/*
 * Keeps the posts of the square and the couple wall in memory and shapes them into records for
 * whoever is reading. Likes are stored on the post itself, while comments live in `postComments`
 * under a key made of kind and id. Reading works without a signed-in guest, whereas writing uses
 * the visit's user. Likes and comments by others end in a notice to the post's author, sent after
 * the change itself has been made.
 */
import type { PostComment as SaidComment } from '@/modules/posts/comments'
import {
  NoticeKind,
  PostKind,
  type CommentDraft,
  type PostComment,
  type PostDraft,
  type PostRecord,
} from '@/routes/customDesigns/Brenquil/community'
import type { PageQuery } from '@/utils/api/records/page'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, dayText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { demoPeople, type Person } from '../people/people'
import { postComments } from '../people/postComments'
import { briefOf, datingMembers, placeOf } from './members'
import { datingNotices } from './notices'
import { optionText } from './options'

/**
 * Ids are unique within one kind, not across both, so a post is found by kind and id together.
 * `at` is a time in milliseconds that is formatted on reading.
 */
interface Post {
  id: number
  userId: number
  text: string
  pictures: string[]
  address?: string
  at: number
  /** Of members whom this mall doesn't know. */
  otherLikes: number
  /**
   * A set, so a member counts once, and `delete` can tell `toggleLike` whether the like was there.
   */
  likedBy: Set<number>
}
type Seed = Pick<Post, 'userId' | 'text' | 'otherLikes'> & { photos?: number; address?: string }

const { shopper, promoter } = demoPeople

/** The first of each kind is the shopper's: notices speak of it. */
const seeds: Record<PostKind, Seed[]> = {
  [PostKind.square]: [
    {
      userId: shopper.user_id,
      text: '周末去龙井村走了一圈，茶园里全是桂花香。下次想走一走九溪，有一起的吗？',
      photos: 3,
      address: '杭州市西湖区龙井村',
      otherLikes: 12,
    },
    {
      userId: 201,
      text: '新学的番茄牛腩成功了！秘诀是番茄要分两次放：第一次炒出沙，第二次留住酸味。牛腩提前焯水，小火慢炖一个半小时，最后撒一点白胡椒。一个人吃不完，冰箱里还冻了两盒，工作日热一热就是一顿好饭。',
      photos: 1,
      otherLikes: 36,
    },
    { userId: 203, text: '今天的晚霞，值得停下来看五分钟。', photos: 2, address: '钱塘江边', otherLikes: 58 },
    { userId: 204, text: '有没有人推荐一本睡前能读进去的书？', otherLikes: 4 },
    { userId: promoter.user_id, text: '晨跑第 100 天打卡。', photos: 1, otherLikes: 21 },
    { userId: 205, text: '早睡第七天，皮肤真的变好了。', otherLikes: 9 },
    { userId: 206, text: '山里下雪了，煮一壶老白茶等你们来。', photos: 4, address: '莫干山', otherLikes: 77 },
    { userId: 202, text: '栗子上市，糖炒的永远排第一。', photos: 1, otherLikes: 15 },
    { userId: 207, text: '学吉他两个月，终于能完整弹一首歌了。', otherLikes: 18 },
    { userId: 211, text: '第一次一个人看电影，其实挺好的。', otherLikes: 7 },
    { userId: 212, text: '想养一只猫，先从云养开始。', photos: 1, otherLikes: 11 },
    { userId: 213, text: '下班路上的桂花树开了。', otherLikes: 5 },
  ],
  [PostKind.wall]: [
    {
      userId: shopper.user_id,
      text: '在这里认识的第 200 天，谢谢你每次都提前到。',
      photos: 2,
      otherLikes: 66,
    },
    { userId: 206, text: '他说山里的冬天太冷，于是搬来和我一起过冬。', photos: 1, otherLikes: 103 },
    { userId: 204, text: '从一句“你也喜欢这本书”开始，下个月我们就订婚啦！', otherLikes: 88 },
  ],
}

/** What authors are told. */
const notices = {
  [PostKind.square]: {
    like: { type: NoticeKind.postLike, text: '赞了您的动态' },
    comment: { type: NoticeKind.postComment, text: '评论了您的动态' },
  },
  [PostKind.wall]: {
    like: { type: NoticeKind.coupleLike, text: '赞了您的情侣墙' },
    comment: { type: NoticeKind.coupleComment, text: '评论了您的情侣墙' },
  },
} as const
/**
 * Union of the four like and comment entries above; `as const` keeps their types and texts
 * literal.
 */
type Notice = (typeof notices)[PostKind]['like' | 'comment']

/** How many posts members of each level may publish on one day. */
const postsADay = { 1: 1, 2: 10, 3: 50 }

/** What members of the dating community publish: posts on the square, entries on the couple wall. */
export class DatingPosts {
  /**
   * Newest first by construction: seeds get older with their index and `publish` puts new posts in
   * front. `page` doesn't sort, so any other way of adding must keep this order.
   */
  private readonly all: Record<PostKind, Post[]>

  constructor(private readonly mall: Mall) {
    // `photos` is a count and is taken out here, so that it doesn't end up on the post. The seed
    // of 206 at index 6 with four photos gets photo-206-6 to photo-206-9. The first seed is 1.2
    // days old, the next 1.4, so none of them uses up today's allowance. The second of each kind
    // starts out liked by the shopper.
    const read = ({ photos = 0, ...seed }: Seed, index: number): Post => ({
      ...seed,
      id: index + 1,
      pictures: Array.from(
        { length: photos },
        (_, n) => `/static/Brenquil/photo-${seed.userId}-${index + n}.svg`,
      ),
      at: mall.now() - (index + 1) * (dayMs / 5) - dayMs,
      likedBy: new Set(index === 1 ? [shopper.user_id] : []),
    })
    // Both lists are numbered from 1, hence post 1 exists on the square and on the wall.
    this.all = {
      [PostKind.square]: seeds[PostKind.square].map(read),
      [PostKind.wall]: seeds[PostKind.wall].map(read),
    }
  }

  /**
   * Takes ids as text too, since they are turned into numbers first. A missing post is refused
   * here, so callers needn't check the result.
   */
  private find(kind: PostKind, id: number | string) {
    return this.all[kind].find((post) => post.id === Number(id)) ?? refuse('内容已被删除')
  }

  /**
   * A visitor without a guest counts as 0, an id that no seed has, and so sees neither own likes
   * nor a right to delete. The like count adds both sources: the second square post shows 36 + 1 =
   * 37. The time is cut to characters 5 to 15, which turns 2030-05-06 07:08:09 into 05-06 07:08.
   */
  private read(kind: PostKind, post: Post, visit: Visit): PostRecord {
    const viewer = visit.guest?.user_id ?? 0
    return {
      id: post.id,
      user_id: post.userId,
      user: this.authorOf(post.userId),
      content: post.text,
      img: post.pictures,
      ...(post.address && { address: post.address }),
      time_text: timeText(post.at).slice(5, 16),
      is_like: post.likedBy.has(viewer),
      like_num: post.otherLikes + post.likedBy.size,
      comment_num: visit.of(postComments).countOf(subjectOf(kind, post.id)),
      is_can_delete: post.userId === viewer,
    }
  }

  /**
   * Birthday and job are read from the member's `approved` values. Of the birthday just the first
   * four characters, the year, go out, and the key is left out when there is none.
   */
  private authorOf(userId: number): PostRecord['user'] {
    const member = this.mall.of(datingMembers).find(userId)
    const { birthday, job } = member.approved
    return {
      ...briefOf(member),
      ...(birthday && { birthday_text: String(birthday).slice(0, 4) }),
      job_text: optionText('job', job),
      now_city_text: placeOf(member)?.city,
    }
  }

  /** Newest first; `userId`: one member's alone, else of all whom the reader hasn't blocked. */
  page(kind: PostKind, asked: PageQuery, visit: Visit, userId?: number) {
    const reader = visit.guest?.user_id ?? 0
    const isBlocked = (author: number) => visit.of(datingMembers).hasBlocked(reader, author)
    // Blocks matter in the mixed list alone; asking for one member's posts skips that test. The
    // comparison with undefined matters, because a `userId` of 0 must not open the list of
    // everybody.
    const found = this.all[kind].filter((post) =>
      userId === undefined ? !isBlocked(post.userId) : post.userId === userId,
    )
    return paged(
      found.map((post) => this.read(kind, post, visit)),
      asked,
    )
  }

  detail(kind: PostKind, id: number, visit: Visit) {
    return this.read(kind, this.find(kind, id), visit)
  }

  publish(kind: PostKind, { content, img, address }: PostDraft, visit: Visit) {
    const { user_id, level } = visit.of(datingMembers).own(visit)
    const today = dayText(visit.now)
    // Counted per kind and calendar day, so a member of level 1 may publish one post on the square
    // and one on the wall today.
    const published = this.all[kind].filter(({ userId, at }) => userId === user_id && dayText(at) === today)
    // Checked before the new post is added, hence `>=`: with ten posts today, level 2 is refused
    // the eleventh.
    if (published.length >= postsADay[level]) refuse('今日发布次数已用完，升级会员可以发布更多')
    const id = this.mall.nextId()
    // Uses the same key that `read` and `comments` build later, and runs before the post can be
    // listed.
    visit.of(postComments).begin(subjectOf(kind, id))
    this.all[kind].unshift({
      id,
      userId: user_id,
      text: content,
      pictures: img,
      address,
      at: visit.now,
      otherLikes: 0,
      likedBy: new Set(),
    })
  }

  /**
   * Looks the post up first, so a missing one is reported as deleted before ownership is asked.
   * The list is replaced by a filtered copy, not changed in place.
   */
  remove(kind: PostKind, id: number, { user }: Visit) {
    const post = this.find(kind, id)
    if (post.userId !== user.user_id) refuse('只能删除自己发布的内容')
    this.all[kind] = this.all[kind].filter((other) => other !== post)
  }

  toggleLike(kind: PostKind, id: number, visit: Visit) {
    const { likedBy, userId } = this.find(kind, id)
    const { user } = visit
    // Succeeds when the like was there: it is withdrawn and the author hears nothing. Otherwise
    // the like is added and told.
    if (likedBy.delete(user.user_id)) return
    likedBy.add(user.user_id)
    this.tell(userId, user, notices[kind].like, id)
  }

  comments(kind: PostKind, { id, ...asked }: PageQuery & { id: number }, visit: Visit) {
    // Called for its refusal alone, so that comments of a removed post can't be listed.
    this.find(kind, id)
    const { list, page_count } = visit.of(postComments).page(subjectOf(kind, id), asked, visit)
    return { list: list.map((comment) => this.commentOf(comment)), page_count }
  }

  /**
   * Calls itself for replies, so nested ones get the same shape. The flag 1 becomes a boolean, and
   * an empty list of replies leaves the key out.
   */
  private commentOf(comment: SaidComment): PostComment {
    const { id, user_id = 0, content, created_at, is_can_delete, reply_to, replies } = comment
    return {
      id,
      user_id,
      user: this.authorOf(user_id),
      content,
      time_text: created_at?.slice(5, 16),
      is_can_delete: is_can_delete === 1,
      ...(reply_to ? { parentComment: { user: { nickname: reply_to } } } : {}),
      ...(replies?.length && { replies: replies.map((reply) => this.commentOf(reply)) }),
    }
  }

  comment(kind: PostKind, { id, content, comment_id }: CommentDraft, visit: Visit) {
    const { userId } = this.find(kind, id)
    // Here the author's block list counts, against the visitor; in `page` it is the reader's own,
    // against the author.
    if (visit.of(datingMembers).hasBlocked(userId, visit.user.user_id))
      refuse('对方设置了隐私保护，暂时无法评论')
    visit.of(postComments).add(subjectOf(kind, id), content, visit, { answered: comment_id })
    // Goes to the author of the post, also when the comment answers somebody else's comment.
    this.tell(userId, visit.user, notices[kind].comment, id)
  }

  /**
   * Needs no kind or post: the subject is looked up from the comment's id.
   */
  removeComment(id: number, visit: Visit) {
    const comments = visit.of(postComments)
    comments.remove(comments.subjectOf(id), id, visit)
  }

  /**
   * Stays silent about what authors do to their own posts. The text is nickname plus phrase, as in
   * 小麦赞了您的动态, and `id` is the post's.
   */
  private tell(authorId: number, by: Person, notice: Notice, id: number) {
    if (authorId === by.user_id) return
    const content = `${by.nickname}${notice.text}`
    this.mall.of(datingNotices).tell(authorId, notice.type, content, id)
  }
}

/**
 * The kind belongs in the key because ids repeat across kinds; without it, both posts numbered 1
 * would share their comments.
 */
const subjectOf = (kind: PostKind, id: number | string) => `dating ${kind} ${id}`

export const datingPosts = slice((mall) => new DatingPosts(mall))
