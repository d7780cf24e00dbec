import {
  MaterialType,
  type MaterialRecord,
  type NoteRow,
  type PostAuthor,
  type PostGoods,
  type PostKind,
} from '@/modules/posts/records'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { hourMs, priceText, timeText } from '../../engine/format'
import { catalogue, isInCategory } from '../goods/goods'
import { mallConfig } from '../config'
import { demoPeople, friends, members } from './people'
import { personalPages } from './personalPages'
import { postComments } from './postComments'

const { shopper, promoter } = demoPeople

/** What it takes to read a post: cents, points, or a higher level than one begins with. */
export type Reading = { for: 'money' | 'points'; price: number } | { for: 'members' }

/** What somebody has published, of whatever kind. */
export interface Post {
  id: number
  kind: PostKind
  /** 0: the mall itself. */
  userId: number
  title: string
  text: string
  pictures: string[]
  video?: { url: string; cover: string; width: number; height: number }
  goodsId?: number
  /** Nothing for one that everybody may read. */
  reading?: Reading
  /** Who has paid for it. */
  buyers: Set<number>
  /** A second-level one begins with that of the first: 1, 102. */
  categoryId: number
  at: number
  isTop: boolean
  /** Why the mall has rejected it. */
  remark?: string
  /** Of people whom this mall doesn't know. */
  otherLikes: number
  likedBy: Set<number>
  shares: number
  views: number
}

/** What its author decides. */
export type Draft = Pick<Post, 'title' | 'text' | 'pictures' | 'categoryId'> &
  Partial<Pick<Post, 'video' | 'goodsId' | 'reading'>>

/** `picture`: a goods that is seen on it. */
type Seed = Pick<Post, 'kind' | 'userId' | 'title' | 'otherLikes'> &
  Partial<Pick<Post, 'text' | 'categoryId' | 'remark' | 'isTop' | 'reading'>> & {
    pictures?: string[]
    goods?: string
    isVideo?: boolean
    isUpright?: boolean
  }

const [southWind, chestnut, tree, , , mountains] = friends.map(({ id }) => id)

