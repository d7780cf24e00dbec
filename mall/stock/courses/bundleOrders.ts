import type { OrderData } from '@/utils/api/records/checkout'
import { refuse, type Visit } from '../../engine'
import { courses } from './courses'
import { courseActivities } from './programme'

export const findBundle = (wanted: unknown) =>
  courseActivities.find(({ id }) => id === Number(wanted)) ?? refuse('活动不存在')

/** Gives the courses that an order of a bundle names, once it is paid; refuses another choice than the bundle offers. */
export function bundledCourses({ marketing_type, marketing_id, extra_info }: OrderData, visit: Visit) {
  if (marketing_type !== 'Course') return undefined
  const { chosen, courses: offered, goodsId } = findBundle(marketing_id)
  const { user_id } = visit.user
  const book = visit.of(courses)
  const ids = [...new Set([extra_info].flat().map(Number))]
  const isOffered = (id: number) => offered.includes(id) && !book.isBought(book.find(id), user_id)
  if (ids.length !== chosen || !ids.every(isOffered)) refuse('所选课程有误或已购买，请重新选择')
  return () => book.give(user_id, ids, goodsId)
}
