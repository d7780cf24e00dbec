import { knownPlaces } from '@/platform/standInPlaces'
import { TABS_STATUS, type CourseStatus } from '@/routes/customDesigns/Kelmont/pages/roles'
import { ROLES } from '@/routes/customDesigns/Kelmont/pages/store'
import type { CourseFields, CourseNote } from '@/routes/customDesigns/Kelmont/pages/api'
import type { KelmontStaff } from '@/utils/session/backOffices'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, hourMs, midnightOf, timeText } from '../../engine/format'
import { orders } from '../orders/orders'
import { addresses } from '../people/addresses'
import { demoPeople, friends, people } from '../people/people'
import { schedules } from './schedules'

const { PENDING, CONFIRMING, READY, ONGOING, CANCELED } = TABS_STATUS

/** What is taught, and the goods that are sold where it is. */
export const courseCategories = [
  {
    id: 1,
    name: '茶艺课堂',
    goods: [1, 3, 4, 6, 7, 54],
    courseList: [
      { id: 11, name: '岩茶冲泡入门' },
      { id: 12, name: '春茶品鉴' },
    ],
  },
  {
    id: 2,
    name: '居家花艺',
    goods: [22, 23, 53, 57],
    courseList: [
      { id: 21, name: '一枝一器' },
      { id: 22, name: '阳台绿植养护' },
    ],
  },
  { id: 3, name: '厨房里的一天', goods: [12, 13, 15, 37], courseList: [{ id: 31, name: '铸铁锅的四季' }] },
]

/** By branch office. Who has a login of their own is named as `staff` names them. */
export const lecturers = [
  {
    id: 1,
    name: '杭州分公司',
    lecturer: [
      { id: 41, user_name: '许文清' },
      { id: 42, user_name: '陆知行' },
    ],
  },
  { id: 2, name: '南京分公司', lecturer: [{ id: 43, user_name: '秦若水' }] },
]
export const coOrganizers = [
  {
    id: 1,
    name: '杭州分公司',
    lecturer: [
      { id: 51, user_name: '方以宁' },
      { id: 52, user_name: '何小棠' },
    ],
  },
]

export const coverTemplates = ['teapot-cream', 'vase-jade', 'casserole-berry', 'tin-sage'].map(
  (name, index) => ({ id: index + 1, img_url: `/static/goods/${name}-scene.svg` }),
)

const nameIn = (groups: typeof lecturers, id: number) =>
  groups.flatMap(({ lecturer }) => lecturer).find((one) => one.id === id)?.user_name

export interface VenueCourse extends CourseFields {
  status: CourseStatus
  /** The branch office has been asked for a lecturer. */
  isSent: boolean
  /** By whom it was sent back or cancelled, and why; and what else was noted. */
  returned: CourseNote[]
  cancelled: CourseNote[]
  notes: CourseNote[]
}

export const lecturerOf = ({ lecturer_id }: VenueCourse) => nameIn(lecturers, lecturer_id)

/** What each role sees of the courses. */
function concerns({ group, user_name }: KelmontStaff, course: VenueCourse) {
  if (group === ROLES.LECTURER) return lecturerOf(course) === user_name
  if (group === ROLES.CO_ORGANIZER) return nameIn(coOrganizers, course.co_organizer_id) === user_name
  return group !== ROLES.BRANCH || course.status !== PENDING || course.isSent
}

class VenueCourses {
  readonly all: VenueCourse[]

