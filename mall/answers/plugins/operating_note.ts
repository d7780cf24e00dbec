/*
 * Answers the calls of the paid notes: the front page, the list, detail, the video feed, buying
 * and publishing. Notes are posts of kind `note`, and a note's `reading` says on what terms it may
 * be read. `accessTo` turns those terms into reply fields, and `readingOf` does the reverse when a
 * note is published. Buying opens a bill whose payment callback adds the member to the note's
 * `buyers`. The other post calls are registered at the end by a helper that the short videos use
 * as well.
 */
import { paidNoteApi, Shows, ViewLimit, type Access } from '@/routes/plugins/operating_note/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { priceText, readCents, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { bills, type Bill } from '../../stock/money/bills'
import { personalPages } from '../../stock/people/personalPages'
import { answerPostCalls } from '../../stock/people/postActs'
import {
  mayRead,
  noteRow,
  postGoods,
  posts,
  type Draft,
  type Post,
  type Reading,
} from '../../stock/people/posts'

sample('/plugins/operating_note/index', {}, { title: '笔记专栏' })
sample('/plugins/operating_note/index', { type: 'search', keyword: '茶' })
// For money, free, of the mall's own, for points, for members.
for (const id of [1, 2, 3, 4]) sample('/plugins/operating_note/detail', { id, pid: 77 })
sample('/plugins/operating_note/detail', { id: 5 }, { as: 'newcomer' })
sample('/plugins/operating_note/video/index', { id: 6 })
sample('/plugins/operating_note/video/index', { id: 7 })
sample('/plugins/operating_note/release/index', { name: 'image' })
sample('/plugins/operating_note/release/index', { name: 'video' })

const categories = [
  { id: 1, name: '开店' },
  { id: 2, name: '生活' },
  { id: 3, name: '茶课' },
]

answer(paidNoteApi.index, (_, { guest }) => ({
  config: {
    hidden_search: 1,
    search_title: '搜索笔记',
    allow_user_create: guest ? 1 : 0,
    is_show_tabbar: 0,
  },
  tabs: categories,
  banners: [
    { pic_url: '/static/banner/tea.svg', url: { route: '/plugins/operating_note/detail?id=3' } },
    { pic_url: '/static/banner/desk.svg' },
  ],
}))

// `visit.guest` may be missing, so the search then runs without a user id. What is left of the
// query after the filters goes to `paged` as it is.
answer(paidNoteApi.list, ({ cate_id, keyword, ...page }, visit) =>
  paged(
    visit
      .of(posts)
      .search({ kind: 'note', categoryId: cate_id, keyword }, visit.guest?.user_id)
      .map((post) => noteRow(post, visit)),
    page,
  ),
)

/**
 * A note with no terms, or one for members, shows no price. Otherwise the price goes out as the
 * bare number for points and as price text for money. `can_read` is worked out apart from the
 * terms, as 1 or 0, so a reader who has access still sees what the note costs.
 */
function accessTo(post: Post, visit: Visit): Access {
  const { reading } = post
  const can_read = Number(mayRead(post, visit))
  if (!reading || reading.for === 'members') return { can_read, view_limit: ViewLimit.notForSale }
  return reading.for === 'points'
    ? { can_read, view_limit: ViewLimit.points, view_limit_content: reading.price }
    : { can_read, view_limit: ViewLimit.money, view_limit_content: priceText(reading.price) }
}

/** Notes of the mall's own take no comments. */
const takesComments = ({ userId }: Post) => Number(userId > 0)

