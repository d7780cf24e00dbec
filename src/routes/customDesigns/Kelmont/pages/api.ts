import { passwordCalls } from '@/modules/backOffice/defineStaffPassword'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import { kelmontStaff } from '@/utils/session/backOffices'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** The one call that works without a session of the staff: it begins theirs, and that of the member they are. */
export const kelmontLoginApi = coreApi('kelmont/v2/auth', {
  login: post<{ mobile: string; password: string }, { access_kelmont_token: string; access_token: string }>(
    'login',
  ),
})

export const kelmontPasswordApi = kelmontStaff.api('kelmont/v2/user', passwordCalls)

/** The lecturers of one branch, as the picker's first column groups them. */
export interface LecturerGroup {
  id: number
  name: string
  lecturer?: { id: number; user_name: string }[]
}

export interface CourseCategory {
  id: number
  name: string
  courseList: { id: number; name: string }[]
}

export interface CoverTemplate {
  id: number
  img_url: string
}

export interface CourseAndCover {
  course_list: CourseCategory[]
  cover_data: CoverTemplate[]
}

/** What somebody has noted on a course, and when. */
export interface CourseNote {
  user_name?: string
  remark: string
  time?: Moment
}

/** A course at its venue, as its form has it; ids of 0 name nobody. */
export interface CourseFields {
  id: number
  name: string
  number_people: Amount
  /** 0: the cover is a picture of its own. */
  cover_id: number
  img: string
  province: string
  city: string
  district: string
  /** The venue's address. */
  detail: string
  longitude: Amount
  latitude: Amount
  category_id: number
  course_id: number
  lecturer_id: number
  starting_time: string
  is_co_organizer_selection: number
  co_organizer_id: number
  co_organizer_name: string
  co_organizer_mobile: string
  is_share: number
  is_projection_equipment: number
}

/** Where nothing has been noted, a text may stand in the place of the list. */
type CourseNotes = CourseNote[] | string

export interface SavedCourse extends Partial<CourseFields> {
  id: number
  /** The consultant whose course it is, and their office. */
  traffic_name?: string
  branch_office_name?: string
  remark?: CourseNotes
  return_remark?: CourseNotes
  cancel_remark?: CourseNotes
}

/** A course with everything that its form offers to choose from. */
export interface CourseReply {
  detail: SavedCourse
  course_list?: CourseCategory[]
  lecturer_list?: LecturerGroup[]
  co_organizer_list?: LecturerGroup[]
  cover_list: CoverTemplate[]
}

export const kelmontChoiceApi = kelmontStaff.api('kelmont/v2/course', {
  lecturers: get<{}, LecturerGroup[]>('lecturer-list'),
  courseAndCover: get<{}, CourseAndCover>('course-and-cover'),
  detail: getRecord<{ id: number }, CourseReply>('detail'),
})

export interface CourseRecord extends SavedCourse {
  /** Of a course that is sure to take place: opens its venue. */
  qrcode?: string
  lecturer_name?: string
}

interface CourseQuery extends PageQuery {
  keyword?: string
  start?: string
  end?: string
  meetingplace_status?: number
}

type Choice = 'cover_id' | 'category_id' | 'course_id' | 'lecturer_id' | 'co_organizer_id'

/** What the form sends: a choice is empty until it is made. */
export type CourseForm = Omit<CourseFields, Choice | 'number_people'> &
  Record<Choice, number | ''> &
  Record<'number_people' | 'remark', string>

/** What a course has brought in. */
interface CourseFigures {
  order_num: number
  goods_num: number
  total_money: Amount
  estimated_commission: Amount
}

export interface CourseOrder {
  id: number
  nickname?: string
  user_id: number
  estimated_commission: Amount
  goods_name: string
  goods_num: number
  order_status: number
  order_status_text: string
  pay_money: Amount
  shipping_money?: Amount
  order_no: string
  receiver_name?: string
  receiver_mobile?: string
  pay_time: string
}

export interface RankedGoods {
  goods_name: string
  goods_num: number
  pay_money: Amount
}

export const kelmontCourseApi = kelmontStaff.api('kelmont/v2/course', {
  getCourseList: get<CourseQuery, PageList<CourseRecord>>('list'),
  cancelCourse: post<{ id: number; cancel_remark: string }, null>('cancel'),
  returnCourse: post<{ id: number; return_remark: string }, null>('return'),
  submitRemark: post<{ id: number; remark: string }, null>('remark'),
  sendCourse: post<{ id: number }, null>('send'),
  confirmCourse: post<{ id: number }, null>('confirm'),
  assignLecturer: post<{ id: number; lecturer_id: number }, null>('assign-lecturer', { once: false }),
  openCourse: post<{ id: number; latitude: Amount; longitude: Amount }, null>('open'),
  /** A `status` of 2: the lecturer isn't free then, for the reason in `msg`. */
  checkLecturerTime: get<{ lecturer_id: number; date_time: string }, { status: number; msg?: string }>(
    'check-lecturer-time',
  ),
  updateCourse: post<CourseForm, null>('update'),
  getCoOrganizerList: get<{}, LecturerGroup[]>('co-organizer-list'),
  getFigures: get<{ id: number }, CourseFigures>('statistics'),
  getOrders: get<{ id: number } & PageQuery, PageList<CourseOrder>>('orders'),
  getRanking: get<{ id: number }, { list: RankedGoods[] }>('goods-ranking'),
})

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** The cover that was chosen for a course. */
    getCoverTemplate: CoverTemplate
  }
}

declare module '@/utils/page/eventHub' {
  interface AppEvents {
    /**
     * The tab on which a saved course now stands, where that is another. Who had to log in meanwhile has another list
     * than the one that opened the form.
     */
    courseSaved: number | undefined
  }
}
