import { defineStore } from 'pinia'
import { computed, ref, shallowRef } from 'vue'
import { kelmontStaff } from '@/utils/session/backOffices'
import { get } from '@/utils/server/contract'
import { answerOf } from '../answer'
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

/** A course with everything that its form offers to choose from. */
export interface CourseReply {
  detail: {
    id: number
    name: string
    category_id: number
    course_id: number
    lecturer_id: number
    [field: string]: unknown
  }
  course_list: CourseCategory[]
  lecturer_list: LecturerGroup[]
  co_organizer_list: LecturerGroup[]
  cover_list: CoverTemplate[]
}

const consultant = 3

const courseApi = kelmontStaff.api('kelmont/v2/course', {
  lecturers: get<{}, LecturerGroup[]>('lecturer-list'),
  courseAndCover: get<{}, CourseAndCover>('course-and-cover'),
  detail: get<{ id: number }, CourseReply>('detail'),
})

/** What the pages of the course-sales staff share. */
export const useKelmontStore = defineStore('kelmont', () => {
  const userInfo = ref(kelmontStaff.staff())
  const lecturerList = shallowRef<LecturerGroup[]>([])
  /** The address that the cart hands to the order; 0 for none. */
  const defaultAddressId = ref(0)
  const courseAndCoverData = shallowRef<CourseAndCover>({ course_list: [], cover_data: [] })
  const isConsultant = computed(() => Number(userInfo.value?.group) === consultant)

  const getUserInfo = () => kelmontStaff.setInfo((record) => (userInfo.value = record))
  const getLecturerList = () =>
    answerOf('获取讲师列表', courseApi.lecturers(), (list) => (lecturerList.value = list))
  const getCourseAndCoverList = () =>
    answerOf('获取课程封面模板', courseApi.courseAndCover(), (data) => (courseAndCoverData.value = data))
  const getCourse = (query: { id: number }) => answerOf('获取会场详情', courseApi.detail(query))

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
    getUserInfo,
    getLecturerList,
    getCourseAndCoverList,
    getCourse,
  }
})