answer(paidNoteApi.detail, ({ id, pid }, visit) => {
  const post = visit.of(posts).find('note', id)
  const { nickname, avatar_url, user_id, ...row } = noteRow(post, visit)
  const access = accessTo(post, visit)
  const sharer = pid ? visit.of(personalPages).find(pid) : undefined
  // Only a visit that may read the note counts as a view. The count rises before the reply is
  // built, so `views_num` includes this visit.
  if (access.can_read) post.views += 1
  // Everybody gets the row, the terms and the sharer; the text, pictures, goods and view counts
  // are added only for those who may read. A `user_id` of 0 adds no `user`, and an unknown or
  // absent `pid` adds no `share_user`.
  return {
    ...row,
    ...access,
    user_id,
    ...(user_id && { user: { id: user_id, nickname, avatar_url } }),
    updated_at: timeText(post.at),
    hidden_comment: takesComments(post),
    show_type: Object.values(Shows),
    ...(sharer && { share_user: { nickname: sharer.nickname, avatar_url: sharer.avatar_url } }),
    service_phone: '0571-8888 6666',
    ...(access.can_read && {
      content: post.text,
      content_href: post.pictures,
      goods: postGoods(post, visit),
      views_num: post.views,
      virtual_views_num: 200,
    }),
  }
})

// The feed carries the same access fields as detail, worked out for each post, but it counts no
// views.
answer(paidNoteApi.videos, ({ id, ...page }, visit) => {
  const videos = visit.of(posts).videos('note', id, visit.guest?.user_id)
  return paged(
    videos.map((post) => ({
      ...noteRow(post, visit),
      ...accessTo(post, visit),
      hidden_comment: takesComments(post),
      video_wide: post.video?.width,
      video_long: post.video?.height,
    })),
    page,
  )
})

/** The trades by which people buy notes, until they are paid. */
const trades = slice(() => new Map<string, Bill>())

answer(paidNoteApi.buy, ({ id }, visit) => {
  const post = visit.of(posts).find('note', id)
  const { user_id } = visit.user
  const { reading, buyers } = post
  // Notes without terms and notes for members have no price to bill, so they stop here. The check
  // also narrows `reading` to points or money for the code below.
  if (!reading || reading.for === 'members') return refuse('该笔记不出售')
  if (mayRead(post, visit)) refuse('您已可以阅读该笔记')
  const key = `${user_id}:${id}`
  const open = () => {
    // Runs when the bill is paid. Until then the member is not among the buyers; opening the bill
    // alone grants nothing.
    const paid = () => void buyers.add(user_id)
    const book = visit.of(bills)
    return reading.for === 'points'
      ? book.openInPoints(user_id, reading.price, paid)
      : book.open(user_id, reading.price, paid)
  }
  // One trade is kept per member and note, under a key such as `12:3`. Asking again returns the
  // same trade number instead of opening a second bill, and `open` is a function so that no bill
  // is made when one is already there.
  const trade = visit.of(trades).get(key) ?? open()
  visit.of(trades).set(key, trade)
  return { trade_no: trade.no, trade_id: trade.id }
})

/**
 * Undefined means that the note is not for sale, which `accessTo` maps back to `notForSale`. With
 * points, '30' becomes the price 30 and an empty price becomes 0. Each remaining limit is taken as
 * money and read into cents. Terms for members cannot be set this way.
 */
function readingOf(limit: number, price = ''): Reading | undefined {
  if (limit === ViewLimit.notForSale) return undefined
  return limit === ViewLimit.points
    ? { for: 'points', price: Number(price) }
    : { for: 'money', price: readCents(price) }
}

answer(paidNoteApi.save, (sent, visit) => {
  const { content, cate_id, goods_id, pic_url = [], video_url, thumb_url = '' } = sent
  // The first line is the title and the rest becomes the text: the lines 'Tea', 'Warm', 'Pour'
  // give the title 'Tea' and the text 'Warm<br>Pour'. Trimming comes first, so blank lines at the
  // top cannot leave the title empty; content of blanks alone is refused.
  const [title = '', ...lines] = content.trim().split('\n')
  if (!title) refuse('请填写内容')
  const draft: Draft = {
    title,
    text: lines.join('<br>'),
    pictures: pic_url,
    video: video_url ? { url: video_url, cover: thumb_url, width: 0, height: 0 } : undefined,
    categoryId: cate_id,
    goodsId: goods_id,
    reading: readingOf(sent.view_limit, sent.view_limit_content),
  }
  visit.of(posts).publish('note', visit.user.user_id, draft)
  visit.msg = '发布成功'
  return null
})

answerPostCalls(paidNoteApi, 'note')
