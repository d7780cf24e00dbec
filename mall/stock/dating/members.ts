import type { MemberBrief, MemberCard, MemberProfile } from '@/routes/customDesigns/Brenquil/members'
import { refuse, slice } from '../../engine'
import type { Mall, Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { SeededRandom } from '../../engine/random'
import { demoPeople, members as mallMembers } from '../people/people'
import { personalPages } from '../people/personalPages'
import { Paint } from '../pictures/paint'
import { person } from '../pictures/portraits'
import { districtAt, regions } from '../regions'
import { datingLevels, neededLevel, openToAll } from './levels'
import type { DatingLevel } from './levels'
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
  ...(['avatar_url', 'nickname', 'sex', 'birthday', 'marriage', 'now_district'] as const),
  ...(['height', 'qualification', 'job', 'income', 'img', 'is_want_child'] as const),
]

/** What the staff look at before others see it. */
const reviewedFields: readonly string[] = [
  ...['true_name', 'idcard', 'idcard_front', 'idcard_back', 'housing_img', 'car_img', 'report_img'],
  ...['qualification', 'qualification_img', 'job', 'income', 'employer', 'work_proof', 'school'],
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
  ...['user_id', 'age', 'level', 'level_name', 'level_font_color', 'level_img_frame'],
  ...['fans_count', 'follow_count', 'mutual_count', 'is_block_ads', 'level_required_field_done'],
]

/** The years that somebody has lived, by the calendar. */
export const ageOf = ({ birthday }: MemberProfile, now: number) =>
  birthday ? new Date(now).getFullYear() - Number(String(birthday).slice(0, 4)) : undefined

const isMissing = (value: unknown) => !value || (Array.isArray(value) && !value.length)

/** The dating community: who its members are, and who follows or has blocked whom. */
export class DatingMembers {
  private readonly all = new Map<number, DatingMember>()
  /** "follower>followed" */
  readonly follows = new Set(['101>201', '101>203', '201>101', '202>101', '204>101', '77>101'])
  readonly blocked = new Set<string>()

  constructor(private readonly mall: Mall) {
    const filledIn = [shopper.user_id, promoter.user_id, ...mallMembers.map(({ id }) => id)]
    filledIn.forEach((userId, index) => {
      const member = this.find(userId)
      member.approved = { ...member.approved, ...seedProfile(userId) }
      member.level = ([2, 1, 3] as const)[index % 3] ?? 1
      member.sign = signs[index % (signs.length + 1)]
      member.tags = tags.slice(index % 5, (index % 5) + (index % 4))
      member.lastLogin = mall.now() - ((index * 7) % 20) * (dayMs / 4)
    })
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
    return this.find(user.user_id)
  }

  /** Whom others can find: who has told enough about themselves. */
  others({ guest }: Visit) {
    return [...this.all.values()].filter(
      (member) => member.user_id !== guest?.user_id && this.isFilledIn(member),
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
    member.pending = reviewed
    this.mall.review(() => {
      if (member.pending !== reviewed) return
      Object.assign(member.approved, reviewed)
      member.pending = {}
    })
  }

  doesFollow(userId: number, followed: number) {
    return this.follows.has(`${userId}>${followed}`)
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
