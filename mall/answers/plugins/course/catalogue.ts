/*
 * Answers the browsing side of the course shop: the home page, the lists by category, group or
 * keyword, and the activities in which several courses are picked together. Courses are found in
 * the courses store and, outside a single activity, written by the shared courseRow, so one course
 * looks alike on the home page and in the lists. Activities come from the bundles, and a single
 * one adds whether the visitor already has each course on offer.
 */
import { courseApi, PickState, type CourseHome } from '@/routes/plugins/course/api'
import { answer, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { findBundle } from '../../../stock/courses/bundleOrders'
import { activityRows, courseRow } from '../../../stock/courses/courseReplies'
import { courses } from '../../../stock/courses/courses'
import { courseCategories, courseGroups } from '../../../stock/courses/programme'

sample('/plugins/course/index', {}, { title: '课程' })
sample('/plugins/course/courseList', { cateId: 1, name: '茶与咖啡' })
sample('/plugins/course/courseList', { groupId: 2, name: '慢慢把日子过好' })
sample('/plugins/course/courseList', { keyword: '收纳' })
sample('/plugins/course/activity/activity', { activity_id: 1 })
sample('/plugins/course/activity/activity', { activity_id: 2 })
sample('/plugins/course/activityDetails/activityDetails', { courseId: 5, isBuy: 0 })

/**
 * Matched to the categories by position. A seventh category would need a seventh picture here, or
 * its logo address would contain the word undefined.
 */
const categoryPictures = [
  'teacup-sage',
  'pan-mist',
  'basket-sand',
  'cushion-rose',
  'notebook-lemon',
  'tote-cream',
]

/**
 * Category ids are positions counted from 1, so changing the order of the programme's categories
 * changes what an id stands for. Groups bring ids of their own.
 */
const home = (visit: Visit): CourseHome => ({
  banner: [
    { pic_path: '/static/banner/tea.svg', link: { route: '/plugins/course/details?courseId=1' } },
    { pic_path: '/static/banner/kitchen.svg', link: null },
  ],
  cate: courseCategories.map((cate_name, index) => ({
    id: index + 1,
    cate_name,
    logo: `/static/category/${categoryPictures[index]}.svg`,
  })),
  group: courseGroups.map(({ id, name, courses: ids }) => ({
    id,
    group_name: name,
    course_info: visit
      .of(courses)
      .search({ ids })
      .map((course) => courseRow(course, visit)),
  })),
  is_promoter: visit.guest?.level === 3 ? 1 : 0,
})
answer(courseApi.index, (_, visit) => home(visit))
answer(courseApi.home, (_, visit) => ({ ...home(visit), activity: activityRows(visit) }))

answer(courseApi.allCourseInCategory, (query, visit) => {
  const { cate_id, group_id, keyword } = query
  const group = courseGroups.find(({ id }) => id === group_id)
  // A missing category is passed as 0. A missing or unknown group gives undefined for ids, which
  // is not the same as an empty list of courses.
  const found = visit.of(courses).search({ categoryId: cate_id ?? 0, ids: group?.courses, keyword })
  return paged(
    found.map((course) => courseRow(course, visit)),
    query,
  )
})
answer(courseApi.activities, (query, visit) => paged(activityRows(visit), query))
answer(courseApi.activityIndex, ({ activity_id }, visit) => {
  const { id, name, chosen, goodsId, courses: offered } = findBundle(activity_id)
  const book = visit.of(courses)
  // courses holds the whole choice, while select_number says how many of them are to be picked.
  // Only the activity with id 1 has a banner.
  return {
    banners: id === 1 ? [{ pic_path: '/static/banner/tea.svg' }] : [],
    activity: { id, name, select_number: chosen, goods_id: goodsId },
    courses: offered.map((courseId) => {
      const course = book.find(courseId)
      const isBought = book.isBought(course, visit.guest?.user_id)
      // Ownership is asked for each course, so one bought earlier, in whatever way, is marked as
      // bought in the choice too.
      const is_buy = isBought ? PickState.bought : PickState.free
      return { id: courseId, logo: course.cover, course_name: course.name, is_buy }
    }),
  }
})
