/*
 * Builds the demo clinic's fixed stock of institutions, departments and clinicians, and a diary of
 * bookable half days on top of it. Clinicians come from two sources: a few with a login and a
 * number below 100, and generated ones whose numbers are made from their store's. A staff session
 * goes from the login to one of its posts, and from there to that post's institution. The diary
 * works out slots from a clinician's pattern and the mall's clock, and keeps one map of bookings,
 * which booking, releasing and counting free places all share.
 */
import { knownPlaces, type KnownPlace } from '@/platform/standInPlaces'
import { getWeek } from '@/utils/values/dates'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, dayText, midnightOf, timeText } from '../../engine/format'
import { SeededRandom } from '../../engine/random'
import { demoPeople } from '../people/people'

/** A clinic or a pharmacy. */
export interface Institution extends KnownPlace {
  id: number
  about: string
}

/**
 * The first known place lends its address to the pharmacies and the newcomer, which then override
 * the coordinates that differ.
 */
const [centre] = knownPlaces
/** It has just been taken in, on the newcomer's application. */
const newInstitution = knownPlaces.length + 3
/**
 * Numbers run on without a gap: n known places take 1 to n, the two pharmacies n + 1 and n + 2,
 * the newcomer n + 3. One more pharmacy would collide with the newcomer unless newInstitution
 * moves too.
 */
export const institutions: readonly Institution[] = [
  ...knownPlaces.map((place, index) => ({
    ...place,
    id: index + 1,
    name: `青禾中医诊所·${place.name}店`,
    about: ['中医内科、针灸推拿，周末照常接诊', '名医坐诊，代煎代送', ''][index % 3] ?? '',
  })),
  ...['翠苑', '古荡'].map((name, index) => ({
    ...(centre as KnownPlace),
    latitude: 30.2861 + index * 0.006,
    id: knownPlaces.length + index + 1,
    name: `青禾大药房·${name}店`,
    about: '',
  })),
  {
    ...(centre as KnownPlace),
    latitude: 30.2861,
    longitude: 120.1302,
    id: newInstitution,
    name: '安和堂中医诊所',
    about: '三代行医，擅长妇科与儿科',
  },
]
/**
 * Number() lets "3" and 3 find the same institution; an unknown number is refused, so callers
 * needn't handle undefined.
 */
export const institution = (id: number | string) =>
  institutions.find((one) => one.id === Number(id)) ?? refuse('机构不存在')

/**
 * Clinicians refer to these by id. None of the clinicians below belongs to department 5.
 */
export const departments = [
  {
    id: 1,
    name: '中医科',
    intro:
      '以中医四诊合参，辨证论治，擅长脾胃病、失眠、慢性咳嗽与亚健康调理。可开具中药饮片与颗粒剂，本院提供代煎与快递到家服务，复诊患者优先就诊。',
  },
  { id: 2, name: '内科', intro: '高血压、糖尿病等慢性病的诊疗与长期随访。' },
  {
    id: 3,
    name: '康复科',
    intro: '针灸、推拿、艾灸与物理治疗，改善颈肩腰腿痛，术后功能恢复；治疗项目由医生开具，到店由技师完成。',
  },
  { id: 4, name: '妇科', intro: '' },
  { id: 5, name: '儿科', intro: '小儿推拿与常见病诊疗，门诊即将开放。' },
]

/**
 * Position is taken from these keys, so a post with the missing 4 doesn't compile until it gets a
 * name here.
 */
export const positionNames = { 1: '医生', 2: '护士', 3: '药师', 5: '技师' } as const
type Position = keyof typeof positionNames

export interface Clinician {
  id: number
  name: string
  departmentId: number
  title: string
  about: string
  /** Of a registration, in cents. */
  fee: number
  /** What they do in which institution. */
  posts: readonly { storeId: number; position: Position }[]
  mobile: string
  /** Their coming days: each of a week, a few, those that others have booked, or none. */
  diary: 'week' | 'few' | 'full' | 'none'
}

type Line = [name: string, departmentId: number, title: string, diary: Clinician['diary'], about?: string]

/**
 * The fee hangs on how the title starts: 主任医师 costs 5000 cents, but 副主任医师 starts with another
 * character and costs 2500, as does an empty title. Without a mobile of its own, clinician 101
 * gets 13800100101.
 */
