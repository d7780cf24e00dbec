import { given } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { useKelmontStore } from '../store'
import { type CourseForm, type CourseReply, type SavedCourse, kelmontCourseApi } from '../api'

/** What the form starts from and offers; a new course isn't there yet. */
export type CourseOffer = Required<
  Pick<CourseReply, 'course_list' | 'lecturer_list' | 'co_organizer_list'>
> & { detail?: SavedCourse }

export function useOffer(id: number) {
  const store = useKelmontStore()
  // A course may do without both.
  const lecturers = useLoad(store.getLecturerList, { immediate: !id, isPart: true })
  const coOrganizers = useLoad(() => kelmontCourseApi.getCoOrganizerList(), { immediate: !id, isPart: true })
  return useLoad(async (): Promise<CourseOffer> => {
    if (id) {
      const {
        detail,
        course_list = [],
        lecturer_list = [],
        co_organizer_list = [],
      } = await store.getCourse({ id })
      return { detail, course_list, lecturer_list, co_organizer_list }
    }
    const { course_list } = await given(store.getCourseAndCoverList())
    return {
      course_list,
      get lecturer_list() {
        return lecturers.data ?? []
      },
      get co_organizer_list() {
        return coOrganizers.data ?? []
      },
    }
  })
}

const newCourse: CourseForm = {
  id: 0,
  name: '',
  number_people: '',
  cover_id: '',
  img: '',
  province: '',
  city: '',
  district: '',
  detail: '',
  longitude: '',
  latitude: '',
  category_id: '',
  course_id: '',
  lecturer_id: '',
  starting_time: '',
  is_co_organizer_selection: 0,
  co_organizer_id: '',
  co_organizer_name: '',
  co_organizer_mobile: '',
  is_share: 0,
  is_projection_equipment: 0,
  remark: '',
}

export const formOf = (saved?: SavedCourse): CourseForm => ({
  ...newCourse,
  ...saved,
  number_people: String(saved?.number_people ?? ''),
  remark: '',
})

/** Answers that are given together: with half of a colleague's they make no sense. */
const together: readonly (readonly (keyof CourseForm)[])[] = [
  ['cover_id', 'img'],
  ['province', 'city', 'district', 'detail', 'longitude', 'latitude'],
  ['category_id', 'course_id'],
  ['co_organizer_id', 'co_organizer_name', 'co_organizer_mobile'],
]

/** The course as the mall has it by now, with what was changed here. */
export function withChanges(saved: SavedCourse, typed: CourseForm, changes: object): CourseForm {
  const groups = together.filter((names) => names.some((name) => name in changes))
  const names = new Set([...Object.keys(changes), ...groups.flat()])
  const changed = Object.entries(typed).filter(([name]) => names.has(name))
  return { ...formOf(saved), ...Object.fromEntries(changed) }
}

/** "茶艺课堂 - 春茶品鉴"; nothing for a category that isn't offered. */
export function courseText({ course_list }: CourseOffer, { category_id, course_id }: CourseForm) {
  const category = course_list.find(({ id }) => id === category_id)
  const course = category?.courseList?.find(({ id }) => id === course_id)
  return category ? [category.name, course?.name].filter(Boolean).join(' - ') : ''
}

export const notesIn = (notes: SavedCourse['remark']) => (Array.isArray(notes) ? notes : [])

/** What has been noted on a course: first why it was sent back or cancelled. */
export function notesOf({ return_remark, cancel_remark, remark }: Partial<SavedCourse>) {
  const warnings = (notes: SavedCourse['remark'], name: string) =>
    notesIn(notes).map((note) => ({ ...note, remark: `${name}：${note.remark ?? ''}`, isWarning: true }))
  return [
    ...warnings(return_remark, '退回备注'),
    ...warnings(cancel_remark, '作废备注'),
    ...notesIn(remark).map((note) => ({ ...note, isWarning: false })),
  ]
}