  constructor(private readonly mall: Mall) {
    const note = (user_name: string, remark: string, days: number): CourseNote => ({
      user_name,
      remark,
      time: Math.floor((mall.now() - days * dayMs) / 1000),
    })
    const past: [name: string, status: CourseStatus, inDays: number, more?: Partial<VenueCourse>][] = [
      ['岩茶冲泡入门·文三路场', ONGOING, 0, { is_share: 1, notes: [note('顾明远', '自带茶具 20 套', 2)] }],
      ['一枝一器·黄龙场', READY, 2, { category_id: 2, course_id: 21, is_projection_equipment: 1 }],
      ['春茶品鉴·西溪场', CONFIRMING, 5, { course_id: 12 }],
      ['铸铁锅的四季·武林场', PENDING, 8, { category_id: 3, course_id: 31, lecturer_id: 0 }],
      [
        '阳台绿植养护·河坊街场',
        PENDING,
        9,
        { category_id: 2, course_id: 22, isSent: true, lecturer_id: 0, returned: [] },
      ],
      [
        '春茶品鉴·钱江场',
        PENDING,
        12,
        { course_id: 12, returned: [note('许文清', '当天在外地授课，请改期', 1)] },
      ],
      ['岩茶冲泡入门·城东场', CANCELED, -6, { cancelled: [note('顾明远', '场地临时检修', 7)] }],
    ]
    this.all = past.map(([name, status, inDays, more], index) => {
      const { province, city, district, street, streetNumber, latitude, longitude } =
        knownPlaces[index] ?? refuse('场地不存在')
      const cover = coverTemplates[((more?.category_id ?? 1) - 1) % coverTemplates.length]
      return {
        id: index + 1,
        name,
        number_people: 20 + index * 5,
        cover_id: cover?.id ?? 0,
        img: cover?.img_url ?? '',
        province,
        city,
        district,
        detail: street + streetNumber,
        latitude,
        longitude,
        category_id: 1,
        course_id: 11,
        lecturer_id: 41,
        starting_time: timeText(midnightOf(mall.now()) + inDays * dayMs + 14 * hourMs),
        is_co_organizer_selection: index < 2 ? 1 : 0,
        co_organizer_id: index < 2 ? 51 : 0,
        co_organizer_name: index < 2 ? '方以宁' : '',
        co_organizer_mobile: index < 2 ? '13800000035' : '',
        is_share: 0,
        is_projection_equipment: 0,
        status,
        isSent: false,
        returned: [],
        cancelled: [],
        notes: [],
        ...more,
      }
    })
  }

  find(id: number | string) {
    return this.all.find((course) => course.id === Number(id)) ?? refuse('课程不存在')
  }

  of(staff: KelmontStaff) {
    return this.all.filter((course) => concerns(staff, course))
  }

  own(staff: KelmontStaff, id: number | string) {
    const course = this.find(id)
    return concerns(staff, course) ? course : refuse('课程不存在')
  }

  /** A new course without an id; one with a lecturer waits for their word. */
  save({ id, ...fields }: CourseFields) {
    const status = fields.lecturer_id ? CONFIRMING : PENDING
    if (id) return Object.assign(this.find(id), fields, { status, isSent: false })
    const own = { id: this.mall.nextId(), status, isSent: false, returned: [], cancelled: [], notes: [] }
    const course: VenueCourse = { ...fields, ...own }
    this.all.unshift(course)
    return course
  }

  /** Why a lecturer can't come at a time: a course takes an hour at least. */
  busy(lecturerId: number, at: string) {
    const time = Date.parse(at)
    const other = this.all.find(
      ({ lecturer_id, starting_time, status }) =>
        lecturer_id === lecturerId &&
        status !== CANCELED &&
        Math.abs(Date.parse(starting_time) - time) < hourMs,
    )
    if (other) return `已安排“${other.name}”`
    return this.mall.of(schedules).isFree(nameIn(lecturers, lecturerId) ?? '', at) ? undefined : '已设置休息'
  }

  /** What the course's goods are: its venue sells them. */
  goodsOf({ category_id }: VenueCourse) {
    return courseCategories.find(({ id }) => id === category_id)?.goods ?? []
  }

  /** What was bought and paid at its venue, the newest first. */
  ordersOf({ id }: VenueCourse) {
    return this.mall.of(orders).all.filter((order) => order.meetingplaceId === id && order.paidAt)
  }
}

/** Who has bought something at the first course; the last of them has given no name. */
export const buyers = [...friends.slice(0, 3), { id: 230, nickname: '', mobile: '13906902530' }]

export const buyerName = (userId: number, mall: Mall) =>
  (mall.of(people).byId(userId) ?? buyers.find(({ id }) => id === userId))?.nickname

function seedOrders(mall: Mall) {
  const shopper = mall.of(people).byId(demoPeople.shopper.user_id)
  const [address] = mall.of(addresses).of(demoPeople.shopper.user_id)
  if (!shopper) return
  for (const [index, { id: userId, nickname, mobile }] of buyers.entries()) {
    const goods_id = courseCategories[0]?.goods[index]
    const data = { goods_id, num: 1 + (index % 2), address_id: address?.id }
    const { order } = mall.of(orders).create(shopper, data, 'buy_now')
    const paidAt = mall.now() - (index + 1) * 600_000
    Object.assign(order, {
      id: 9101 + index,
      userId,
      address: order.address && { ...order.address, name: nickname || '陈女士', mobile },
      meetingplaceId: 1,
      isExample: true,
      createdAt: paidAt,
      paidAt,
    })
  }
}

/** Courses that are sold to, with goods at their venue. */
export const venueCourses = slice((mall) => {
  seedOrders(mall)
  return new VenueCourses(mall)
})
