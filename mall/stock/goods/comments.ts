/*
 * Makes up buyers' comments for a goods and sums them up for the replies. `seedComments` draws
 * them from a random source seeded with the goods' number, so the same goods keeps its comments
 * between calls. `commentPage` and `goodRate` both judge scores by the one table of filters, so
 * counts, lists and rate agree.
 */
import { CommentFilter, type GoodsComment, type GoodsComments } from '@/utils/api/records/goods'
import type { PageQuery } from '@/utils/api/records/page'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { memberLevels, type MemberLevel } from '../people/people'
import { SeededRandom } from '../../engine/random'

/**
 * At least one text by type, so a pick can't come from an empty list.
 */
type Texts = [string, ...string[]]

const praise: Texts = [
  '包装很用心，拆开的时候心情都变好了。',
  '第二次回购，家里人都说好。',
  '和图片一样，没有色差，物流也快。',
  '送朋友的，她很喜欢，还问我在哪里买的。',
  '质感比想象中好，这个价格很值。',
  '用了两周来评价，没有让人失望。',
  '客服耐心，发货当天就收到了单号。',
  '细节处理得很干净，看得出是认真做的东西。',
  '放在家里，整个角落都亮了起来。',
  '已经推荐给同事，下次一起拼单。',
  '朴素耐看，越用越喜欢。',
]
const doubts: Texts = [
  '东西不错，就是快递慢了两天。',
  '比预想的小一点，买之前看清尺寸。',
  '还可以，中规中矩，包装盒有一角压到了。',
]
const complaints: Texts = ['收到时有一点磕碰，客服已经补发。', '不太适合我，退货流程还算顺利。']
const replies: Texts = [
  '谢谢你的喜欢，青禾生活馆会一直认真做好每一件小物。',
  '感谢反馈，已经请仓库加强包装，期待再次见到你。',
]
const names: Texts = [
  '小麦',
  '南风',
  '一颗栗子',
  '阿树',
  '林间',
  '橘子汽水',
  '早睡早起',
  '山野',
  '木木',
  '晚晴',
  '豆豆妈',
  '七月',
]

/**
 * All draws come from one shared sequence. Adding, removing or moving one changes everything drawn
 * after it, in later comments too.
 */
function seedComment(id: number, pictures: string[], time: number, random: SeededRandom): GoodsComment {
  // Of the sixteen entries thirteen are 4 or 5, two are 3 and one is 2, which sets the usual mix.
  const score = random.pick([5, 5, 5, 5, 5, 5, 5, 5, 4, 4, 4, 5, 5, 3, 3, 2])
  const content = random.pick(score > 3 ? praise : score === 3 ? doubts : complaints)
  // Scores below 4 are answered without a draw, as `||` stops there.
  const isAnswered = score < 4 || random.between(0, 4) === 0
  const level = random.pick<MemberLevel>([1, 1, 2, 3])
  const portrait = `/static/avatar/${random.between(1, 60)}.svg`
  const shown = random.between(0, 2) === 0 ? pictures : []
  return {
    id,
    // A server that has grown calls them by two names.
    ...(id % 2 ? { avatar_url: portrait, pic_url: shown } : { avatar: portrait, pic_list: shown }),
    nickname: random.pick(names),
    level,
    created_at: timeText(time),
    score,
    content,
    ...(isAnswered && { reply_content: random.pick(replies) }),
  }
}

/** What buyers of the last months wrote, newest first; none for a goods that nobody has tried. */
export function seedComments(goodsId: number, count: number, pictures: string[], now: number) {
  const random = new SeededRandom(goodsId * 31)
  return Array.from({ length: count }, (_, index) => {
    // The first comment is one to two days old, the second five to six. The random part is at most
    // a day against steps of four, so the order stays newest first.
    const time = now - (index * 4 + 1) * dayMs - random.between(0, dayMs)
    // The third comment of goods 12 is 12002; a thousand or more would run into the next goods'
    // ids.
    return seedComment(goodsId * 1000 + index, pictures, time, random)
  })
}

const levelNames: Record<number, string> = Object.fromEntries(
  Object.entries(memberLevels).map(([level, { name }]) => [level, name]),
)

/**
 * A missing score counts as 0 and so as bad. Whole scores fall into exactly one of the three
 * kinds.
 */
const filters: Record<CommentFilter, (comment: GoodsComment) => boolean> = {
  [CommentFilter.all]: () => true,
  [CommentFilter.good]: ({ score = 0 }) => score >= 4,
  [CommentFilter.middling]: ({ score }) => score === 3,
  [CommentFilter.bad]: ({ score = 0 }) => score < 3,
}

const counted = (comments: readonly GoodsComment[], kind: CommentFilter) =>
  comments.filter(filters[kind]).length

/** Comments as the replies bring them, with how many there are of each kind. */
export function commentPage(
  comments: readonly GoodsComment[],
  { type = CommentFilter.all, ...page }: PageQuery & { type?: CommentFilter },
) {
  // Counts cover all the comments whatever `type` is asked for; the filter and paging touch the
  // list alone.
  return {
    comment_count: [
      { name: '全部', count: comments.length },
      { name: '好评', count: counted(comments, CommentFilter.good) },
      { name: '中评', count: counted(comments, CommentFilter.middling) },
      { name: '差评', count: counted(comments, CommentFilter.bad) },
    ],
    level_arr: levelNames,
    comments: paged(comments.filter(filters[type]), page),
  } satisfies GoodsComments
}

/** How many of the buyers are satisfied, in per cent. */
export const goodRate = (comments: readonly GoodsComment[]) =>
  comments.length ? Math.round((counted(comments, CommentFilter.good) / comments.length) * 100) : 100
