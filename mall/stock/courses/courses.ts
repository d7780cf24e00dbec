import { SellType } from '@/decorate/courses'
import { BuyType } from '@/routes/plugins/course/api'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, minuteMs } from '../../engine/format'
import { bills } from '../money/bills'
import { wallet } from '../money/wallet'
import { demoPeople, friends } from '../people/people'
import { programme, type Chapter, type Course } from './programme'

/** A course that somebody has, or has ordered. */
export interface Purchase {
  id: number
  no: string
  userId: number
  courseId: number
  /** In cents. */
  cents: number
  createdAt: number
  /** 0: not yet. */
  paidAt: number
  payType: string
  /** The goods with whose order it came. */
  goodsId?: number
}

interface Comment {
  id: number
  courseId: number
  userId: number
  isAnonymous: boolean
  score: number
  text: string
  at: number
}

const opinions: [score: number, text: string][] = [
  [5, '讲得很慢很清楚，跟着做了一遍就会了。'],
  [4, '内容实用，希望后面能再多几讲。'],
  [5, '听完当天晚上就试了，家里人都说好。'],
  [3, '前面有点基础，后半部分更适合我。'],
]

function seedPurchases(now: number): Purchase[] {
  const { user_id: own } = demoPeople.shopper
  const bought: [userId: number, courseId: number, cents: number, daysAgo: number, goodsId?: number][] = [
    [own, 8, 2900, 12],
    [own, 12, 0, 40, 1],
    [own, 6, 1990, 320],
    // Whom promoters have brought.
    [202, 1, 3900, 9],
    [202, 5, 5900, 4],
    [203, 8, 2900, 16],
    [206, 12, 2900, 2],
  ]
  return bought.map(([userId, courseId, cents, daysAgo, goodsId], index) => {
    const createdAt = now - daysAgo * dayMs
    const paidAt = createdAt + minuteMs
    return {
      id: index + 1,
      no: `KC8800${index + 1}`,
      userId,
      courseId,
      cents,
      createdAt,
      paidAt,
      payType: '微信支付',
      goodsId,
    }
  })
}

/** The mall's courses: what they hold, who has them, what was watched and said. */
export class Courses {
  readonly all = programme()
  private purchases: Purchase[]
  private readonly comments: Comment[]
  private readonly likes = new Set<string>()
  private readonly relayed = new Set<string>()
  /** Seconds, by person and chapter. */
  private readonly watched = new Map<string, number>()

  constructor(private readonly mall: Mall) {
    this.purchases = seedPurchases(mall.now())
    this.comments = this.all.flatMap(({ id: courseId, views }) =>
      opinions.slice(0, views % 5).map(([score, text], index) => ({
        id: courseId * 10 + index,
        courseId,
        userId: friends[(courseId + index) % friends.length]?.id ?? 0,
        isAnonymous: index === 1,
        score,
        text,
        at: mall.now() - (index + 1) * 3 * dayMs,
      })),
    )
  }

  find(id: number | string) {
    return this.all.find((course) => course.id === Number(id)) ?? refuse('课程不存在')
  }

  /** Lapsed ones are listed nowhere. */
  search({ categoryId = 0, ids, keyword = '' }: { categoryId?: number; ids?: number[]; keyword?: string }) {
    return this.all.filter(
      ({ id, categoryId: own, name, introduce, isOver }) =>
        !isOver &&
        (!categoryId || own === categoryId) &&
        (!ids || ids.includes(id)) &&
        `${name} ${introduce}`.includes(keyword.trim()),
    )
  }

  isBought({ id }: Course, userId = 0) {
    return this.ownedBy(userId).some(({ courseId }) => courseId === id)
  }

  isOpenTo(course: Course, { guest }: Visit) {
    const { id, sellType, price } = course
    if (this.isBought(course, guest?.user_id)) return true
    if (sellType === SellType.forMembers) return (guest?.level ?? 1) > 1
    if (sellType === SellType.byRelay) return this.relayed.has(`${guest?.user_id}:${id}`)
    return price === 0
  }