/** Newest first. */
const seeds: Seed[] = [
  // The page "装修模块" shows these two.
  {
    kind: 'grass',
    userId: southWind ?? 0,
    title: '一个人的早餐桌，简单也要好看',
    text: '一只汤碗，一块木板，再加一小把青菜。\n器皿不用成套，颜色接近就不会乱。',
    pictures: ['汤碗', '砧板'],
    goods: '汤碗',
    otherLikes: 218,
    categoryId: 1,
  },
  {
    kind: 'grass',
    userId: mountains ?? 0,
    title: '租房也能有的小角落',
    text: '一盏小夜灯、一个抱枕，就够看完一本书。',
    pictures: ['小夜灯', '抱枕'],
    goods: '小夜灯',
    otherLikes: 96,
    categoryId: 2,
  },
  {
    kind: 'grass',
    userId: promoter.user_id,
    title: '一锅好饭，从淘米开始',
    text: '轻轻淘两遍就好，水面高出米一个指节。',
    pictures: ['大米'],
    goods: '大米',
    otherLikes: 96,
    categoryId: 1,
  },
  {
    kind: 'grass',
    userId: promoter.user_id,
    title: '带你看看我们喝茶的地方',
    text: '下午三点的光最好。',
    isVideo: true,
    goods: '茶壶',
    otherLikes: 305,
    categoryId: 1,
  },
  {
    kind: 'grass',
    userId: 0,
    title: '青禾选物：换季要添的三样东西',
    text: '毛巾、拖鞋和一瓶护手霜。',
    pictures: ['毛巾', '护手霜'],
    otherLikes: 412,
    categoryId: 2,
  },
  {
    kind: 'grass',
    userId: shopper.user_id,
    title: '周末水果这样摆就好看',
    text: '大的在下，小的在上，留一点空。',
    pictures: ['餐盘'],
    otherLikes: 51,
    categoryId: 1,
  },
  {
    kind: 'grass',
    userId: promoter.user_id,
    title: '站着拍的泡茶三步',
    text: '先温杯。\n再投茶。\n水沿着杯壁慢慢下去，香气就不会散。',
    isVideo: true,
    isUpright: true,
    otherLikes: 77,
    categoryId: 1,
  },
  {
    kind: 'grass',
    userId: shopper.user_id,
    title: '我家的下午茶',
    text: '今天换了一把新壶，出水很顺，壶盖也不会晃，连平时不喝茶的家人都跟着喝了两杯，值得推荐。',
    isVideo: true,
    goods: '茶壶',
    otherLikes: 14,
    categoryId: 1,
  },
  ...['马克杯', '托特包', '笔记本', '香薰', '花瓶', '蜂蜜', '保温杯'].map((goods, place) => ({
    kind: 'grass' as const,
    userId: members[place + 3]?.id ?? 0,
    title: `用了一个月的${goods}，说说感受`,
    text: '比想象中耐用，颜色也和图片一样。',
    pictures: [goods],
    goods,
    otherLikes: 12 + place * 9,
    categoryId: 2 + (place % 2),
  })),

  {
    kind: 'material',
    userId: shopper.user_id,
    title: '这瓶山茶油拌面特别香，朋友来家里都问链接',
    pictures: ['山茶油'],
    goods: '山茶油',
    otherLikes: 18,
    categoryId: 101,
  },
  {
    kind: 'material',
    userId: shopper.user_id,
    title: '换季就靠这两支护手霜了',
    pictures: ['护手霜', '面霜'],
    otherLikes: 42,
    categoryId: 2,
  },
  {
    kind: 'material',
    userId: shopper.user_id,
    title: '新到的一对茶杯，釉色很稳',
    pictures: ['品茗杯'],
    remark: '图片里有其他商家的标志',
    otherLikes: 0,
    categoryId: 3,
  },
  {
    kind: 'material',
    userId: promoter.user_id,
    title: '茶馆一角，配上这段文字就能发：春天的第一口茶，留给愿意慢下来的人。',
    isVideo: true,
    goods: '茶壶',
    otherLikes: 66,
    categoryId: 102,
  },
  {
    kind: 'material',
    userId: promoter.user_id,
    title:
      '【早安文案】\n早起的人，先遇见光。\n今天的第一单，送出门前都会再检查一遍。\n喜欢的朋友直接留言，我来安排。',
    otherLikes: 23,
    categoryId: 4,
  },
  ...['龙井', '挂面', '蜂蜜', '香薰', '抱枕', '毛巾', '保温杯', '托特包'].map((goods, place) => ({
    kind: 'material' as const,
    userId: members[place]?.id ?? 0,
    title: `家里常备的${goods}，今天有活动，需要的找我`,
    pictures: [goods],
    goods,
    otherLikes: 5 + place,
    categoryId: place < 3 ? 101 : 3,
  })),

  {
    kind: 'note',
    userId: promoter.user_id,
    title: '开一家社区小店，我踩过的坑',
    text: '<p>选址不只看人流，还要看他们手里提着什么。</p><p>第一个月别囤货。</p>',
    pictures: ['托特包'],
    reading: { for: 'money', price: 990 },
    otherLikes: 120,
    categoryId: 1,
  },
  {
    kind: 'note',
    userId: chestnut ?? 0,
    title: '朋友圈文案怎么写，别人才愿意看完',
    text: '<p>先写你自己用它的那一刻，再写它是什么。</p>',
    pictures: ['笔记本'],
    goods: '笔记本',
    otherLikes: 64,
    categoryId: 2,
  },
  {
    kind: 'note',
    userId: 0,
    title: '我们怎样挑选一家供应商',
    text: '<p>先去看仓库，再看样品。</p><p>价格放在最后谈。</p>',
    pictures: ['茶壶'],
    otherLikes: 210,
    categoryId: 1,
  },
  {
    kind: 'note',
    userId: tree ?? 0,
    title: '三十天整理好一个家',
    text: '<p>每天只收一个抽屉。</p><p>留下的，要说得出什么时候用。</p>',
    pictures: ['毛巾'],
    reading: { for: 'points', price: 60 },
    otherLikes: 38,
    categoryId: 2,
  },
  {
    kind: 'note',
    userId: 0,
    title: '会员内刊：下个季度的新品',
    text: '<p>三月有新茶，四月换餐具。</p>',
    pictures: ['品茗杯'],
    reading: { for: 'members' },
    otherLikes: 17,
    categoryId: 1,
  },
  {
    kind: 'note',
    userId: promoter.user_id,
    title: '一堂完整的泡茶课',
    text: '水温、投茶量和出汤时间，一次讲清。',
    isVideo: true,
    reading: { for: 'money', price: 1990 },
    otherLikes: 77,
    categoryId: 3,
  },
  {
    kind: 'note',
    userId: tree ?? 0,
    title: '喝茶的地方，不必很大',
    text: '一张小桌，两把椅子。',
    isVideo: true,
    otherLikes: 45,
    categoryId: 3,
  },
  ...[
    '一分钟学会泡一壶好茶',
    '茶壶怎么选，先看壶嘴',
    '新壶到手，先做这三步',
    '下午三点，适合停一停',
    '喝完茶，壶要这样养',
  ].map((title, place) => ({
    kind: 'short_video' as const,
    userId: place % 2 ? (mountains ?? 0) : promoter.user_id,
    title,
    isVideo: true,
    goods: '茶壶',
    otherLikes: 530 - place * 90,
    categoryId: 1,
  })),
  {
    kind: 'short_video',
    userId: tree ?? 0,
    title: '小店的一天',
    isVideo: true,
    otherLikes: 88,
    categoryId: 1,
  },
]

