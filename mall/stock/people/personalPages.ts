import type { Post, PostKind, Profile } from '@/routes/plugins/public/pers-home-page/api'
import { slice } from '../../engine'
import type { Mall } from '../../engine'
import { people } from './people'
import type { Person } from './people'

const posts: Record<PostKind, Omit<Post, 'id'>[]> = {
  material: [
    { title: '这瓶山茶油拌面特别香，朋友来家里都问链接', pictures: ['/static/goods/12.svg'], like_num: 18 },
    { title: '换季就靠这两支护手霜了', pictures: ['/static/goods/3.svg'], like_num: 42 },
    {
      title: '新到的一对茶杯，釉色很稳',
      pictures: ['/static/goods/21.svg'],
      status: 2,
      remark: '图片里有其他商家的标志',
    },
  ],
  grass: [
    { title: '一锅好饭，从淘米开始', pictures: ['/static/goods/5.svg'], like_num: 96 },
    { title: '周末水果这样摆就好看', pictures: ['/static/goods/17.svg'], like_num: 51 },
  ],
  note: [{ title: '开一家社区小店，我踩过的坑', pictures: ['/static/banner/desk-plain.svg'], like_num: 120 }],
  short_video: [],
}

const kinds: Profile['kinds'] = [
  { type: 'material', name: '素材' },
  { type: 'grass', name: '笔记' },
  { type: 'note', name: '文章' },
  { type: 'short_video', name: '短视频' },
]

/** What people publish, whom they follow, and how they present themselves. */
export class PersonalPages {
  /** Who follows whom, as "follower>followed". */
  private readonly follows = new Set(['101>77', '102>77', '77>101'])
  private readonly own = new Map<number, Partial<Pick<Profile, 'signature' | 'background'>>>([
    [77, { signature: '认真生活，也认真卖货' }],
  ])
  private readonly posts = new Map<string, Post[]>()

  constructor(private readonly mall: Mall) {}

  postsOf(userId: number, kind: PostKind) {
    const key = `${userId} ${kind}`
    const known = this.posts.get(key) ?? posts[kind].map((post) => ({ ...post, id: this.mall.nextId() }))
    this.posts.set(key, known)
    return known
  }

  remove(userId: number, kind: PostKind, id: number) {
    this.posts.set(
      `${userId} ${kind}`,
      this.postsOf(userId, kind).filter((post) => post.id !== id),
    )
  }

  save(userId: number, changed: Partial<Pick<Profile, 'signature' | 'background'>>) {
    this.own.set(userId, { ...this.own.get(userId), ...changed })
  }

  toggleFollow(userId: number, followed: number) {
    const pair = `${userId}>${followed}`
    if (!this.follows.delete(pair)) this.follows.add(pair)
  }

  /** The people whom somebody follows, or who follow them. */
  around(userId: number, type: 'follow' | 'fans') {
    return this.mall.of(people).all.filter(({ user_id }) => {
      return this.follows.has(type === 'follow' ? `${userId}>${user_id}` : `${user_id}>${userId}`)
    })
  }

  as({ user_id, nickname, avatar_url }: Person, viewer: number) {
    return { user_id, nickname, avatar_url, is_follow: Number(this.follows.has(`${viewer}>${user_id}`)) }
  }

  profile(person: Person, viewer: number): Profile {
    return {
      ...this.as(person, viewer),
      follow_num: this.around(person.user_id, 'follow').length,
      fans_num: this.around(person.user_id, 'fans').length,
      background: '/static/ground/profile.svg',
      signature: '',
      kinds,
      ...this.own.get(person.user_id),
    }
  }
}

export const personalPages = slice((mall) => new PersonalPages(mall))
