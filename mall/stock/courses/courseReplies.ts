import { SellType, type CourseCard } from '@/decorate/courses'
import type { ChapterRecord, CourseActivity } from '@/routes/plugins/course/api'
import type { Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { catalogue } from '../goods/goods'
import { courses } from './courses'
import { type Chapter, type Course, courseActivities } from './programme'

/** A course as the caller sees it in lists. */
export function courseRow(course: Course, visit: Visit): CourseCard {
  const { id, name, cover, introduce, sellType, price, listPrice, views } = course
  return {
    id,
    course_name: name,
    logo: cover,
    introduce,
    sell_type: sellType,
    ...(sellType === SellType.paid && { price: priceText(price) }),
    ...(listPrice > 0 && { line_off_price: priceText(listPrice) }),
    is_bought: visit.of(courses).isBought(course, visit.guest?.user_id) ? 1 : 0,
    views,
  }
}

export function chapterRow(chapter: Chapter, visit: Visit): ChapterRecord {
  const { id, name, length, isOpen, reward } = chapter
  return {
    id,
    name,
    video_length: length,
    can_see: isOpen ? 1 : 0,
    watch_reward: reward ? 1 : 0,
    // The server writes what isn't set as an empty text.
    extra: reward ?? '',
    watched: visit.of(courses).watchedBy(visit.guest?.user_id, chapter),
  }
}

export const activityRows = (visit: Visit): CourseActivity[] =>
  courseActivities.map(({ id, name, goodsId, views }) => {
    const { gallery, price, listPrice } = visit.of(catalogue).find(goodsId)
    return {
      id,
      name,
      logo: gallery[1] ?? gallery[0],
      price: priceText(price),
      original_price: priceText(listPrice),
      views,
    }
  })