const clinician = (
  id: number,
  posts: Clinician['posts'],
  [name, departmentId, title, diary, about = '']: Line,
  mobile = String(13_800_100_000 + id),
): Clinician => ({
  id,
  name,
  departmentId,
  title,
  about,
  diary,
  posts,
  mobile,
  fee: title.startsWith('主任') ? 5000 : 2500,
})

/** Whoever opens an institution logs in as this one. */
export const founder = 6
/** Who has a login in the demo mall, by the number of their session; the first one is whoever tries it. */
const withLogin = [
  clinician(
    1,
    [
      { storeId: 1, position: 1 },
      { storeId: 2, position: 3 },
    ],
    ['宋知远', 1, '主任医师', 'week', '从医二十六年，擅长脾胃病与失眠的中医调理。'],
    demoPeople.shopper.mobile,
  ),
  clinician(2, [{ storeId: 1, position: 2 }], ['何静', 1, '主管护师', 'none'], '13800000022'),
  clinician(3, [{ storeId: 1, position: 3 }], ['罗一白', 1, '主管药师', 'none'], '13800000023'),
  clinician(5, [{ storeId: 1, position: 5 }], ['高原', 3, '高级技师', 'week'], '13800000025'),
  clinician(
    founder,
    [{ storeId: newInstitution, position: 1 }],
    ['周安和', 4, '主任医师', 'week', '擅长妇科与儿科。'],
    demoPeople.newcomer.mobile,
  ),
]

/**
 * The order matters: every store takes a stretch of this list by position, so moving a row changes
 * who works where and under which number.
 */
const doctors: Line[] = [
  ['叶清和', 1, '副主任医师', 'few', '擅长慢性咳嗽、过敏性鼻炎。'],
  ['沈怀瑾', 1, '主治医师', 'full', '擅长亚健康调理。'],
  ['顾言', 1, '', 'none'],
  ['程立言', 2, '主任医师', 'week', '擅长高血压、糖尿病的长期管理。'],
  ['许曼青', 4, '主治医师', 'few', ''],
]
/**
 * "as const" keeps "few" and "week" as literals; as plain strings they wouldn't fit the diary of a
 * Line.
 */
const technicians: Line[] = (
  [
    ['周启明', 'few'],
    ['沈若溪', 'week'],
    ['贺知远', 'none'],
    ['许安禾', 'week'],
    ['石磊', 'few'],
    ['苏念', 'week'],
    ['韩松', 'week'],
    ['田桂香', 'few'],
    ['姚敏', 'week'],
    ['罗小满', 'week'],
    ['程立', 'week'],
  ] as const
).map(([name, diary]) => [name, 3, '技师', diary])

/**
 * Store 2 with from = 21 numbers its people 221, 222 and so on. Doctors start at 1 and technicians
 * at 21, so a store has room for 20 doctors before the numbers meet.
 */
const ofStore = (storeId: number, position: Position, from: number, lines: readonly Line[]) =>
  lines.map((line, index) => clinician(storeId * 100 + from + index, [{ storeId, position }], line))

/**
 * Store 1 gets both whole lists, the others a stretch that depends on their number: store 2 takes
 * doctors 0 to 3 and technicians 2 to 4, store 3 takes doctors 1 to 3 and technicians 3 to 5.
 */
export const clinicians: readonly Clinician[] = [
  ...withLogin,
  ...ofStore(1, 1, 1, doctors),
  ...ofStore(1, 5, 21, technicians),
  ...institutions
    .slice(1)
    .flatMap(({ id }) => [
      ...ofStore(id, 1, 1, doctors.slice(id % 2, 4)),
      ...ofStore(id, 5, 21, technicians.slice(id % 4, (id % 4) + 3)),
    ]),
]
export const clinicianById = (id: number | string) =>
  clinicians.find((one) => one.id === Number(id)) ?? refuse('医护人员不存在')

/**
 * Without a position, any post in that store will do.
 */
export const worksIn = ({ posts }: Clinician, storeId: number | string, position?: Position) =>
  posts.some((post) => post.storeId === Number(storeId) && (!position || post.position === position))

