import {
  FollowList,
  type MemberBrief,
  type MemberCard,
  type MemberProfile,
} from '@/routes/customDesigns/Brenquil/members'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { SeededRandom } from '../../engine/random'
import { chats } from '../chat/chats'
import { firstDatingPack, datingPacks } from '../goods/datingPacks'
import { orders } from '../orders/orders'
import { demoPeople, lookers, members as mallMembers } from '../people/people'
import { personalPages } from '../people/personalPages'
import { Paint } from '../pictures/paint'
import { person } from '../pictures/portraits'
import { districtAt, regions } from '../regions'
import { datingLevels, neededLevel, openToAll, type DatingLevel } from './levels'
import { optionText } from './options'

const { shopper, promoter } = demoPeople

export interface DatingMember {
  user_id: number
  level: DatingLevel
  /** What others see. */
  approved: MemberProfile
  /** Changes that the mall's staff haven't looked at yet. */
  pending: MemberProfile
  sign?: string
  tags: string[]
  isAdFree: boolean
  lastLogin: number
}

/** What the level asks for, in the order in which the app checks it. */
export const requiredFields = [
  'avatar_url',
  'nickname',
  'sex',
  'birthday',
  'marriage',
  'now_district',
  'height',
  'qualification',
  'job',
  'income',
  'img',
  'is_want_child',
] as const

/** What the staff look at before others see it. */
const reviewedFields: readonly string[] = [
  'true_name',
  'idcard',
  'idcard_front',
  'idcard_back',
  'housing_img',
  'car_img',
  'report_img',
  'qualification',
  'qualification_img',
  'job',
  'income',
  'employer',
  'work_proof',
  'school',
]

const signs = [
  '喜欢散步和做饭，想找一个能一起吃晚饭的人',
  '周末常在山里，也常在书店',
  '认真工作，也认真过日子',
  '养了一只很会撒娇的猫',
]
const tags = ['爱旅行', '会做饭', '喜欢小动物', '爱看电影', '常运动', '喜欢安静', '会弹吉他', '爱摄影']

const photoOf = (userId: number, place: number) => `/static/Brenquil/photo-${userId}-${place}.svg`

/** Somebody who has told all that others ask for. */
function seedProfile(userId: number): MemberProfile {
  const random = new SeededRandom(userId * 131 + 7)
  const key = (count: number) => String(random.between(1, count))
  const districts = regions.filter(({ level }) => level === 3)
  const home = districtAt(districts[random.between(0, districts.length - 1)]?.id ?? 0)
  const month = String(random.between(1, 12)).padStart(2, '0')
  return {
    // As they look.
    sex: person(new Paint(), userId).hasShortHair ? 1 : 2,
    birthday: `${random.between(1982, 2001)}-${month}-${random.between(10, 28)}`,
    marriage: key(2),
    height: random.between(156, 184),
    weight: random.between(46, 82),
    qualification: key(5),
    job: key(9),
    income: key(5),
    housing: key(4),
    car: key(3),
    child: '1',
    zodiac: key(12),
    blood_type: key(4),
    smoking: '1',
    is_want_child: random.between(0, 1),
    now_district: home?.district_id,
    now_province_name: home?.province,
    now_city_name: home?.city,
    now_district_name: home?.district,
    home_district: home?.district_id,
    home_province_name: home?.province,
    home_city_name: home?.city,
    img: Array.from({ length: random.between(1, 4) }, (_, place) => photoOf(userId, userId + place)),
  }
}

/** What the record tells that isn't the member's to change. */
const givenFields: readonly string[] = [
  'user_id',
  'age',
  'level',
  'level_name',
  'level_font_color',
  'level_img_frame',
  'fans_count',
  'follow_count',
  'mutual_count',
  'is_block_ads',
  'level_required_field_done',
]

/** The years that somebody has lived, by the calendar. */
export const ageOf = ({ birthday }: MemberProfile, now: number) =>
  birthday ? new Date(now).getFullYear() - Number(String(birthday).slice(0, 4)) : undefined

