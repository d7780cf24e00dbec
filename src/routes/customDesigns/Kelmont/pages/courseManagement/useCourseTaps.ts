import { chooseAppointment, chooseOnWheels } from '@/components/wheels'
import { useChosenPicture } from '@/components/pictures/useChosenPicture'
import { choose } from '@/platform/choice'
import { openPage } from '@/platform/pages'
import { previewPictures } from '@/platform/pictures'
import { toast } from '@/platform/toast'
import { LocationUtil, pickOnMap } from '@/utils/place/location'
import { useSubmit } from '@/utils/session/useSubmit'
import { kelmontCourseApi, type CourseForm } from '../api'
import { chooseColleague } from '../colleagues'
import type { CourseOffer } from './courseData'

const busy = 2

/** Asks whether a lecturer is free; a check that is refused keeps nobody from choosing. */
async function isFree(lecturer_id: number, date_time: string) {
  const { code, msg, data } = await kelmontCourseApi.checkLecturerTime.reply({ lecturer_id, date_time })
  if (code !== 0) toast(msg)
  const isBusy = code === 0 && data.status === busy
  if (isBusy) toast(`您选择的讲课时间，讲师${data.msg ?? ''}，请选择其他时间`)
  return !isBusy
}

/** What a tap on the fields of a course does that aren't typed. */
export function useCourseTaps(course: CourseForm, offer: CourseOffer, isLocked: boolean) {
  async function chooseCourse() {
    const [category, chosen] =
      (await chooseOnWheels(offer.course_list, {
        title: '选择课程',
        fields: { text: 'name', value: 'id', children: 'courseList' },
        selected: [course.category_id, course.course_id].filter(Boolean),
      })) ?? []
    if (category && chosen) Object.assign(course, { category_id: category.id, course_id: chosen.id })
  }

  async function chooseLecturer() {
    const lecturer = await chooseColleague(offer.lecturer_list, '选择讲师')
    if (!lecturer) return
    if (!course.starting_time || (await isFree(lecturer.value, course.starting_time)))
      course.lecturer_id = lecturer.value
  }

  async function chooseTime() {
    const time = await chooseAppointment('开课时间', { chosen: course.starting_time, seconds: true })
    if (time && (!course.lecturer_id || (await isFree(course.lecturer_id, time)))) course.starting_time = time
  }

  async function chooseCoOrganizer() {
    const chosen = await chooseColleague(offer.co_organizer_list, '选择协办人')
    if (chosen) Object.assign(course, { co_organizer_id: chosen.value, co_organizer_name: chosen.text })
  }

  async function chooseVenue() {
    const place = await pickOnMap()
    if (!place) return
    const { province, city, district, address: detail, longitude, latitude } = place
    Object.assign(course, { province, city, district, detail, longitude, latitude })
  }

  async function showVenue() {
    const { detail: address, longitude, latitude } = course
    if (!Number(latitude) || !Number(longitude)) return toast('无法获取会场经纬度信息')
    const point = { latitude: Number(latitude), longitude: Number(longitude) }
    return LocationUtil.openLocation({ ...point, name: address, address })
  }

  const { choose: chooseOwnCover } = useChosenPicture(async ({ path }) =>
    Object.assign(course, { cover_id: 0, img: path }),
  )
  async function chooseCover() {
    const source = await choose([
      { text: '选择模板', value: 'template' },
      { text: '本机上传', value: 'phone' },
    ])
    if (source === 'template') {
      const take = ({ id, img_url }: { id: number; img_url: string }) =>
        void Object.assign(course, { cover_id: id, img: img_url })
      openPage('./coverTemplate', {}, { on: { getCoverTemplate: take } })
    }
    if (source === 'phone') void chooseOwnCover()
  }

  const { submit: tap } = useSubmit((work: () => Promise<unknown>) => work())
  /** On a course that is only looked at most fields do nothing. */
  const unlessLocked = (work: () => Promise<unknown>) => (isLocked ? undefined : () => tap(work))

  return {
    course: unlessLocked(chooseCourse),
    lecturer: unlessLocked(chooseLecturer),
    time: unlessLocked(chooseTime),
    coOrganizer: unlessLocked(chooseCoOrganizer),
    venue: () => tap(isLocked ? showVenue : chooseVenue),
    cover: () => tap(isLocked ? () => previewPictures([course.img]) : chooseCover),
  }
}