  relay({ id }: Course, userId: number) {
    this.relayed.add(`${userId}:${id}`)
  }

  // --- what people have ---
  ownedBy(userId: number) {
    return this.purchases.filter((purchase) => purchase.userId === userId && purchase.paidAt)
  }

  purchase(id: number | string, userId: number) {
    return this.ownedBy(userId).find((purchase) => purchase.id === Number(id)) ?? refuse('购买记录不存在')
  }

  byNumber(no: string, userId: number) {
    return (
      this.purchases.find((purchase) => purchase.no === no && purchase.userId === userId) ??
      refuse('订单不存在')
    )
  }

  private add(order: Pick<Purchase, 'userId' | 'courseId' | 'cents' | 'payType' | 'goodsId'>) {
    const [id, createdAt] = [this.mall.nextId(), this.mall.now()]
    const purchase = { ...order, id, no: `KC${String(createdAt).slice(0, 10)}${id}`, createdAt, paidAt: 0 }
    this.purchases.unshift(purchase)
    return purchase
  }

  private refuseSecond(course: Course, userId: number) {
    if (this.isBought(course, userId)) refuse('您已购买该课程')
  }

  /** Orders a course; the cashier is paid the bill. */
  order(course: Course, userId: number) {
    this.refuseSecond(course, userId)
    const { id: courseId, price: cents } = course
    const purchase = this.add({ userId, courseId, cents, payType: '在线支付' })
    const bill = this.mall.of(bills).open(userId, cents, () => {
      this.refuseSecond(course, userId)
      purchase.paidAt = this.mall.now()
    })
    return { purchase, bill }
  }

  /** Courses that come with the order of a goods, such as a bundle of them. */
  give(userId: number, courseIds: readonly number[], goodsId: number) {
    for (const courseId of courseIds) {
      if (this.isBought(this.find(courseId), userId)) continue
      this.add({ userId, courseId, cents: 0, payType: '在线支付', goodsId }).paidAt = this.mall.now()
    }
  }

  remove(purchase: Purchase) {
    if (!this.find(purchase.courseId).isOver) refuse('有效的课程不能删除')
    this.purchases = this.purchases.filter((other) => other !== purchase)
  }

  // --- watching ---
  chapter({ directories }: Course, id: number | string) {
    const chapters = directories.flatMap(({ chapters: own, sections }) => [
      ...sections.flatMap((section) => section.chapters),
      ...own,
    ])
    return chapters.find((chapter) => chapter.id === Number(id)) ?? refuse('章节不存在')
  }

  watchedBy(userId = 0, { id }: Chapter) {
    return this.watched.get(`${userId}:${id}`) ?? 0
  }

  watch(userId: number, chapter: Chapter, seconds: number) {
    const before = this.watchedBy(userId, chapter)
    const now = before + seconds
    this.watched.set(`${userId}:${chapter.id}`, now)
    const { score = 0, watch_time = 0 } = chapter.reward ?? {}
    if (score && before < watch_time && now >= watch_time)
      this.mall.of(wallet).credit(userId, 'score', score, '观看课程奖励', { kind: 'other' })
  }

  // --- what people say ---
  isLiked({ id }: Course, userId = 0) {
    return this.likes.has(`${userId}:${id}`)
  }

  toggleLike({ id }: Course, userId: number) {
    const like = `${userId}:${id}`
    if (!this.likes.delete(like)) this.likes.add(like)
  }

  likesOf({ id, otherLikes }: Course) {
    return otherLikes + [...this.likes].filter((like) => like.endsWith(`:${id}`)).length
  }

  commentsOn({ id }: Course) {
    return this.comments.filter(({ courseId }) => courseId === id).toSorted((a, b) => b.at - a.at)
  }

  comment(said: Omit<Comment, 'id' | 'at'>) {
    this.comments.push({ ...said, id: this.mall.nextId(), at: this.mall.now() })
  }
}

export const courses = slice((mall) => new Courses(mall))

export const buyTypeOf = ({ goodsId }: Purchase) => (goodsId ? BuyType.withGoods : BuyType.alone)
