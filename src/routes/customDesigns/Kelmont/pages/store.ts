import { defineStore } from 'pinia'
import { computed, ref, shallowRef } from 'vue'
import { pageStack } from '@/platform/pages'
import { whenSignedOut } from '@/store/signedOut'
import { kelmontStaff } from '@/utils/session/backOffices'
import { leaveLogin, loginRoute } from '@/utils/session/session'
import { kelmontChoiceApi, type CourseAndCover, type LecturerGroup } from './api'

/** The staff's roles: each has its code in `group`. */
export const ROLES = { BRANCH: 2, CONSULTANT: 3, LECTURER: 4, CO_ORGANIZER: 5 } as const

/** What the pages of the course-sales staff share. */
export const useKelmontStore = defineStore('kelmont', () => {
  const userInfo = ref(kelmontStaff.staff())
  const lecturerList = shallowRef<LecturerGroup[]>([])
  /** By course: the address that its cart hands to the order. */
  const defaultAddressId = ref<Record<number, number | undefined>>({})
  const courseAndCoverData = shallowRef<CourseAndCover>({ course_list: [], cover_data: [] })
  const isConsultant = computed(() => Number(userInfo.value?.group) === ROLES.CONSULTANT)

  const getUserInfo = async () => (userInfo.value = await kelmontStaff.load())
  const getLecturerList = async () => (lecturerList.value = await kelmontChoiceApi.lecturers())
  const getCourseAndCoverList = async () =>
    (courseAndCoverData.value = await kelmontChoiceApi.courseAndCover())
  const getCourse = (query: { id: number }) => kelmontChoiceApi.detail(query)
  /** Begins the session that the staff's login answers, and leaves the login. */
  async function enter(token: string) {
    await kelmontStaff.enter(token)
    userInfo.value = kelmontStaff.staff()
    // The member's own login may have been asked for, too.
    if (pageStack().top?.address.route === loginRoute) leaveLogin()
  }

  whenSignedOut(() => {
    userInfo.value = null
    lecturerList.value = []
    defaultAddressId.value = {}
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