function seedPosts(mall: Mall) {
  const shop = mall.of(catalogue)
  const goodsOf = (keyword: string) => shop.search({ keyword })[0]
  return seeds.map(({ pictures = [], goods = '', isVideo, isUpright, ...seed }, index): Post => ({
    text: '',
    isTop: false,
    categoryId: 0,
    ...seed,
    // Each kind has numbers of its own.
    id: seeds.slice(0, index + 1).filter(({ kind }) => kind === seed.kind).length,
    pictures: pictures.flatMap((keyword) => goodsOf(keyword)?.gallery[1] ?? []),
    ...(isVideo && {
      video: {
        url: '/static/video/post.webm',
        cover: '/static/goods/teapot-clay-scene.svg',
        ...(isUpright ? { width: 360, height: 640 } : { width: 640, height: 360 }),
      },
    }),
    goodsId: goods ? goodsOf(goods)?.id : undefined,
    at: mall.now() - (index + 1) * 5 * hourMs,
    likedBy: new Set(),
    buyers: new Set(),
    shares: Math.floor(seed.otherLikes / 9),
    views: seed.otherLikes * 7,
  }))
}

interface Search {
  kind: PostKind
  userId?: number
  keyword?: string
  /** 0: all. */
  categoryId?: number
}

/** What people publish. Every page that shows posts, and whoever changes them, does so here. */
export class Posts {
  private all: Post[]

  constructor(private readonly mall: Mall) {
    this.all = seedPosts(mall)
  }

  /** Pinned ones first, then the newest. Only its author sees what was rejected. */
  search({ kind, userId, keyword = '', categoryId = 0 }: Search, viewerId = 0) {
    return this.all
      .filter(
        (post) =>
          post.kind === kind &&
          (userId === undefined || post.userId === userId) &&
          (!post.remark || post.userId === viewerId) &&
          isInCategory(post.categoryId, categoryId) &&
          `${post.title} ${post.text} ${this.author(post).nickname}`.includes(keyword.trim()),
      )
      .sort((a, b) => Number(b.isTop) - Number(a.isTop) || b.at - a.at)
  }

  /** The videos of a kind, beginning with the one that is asked for. */
  videos(kind: PostKind, id: number | string | undefined, viewerId = 0) {
    const found = this.search({ kind }, viewerId).filter(({ video }) => video)
    const isAsked = (post: Post) => post.id === Number(id)
    return [...found.filter(isAsked), ...found.filter((post) => !isAsked(post))]
  }

  find(kind: PostKind, id: number | string) {
    return (
      this.all.find((post) => post.kind === kind && post.id === Number(id)) ?? refuse('内容不存在或已删除')
    )
  }

