import { defineStore } from 'pinia'
import { computed, ref, shallowRef } from 'vue'
import { kelmontStaff } from '@/utils/session/backOffices'
import { get } from '@/utils/server/contract'
import { given } from '@/utils/server/failure'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import { whenSignedOut } from '../signedOut'

/** The lecturers of one branch, as the picker's first column groups them. */
export interface LecturerGroup {
  id: number
  name: string
  lecturer: { id: number; user_name: string }[]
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

export interface SavedCourse extends Partial<CourseFields> {
  id: number
  /** The consultant whose course it is, and their office. */
  traffic_name?: string
  branch_office_name?: string
  remark?: CourseNote[]
  return_remark?: CourseNote[]
  cancel_remark?: CourseNote[]
}

/** A course with everything that its form offers to choose from. */
export interface CourseReply {
  detail: SavedCourse
  course_list: CourseCategory[]
  lecturer_list: LecturerGroup[]
  co_organizer_list: LecturerGroup[]
  cover_list: CoverTemplate[]
}

/** The staff's roles: each has its code in `group`. */
export const ROLES = { BRANCH: 2, CONSULTANT: 3, LECTURER: 4, CO_ORGANIZER: 5 } as const

/** The fields of a course that the server sends as numbers or as text. */
export const courseNumbers = [
  'id',
  'cover_id',
  'category_id',
  'course_id',
  'lecturer_id',
  'co_organizer_id',
  'is_co_organizer_selection',
  'is_share',
  'is_projection_equipment',
] as const

export const kelmontChoiceApi = kelmontStaff.api('kelmont/v2/course', {
  lecturers: get<{}, LecturerGroup[]>('lecturer-list'),
  courseAndCover: get<{}, CourseAndCover>('course-and-cover'),
  detail: get<{ id: number }, CourseReply>('detail', { numbers: courseNumbers }),
})

/** What the pages of the course-sales staff share. */
export const useKelmontStore = defineStore('kelmont', () => {
  const userInfo = ref(kelmontStaff.staff())
  const lecturerList = shallowRef<LecturerGroup[]>([])
  /** The address that the cart hands to the order; 0 for none. */
  const defaultAddressId = ref(0)
  const courseAndCoverData = shallowRef<CourseAndCover>({ course_list: [], cover_data: [] })
  const isConsultant = computed(() => Number(userInfo.value?.group) === ROLES.CONSULTANT)

  const getUserInfo = async () => (userInfo.value = await kelmontStaff.session.load())
  const getLecturerList = async () => (lecturerList.value = await kelmontChoiceApi.lecturers())
  const getCourseAndCoverList = async () =>
    (courseAndCoverData.value = await kelmontChoiceApi.courseAndCover())
  const getCourse = (query: { id: number }) => given(kelmontChoiceApi.detail(query))
  /** Begins the session that the staff's login answers, and leaves the login. */
  async function enter(token: string) {
    await kelmontStaff.enter(token)
    userInfo.value = kelmontStaff.staff()
  }

  whenSignedOut(() => {
    userInfo.value = null
    lecturerList.value = []
    defaultAddressId.value = 0
  })

  return {
    userInfo,
    lecturerList,
    defaultAddressId,
    courseAndCoverData,
    isConsultant,
    setToken: kelmontStaff.setToken,
    enter,
    getUserInfo,
    getLecturerList,
    getCourseAndCoverList,
    getCourse,
  }
})