const isMissing = (value: unknown) => !value || (Array.isArray(value) && !value.length)

/** The dating community: who its members are, and who follows or has blocked whom. */
export class DatingMembers {
  private readonly all = new Map<number, DatingMember>()
  /** The latest first. */
  private follows: { fan: number; followed: number; since: number }[]

  constructor(private readonly mall: Mall) {
    const fans = [201, 202, 204, promoter.user_id, ...lookers.slice(0, 9).map(({ id }) => id)]
    const pairs = [
      ...fans.map((fan) => ({ fan, followed: shopper.user_id })),
      ...[201, 203].map((followed) => ({ fan: shopper.user_id, followed })),
    ]
    this.follows = pairs.map((pair, index) => ({ ...pair, since: mall.now() - (index + 1) * (dayMs / 2) }))
    const filledIn = [shopper.user_id, promoter.user_id, ...mallMembers.map(({ id }) => id)]
    filledIn.forEach((userId, index) => {
      const member = this.find(userId)
      member.approved = { ...member.approved, ...seedProfile(userId) }
      member.level = ([2, 1, 3] as const)[index % 3] ?? 1
      member.sign = signs[index % (signs.length + 1)]
      member.tags = tags.slice(index % 5, (index % 5) + (index % 4))
      member.lastLogin = mall.now() - ((index * 7) % 20) * (dayMs / 4)
    })
    this.blockedBy(207).add(String(shopper.user_id))
    const own = this.find(shopper.user_id)
    Object.assign(own.approved, {
      sex: 2,
      birthday: '1992-05-18',
      true_name: '林小满',
      idcard: '330106199205180028',
    })
    own.pending = { job: '4', employer: '青禾设计工作室' }
  }

  /** Whoever isn't here yet is new, and has told nothing but what the mall knows. */
  find(userId: number): DatingMember {
    const known = this.all.get(userId)
    if (known) return known
    const { nickname, avatar_url } =
      this.mall.of(personalPages).find(userId) ?? refuse('该用户不存在或已注销')
    const member: DatingMember = {
      user_id: userId,
      level: 1,
      approved: { nickname, avatar_url },
      pending: {},
      tags: [],
      isAdFree: false,
      lastLogin: this.mall.now(),
    }
    this.all.set(userId, member)
    return member
  }

  own({ user }: Visit) {
    const member = this.find(user.user_id)
    member.level = this.boughtLevel(member)
    return member
  }

  /** Who has paid for a gift pack has its level. */
  private boughtLevel({ user_id, level }: DatingMember) {
    const lines = this.mall
      .of(orders)
      .paidBy(user_id)
      .flatMap(({ price }) => price.lines)
    const levelOf = (goodsId: number): DatingLevel => datingPacks[goodsId - firstDatingPack]?.level ?? 1
    return lines.reduce((highest, { goodsId }) => {
      const bought = levelOf(goodsId)
      return bought > highest ? bought : highest
    }, level)
  }

  /** Whom others can find: who has told enough about themselves, and isn't blocked. */
  others({ guest }: Visit) {
    const user_id = guest?.user_id ?? 0
    return [...this.all.values()].filter(
      (member) =>
        member.user_id !== user_id && !this.hasBlocked(user_id, member.user_id) && this.isFilledIn(member),
    )
  }

  /** With what is under review, or by what is approved alone. */
  isFilledIn({ approved, pending }: DatingMember, withPending = true) {
    const profile = withPending ? { ...approved, ...pending } : approved
    return requiredFields.every((field) =>
      field === 'is_want_child' ? profile[field] !== undefined : !isMissing(profile[field]),
    )
  }

