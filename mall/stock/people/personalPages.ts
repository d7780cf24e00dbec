import type { Profile } from '@/modules/posts/profileApi'
import { slice, type Mall } from '../../engine'
import { members, people, type Person } from './people'

type Known = Pick<Person, 'user_id' | 'nickname' | 'avatar_url'>

const kinds: Profile['kinds'] = [
  { type: 'material', name: '素材' },
  { type: 'grass', name: '笔记' },
  { type: 'note', name: '文章' },
  { type: 'short_video', name: '短视频' },
]

/** Whom people follow, and how they present themselves. */
export class PersonalPages {
  /** Who follows whom, as "follower>followed". */
  private readonly follows = new Set(['101>77', '102>77', '77>101'])
  private readonly own = new Map<number, Partial<Pick<Profile, 'signature' | 'background'>>>([
    [77, { signature: '认真生活，也认真卖货' }],
  ])

  constructor(private readonly mall: Mall) {}

  /** Also those who have no login here. */
  private get everybody(): Known[] {
    return [...this.mall.of(people).all, ...members.map((member) => ({ ...member, user_id: member.id }))]
  }

  find(userId: number) {
    return this.everybody.find(({ user_id }) => user_id === userId)
  }

  doesFollow(userId: number, followed: number) {
    return this.follows.has(`${userId}>${followed}`)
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
    return this.everybody.filter(({ user_id }) =>
      type === 'follow' ? this.doesFollow(userId, user_id) : this.doesFollow(user_id, userId),
    )
  }

  as({ user_id, nickname, avatar_url }: Known, viewer: number) {
    return { user_id, nickname, avatar_url, is_follow: Number(this.doesFollow(viewer, user_id)) }
  }

  profile(person: Known, viewer: number): Profile {
    return {
      ...this.as(person, viewer),
      follow_num: this.around(person.user_id, 'follow').length,
      fans_num: this.around(person.user_id, 'fans').length,
      background: '/static/room/1.svg',
      kinds,
      ...this.own.get(person.user_id),
    }
  }
}

export const personalPages = slice((mall) => new PersonalPages(mall))