/** Whoever has a login, with the store that they have chosen, or their first. */
export function staffMember(who: number, chosen = 0) {
  const person = withLogin.find(({ id }) => id === who) ?? refuse('请先登录', 406)
  // A store where this person has no post isn't refused: it falls back to the first post, as does
  // the default 0. Clinician 1 is a doctor in store 1, but a pharmacist once store 2 is chosen.
  const post = person.posts.find(({ storeId }) => storeId === chosen) ?? person.posts[0]
  const { storeId = 0, position = 1 } = post ?? {}
  const { name, province, city, district, street, streetNumber, latitude, longitude } = institution(storeId)
  return {
    user_id: person.id,
    nickname: person.name,
    shop_mobile: person.mobile,
    position_id: position,
    store_id: storeId,
    store_name: name,
    province,
    city,
    district,
    street,
    address: streetNumber,
    latitude,
    longitude,
  }
}
export type StaffMember = ReturnType<typeof staffMember>
/** Whom prescriptions name as their clinic. */
export function placeOfStaff(member: StaffMember) {
  const { shop_mobile, province, city, district, street, address, latitude, longitude } = member
  return { shop_mobile, province, city, district, street, address, latitude, longitude }
}
/** Each of them sees another part of a visit. */
export const staffLogins = withLogin
  .map(({ mobile, posts: [post] }) => `${mobile}（${positionNames[post?.position ?? 1]}）`)
  .join('、')
/**
 * Gives undefined for an unknown number, unlike the lookups above that refuse.
 */
export const staffByMobile = (mobile: string) => withLogin.find((one) => one.mobile === mobile)

export interface Slot {
  id: number
  date: string
  week: string
  schedule_name: string
  start_time: string
  end_time: string
}

/**
 * The times are compared as text further down, so they need their leading zeros.
 */
const halves = [
  { schedule_name: '上午', start_time: '09:00', end_time: '12:00' },
  { schedule_name: '下午', start_time: '14:00', end_time: '17:30' },
] as const
/**
 * Counted in half days, so a week is 14. That 14 is also the modulus of the slot numbers, which
 * keeps all slots offered at one moment distinct.
 */
const slotsAhead = { week: 14, few: 5, full: 4, none: 0 }
const patientsEach = 8

/** When everybody sees patients, and how many are booked. */
class Diaries {
  /**
   * Bookings made in this mall by slot number, on top of the invented patients that placesIn adds.
   */
  private readonly booked = new Map<number, number>()

  constructor(private readonly mall: Mall) {}

  /** A half day, counted from this morning: the same has the same number tomorrow, and in a week's time. */
  slot({ id }: Clinician, half: number): Slot {
    // half may pass the end of the day: 3 is tomorrow afternoon, and -1 is yesterday afternoon,
    // which is why the remainder below loses its sign.
    const midnight = midnightOf(this.mall.now()) + Math.floor(half / 2) * dayMs
    const date = dayText(midnight)
    const isAfternoon = Math.abs(half % 2)
    return {
      id: id * 1_000_000 + ((Math.round(midnight / dayMs) * 2 + isAfternoon) % slotsAhead.week),
      date,
      week: getWeek(date),
      ...(halves[isAfternoon] ?? halves[0]),
    }
  }

  /** The half days ahead, the present one included. */
  slotsOf(person: Clinician) {
    // Cuts the date off, leaving the time of day to compare with end_time.
    const time = timeText(this.mall.now()).slice(11)
    // At 12:50 the morning is over, so counting starts at half 1, this afternoon; after 17:30 it
    // starts at 2, tomorrow morning.
    const over = halves.filter(({ end_time }) => end_time < time).length
    return Array.from({ length: slotsAhead[person.diary] }, (_, half) => this.slot(person, over + half))
  }

  /**
   * The slot's number seeds the invented patients, so the same slot shows the same crowd at each
   * call. With 3 of them and 2 booked here, 8 - 3 - 2 leaves 3 places.
   */
  placesIn(person: Clinician, { id }: Slot) {
    if (person.diary === 'full') return 0
    const others = new SeededRandom(id).between(0, patientsEach - 1)
    return Math.max(0, patientsEach - others - (this.booked.get(id) ?? 0))
  }

  book(person: Clinician, slotId: number | string) {
    // The slot is looked up among those on offer now, so a half day that has ended since the
    // patient saw it is refused.
    const slot = this.slotsOf(person).find(({ id }) => id === Number(slotId)) ?? refuse('请重新选择就诊时间')
    if (!this.placesIn(person, slot)) refuse('该时间段挂号人数已满')
    this.count(slot, 1)
    return slot
  }

  /**
   * Expects a slot that was booked before: nothing here stops the count from going below zero,
   * which would add places.
   */
  release(slot: Slot) {
    this.count(slot, -1)
  }

  private count({ id }: Slot, more: number) {
    this.booked.set(id, (this.booked.get(id) ?? 0) + more)
  }
}

export const diaries = slice((mall) => new Diaries(mall))