  /** What the staff look at shows to others a little later. */
  save(member: DatingMember, changed: MemberProfile) {
    const isNew = ([field, value]: [string, unknown]) =>
      !givenFields.includes(field) &&
      JSON.stringify(value) !== JSON.stringify(Reflect.get(member.approved, field))
    const changes = Object.entries(changed).filter(isNew)
    const isReviewed = ([field]: [string, unknown]) => reviewedFields.includes(field)
    const reviewed: MemberProfile = Object.fromEntries(changes.filter(isReviewed))
    Object.assign(member.approved, Object.fromEntries(changes.filter((change) => !isReviewed(change))))
    // What was saved without the rest of the record leaves that under review.
    const untouched = Object.entries(member.pending).filter(([field]) => !(field in changed))
    const pending: MemberProfile = { ...Object.fromEntries(untouched), ...reviewed }
    member.pending = pending
    this.mall.review(() => {
      if (member.pending !== pending) return
      Object.assign(member.approved, pending)
      member.pending = {}
    })
  }

  circleOf(userId: number, list: FollowList) {
    const fans = this.follows
      .filter(({ followed }) => followed === userId)
      .map(({ fan, since }) => ({ userId: fan, since }))
    if (list === FollowList.fans) return fans
    if (list === FollowList.mutual) return fans.filter((fan) => this.doesFollow(userId, fan.userId))
    return this.follows
      .filter(({ fan }) => fan === userId)
      .map(({ followed, since }) => ({ userId: followed, since }))
  }

  doesFollow(userId: number, followed: number) {
    return this.follows.some((pair) => pair.fan === userId && pair.followed === followed)
  }

  follow(fan: number, followed: number) {
    if (this.hasBlocked(followed, fan)) refuse('对方设置了隐私保护，暂时无法关注')
    if (fan === followed) refuse('不能关注自己')
    if (this.doesFollow(fan, followed)) return
    this.follows.unshift({ fan, followed, since: this.mall.now() })
  }

  unfollow(fan: number, followed: number) {
    this.follows = this.follows.filter((pair) => pair.fan !== fan || pair.followed !== followed)
  }

  /** Who is blocked here can't write to them in the chat either, and the other way round. */
  private blockedBy(userId: number) {
    return this.mall.of(chats).contactsOf(String(userId)).blocked
  }

  hasBlocked(userId: number, other: number) {
    return this.blockedBy(userId).has(String(other))
  }

  /** Once more, and they are no longer blocked. Who blocks somebody follows them no longer. */
  block(userId: number, other: number) {
    if (this.blockedBy(userId).delete(String(other))) return
    this.mall.of(chats).block(String(userId), String(other))
    this.unfollow(userId, other)
    this.unfollow(other, userId)
  }

  /** Why somebody may not use a page or do something; nothing when they may. */
  refusalOf(member: DatingMember, type: string) {
    if (openToAll.includes(type)) return undefined
    if (!this.isFilledIn(member)) return '请先完善您的交友资料，再使用该功能'
    const needed = neededLevel(type)
    return member.level < needed ? `${datingLevels[needed].name}及以上等级才能使用该功能` : undefined
  }
}

export const datingMembers = slice((mall) => new DatingMembers(mall))

/** Who somebody is, as posts, comments and lists tell it. */
export function briefOf({ user_id, level, approved }: DatingMember): MemberBrief {
  const { name, colour, frame } = datingLevels[level]
  return {
    user_id,
    avatar_url: approved.avatar_url,
    nickname: approved.nickname,
    sex: Number(approved.sex) || 0,
    level_name: name,
    level_font_color: colour,
    ...(frame && { level_img_frame: frame }),
  }
}

/** Where somebody lives now. */
export const placeOf = ({ approved }: DatingMember) => districtAt(Number(approved.now_district))

export function cardOf(member: DatingMember, now: number): MemberCard {
  const { approved, user_id, level } = member
  return {
    id: 5000 + user_id,
    image: approved.img?.[0],
    nickname: approved.nickname,
    age: ageOf(approved, now),
    marriage_text: optionText('marriage', approved.marriage),
    income_text: optionText('income', approved.income),
    user: { user_id, level_name: datingLevels[level].name },
  }
}