  /** One that only its author may change. */
  own(kind: PostKind, id: number | string, userId: number) {
    const post = this.find(kind, id)
    return post.userId === userId ? post : refuse('只能修改自己发布的内容')
  }

  publish(kind: PostKind, userId: number, draft: Draft) {
    const post: Post = {
      ...draft,
      id: this.mall.nextId(),
      kind,
      userId,
      at: this.mall.now(),
      isTop: false,
      otherLikes: 0,
      likedBy: new Set(),
      buyers: new Set(),
      shares: 0,
      views: 0,
    }
    this.all.push(post)
    this.mall.of(postComments).begin(subjectOf(post))
    return post
  }

  remove(kind: PostKind, id: number | string, userId: number) {
    const post = this.own(kind, id, userId)
    this.all = this.all.filter((other) => other !== post)
  }

  author({ userId }: Pick<Post, 'userId'>): Required<PostAuthor> {
    if (userId) {
      const { nickname = '', avatar_url = '' } = this.mall.of(personalPages).find(userId) ?? {}
      return { user_id: userId, nickname, avatar_url }
    }
    const { mall_name = '', basic } = this.mall.of(mallConfig)
    return { user_id: 0, nickname: mall_name, avatar_url: basic?.logo ?? '' }
  }
}

export const posts = slice((mall) => new Posts(mall))

export function toggleLike({ likedBy }: Post, userId: number) {
  if (!likedBy.delete(userId)) likedBy.add(userId)
}

export function mayRead({ reading, userId, buyers }: Post, { guest }: Visit) {
  if (!reading) return true
  if (!guest) return false
  const isOpenTo = reading.for === 'members' ? guest.level > 1 : buyers.has(guest.user_id)
  return isOpenTo || guest.user_id === userId
}

/** In words, for those who may not read it yet. */
function priceOf({ reading }: Post) {
  if (!reading || reading.for === 'members') return undefined
  return reading.for === 'points' ? `${reading.price}积分` : `${priceText(reading.price)}元`
}

/** Under which `postComments` keep what is said about it. */
export const subjectOf = ({ kind, id }: Pick<Post, 'kind' | 'id'>) => `${kind} ${id}`

const reviewOf = ({ remark }: Post) => (remark ? { status: 2, remark } : { status: 1 })

export function postGoods({ goodsId }: Post, visit: Visit): PostGoods | undefined {
  if (!goodsId) return undefined
  const { id, gallery, name, price, sold } = visit.of(catalogue).find(goodsId)
  return {
    id,
    cover_pic: gallery[0],
    goods_name: name,
    price: priceText(price),
    virtual_sales: 0,
    sales_num: sold,
  }
}

/** Of any kind but material, as the caller sees it in lists. */
export function noteRow(post: Post, visit: Visit): NoteRow & { title: string; cover_pic: string } {
  const { id, title, pictures, video, likedBy, otherLikes, shares, isTop, userId } = post
  const viewerId = visit.guest?.user_id ?? -1
  const isOpen = mayRead(post, visit)
  return {
    id,
    title,
    cover_pic: video?.cover ?? pictures[0] ?? '',
    ...(video && { source: { cover: video.cover, ...(isOpen && { video_url: video.url }) } }),
    ...(!isOpen && { price_text: priceOf(post) }),
    is_likes: Number(likedBy.has(viewerId)),
    like_num: otherLikes + likedBy.size,
    comment_num: visit.of(postComments).countOf(subjectOf(post)),
    share_num: shares,
    is_follow: Number(visit.of(personalPages).doesFollow(viewerId, userId)),
    is_top: Number(isTop),
    ...reviewOf(post),
    ...visit.of(posts).author(post),
  }
}

export function materialRecord(post: Post, visit: Visit): MaterialRecord {
  const { id, title, at, pictures, video } = post
  const type = pictures.length ? MaterialType.pictures : MaterialType.text
  return {
    id,
    describe: title,
    created_at: timeText(at),
    download_type: video ? MaterialType.video : type,
    pic_url: video
      ? { thumb_url: video.cover, video_url: video.url }
      : pictures.map((pic_url) => ({ pic_url })),
    goods: postGoods(post, visit),
    ...reviewOf(post),
    ...visit.of(posts).author(post),
  }
}
