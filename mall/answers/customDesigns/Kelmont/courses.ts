/*
 * Answers the pages on which venue courses are planned, held and evaluated. A course goes from
 * PENDING over CONFIRMING and READY to ONGOING, and may be sent back or cancelled before it
 * starts. Each of these steps fetches the course through courseIn, which insists on the right
 * state, and then changes it in place. The form and the sales calls fetch it through ownCourse, so
 * what a caller can reach depends on who calls.
 */
import {
  kelmontChoiceApi,
  kelmontCourseApi,
  type CourseRecord,
} from '@/routes/customDesigns/Kelmont/pages/api'
import { TABS_STATUS } from '@/routes/customDesigns/Kelmont/pages/roles'
import { ROLES } from '@/routes/customDesigns/Kelmont/pages/store'
import { answer, refuse, type Visit } from '../../../engine'
import { isBetween, priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import {
  buyerName,
  coOrganizers,
  courseCategories,
  coverTemplates,
  lecturerOf,
  lecturers,
  venueCourses,
  type VenueCourse,
} from '../../../stock/courses/venueCourses'
import { commissionOf, countOf, rankGoods, salesFigures } from '../../../stock/courses/venueSales'
import { orderTexts } from '../../../stock/orders/orderReplies'
import { orders } from '../../../stock/orders/orders'
import { staff } from '../../../stock/people/staff'
import { pageCode } from '../../../stock/pictures'

const pages = '/customDesigns/Kelmont/pages'
const folder = `${pages}/courseManagement`
const asStaff = { staff: 'kelmont' } as const
sample(`${folder}/courseManagement`, {}, asStaff)
sample(`${folder}/courseManagement`, {}, { staff: 'kelmont-2' })
sample(`${folder}/courseManagement`, {}, { staff: 'kelmont-4' })
sample(`${folder}/courseDetail`, { id: 1 }, asStaff)
sample(`${folder}/edit`, {}, asStaff)
sample(`${folder}/edit`, { id: 4 }, asStaff)
sample(`${folder}/edit`, { id: 1, detail: 1 }, asStaff)
sample(`${folder}/coverTemplate`, {}, asStaff)

const { PENDING, CONFIRMING, READY, ONGOING, CANCELED } = TABS_STATUS

/**
 * Renames the stock's fields to those the page reads and leaves out isSent and the notes. The code
 * for the venue page is made only for a course that is ready or under way.
 */
function courseRecord(course: VenueCourse): CourseRecord {
  const { status, isSent: _, returned, cancelled, notes: __, ...fields } = course
  const takesPlace = status === READY || status === ONGOING
  return {
    ...fields,
    return_remark: returned,
    cancel_remark: cancelled,
    lecturer_name: lecturerOf(course),
    qrcode: takesPlace
      ? pageCode(`${pages}/courseVenue/courseVenue`, { meetingplace_id: course.id })
      : undefined,
  }
}

/**
 * Goes through the staff member who calls, so an id alone does not open a course.
 */
const ownCourse = (id: number | string, visit: Visit) =>
  visit.of(venueCourses).own(staff.kelmont.caller(visit), id)

/** The course, where whoever calls may do this with it now. */
function courseIn(states: readonly number[], id: number, visit: Visit) {
  // Guards against a page that shows an old state. If a lecturer is assigned twice, the second
  // call finds CONFIRMING where only PENDING is allowed and is refused.
  const course = ownCourse(id, visit)
  return states.includes(course.status) ? course : refuse('课程状态已变更，请刷新后重试')
}

/**
 * The name comes from the caller and not from the request, and the time is cut from milliseconds
 * to whole seconds.
 */
const noteBy = (remark: string, visit: Visit) => ({
  user_name: staff.kelmont.caller(visit).user_name,
  remark,
  time: Math.floor(visit.now / 1000),
})

answer(kelmontCourseApi.getCourseList, (query, visit) => {
  const { keyword = '', start, end, meetingplace_status, ...page } = query
  const rows = visit
    .of(venueCourses)
    .of(staff.kelmont.caller(visit))
    .filter(({ name, starting_time, status }) => {
      // No status means all of them. The day is the first ten characters of starting_time, so the
      // hour plays no part in the range.
      const isWanted = !meetingplace_status || status === meetingplace_status
      return isWanted && name.includes(keyword) && isBetween(starting_time.slice(0, 10), start, end)
    })
  return paged(rows.map(courseRecord), page)
})

// --- from the plan to the venue ---

answer(kelmontCourseApi.sendCourse, ({ id }, visit) => {
  const course = courseIn([PENDING], id, visit)
  // A course stays PENDING after it is sent, so isSent alone tells whether it still waits to be
  // handed in.
  if (course.isSent) refuse('已提交给分公司，请等待安排讲师')
  // Earlier reasons for a return are cleared, since the course is handed in anew.
  Object.assign(course, { isSent: true, returned: [] })
  visit.msg = '已提交给分公司'
  return null
})
answer(kelmontCourseApi.assignLecturer, ({ id, lecturer_id }, visit) => {
  const course = courseIn([PENDING], id, visit)
  // busy gives a text when the lecturer cannot come. It is asked before anything changes, so a
  // refusal leaves the course as it was.
  const reason = visit.of(venueCourses).busy(lecturer_id, course.starting_time)
  if (reason) refuse(`讲师${reason}`)
  Object.assign(course, { lecturer_id: lecturer_id, status: CONFIRMING, isSent: false })
  visit.msg = '已安排讲师'
  return null
})
answer(kelmontCourseApi.returnCourse, ({ id, return_remark }, visit) => {
  const course = courseIn([PENDING, CONFIRMING], id, visit)
  course.returned.push(noteBy(return_remark, visit))
  // Clearing isSent is what lets sendCourse accept the course again. The lecturer chosen before
  // stays on it until another is assigned.
  Object.assign(course, { status: PENDING, isSent: false })
  visit.msg = '已退回'
  return null
})
answer(kelmontCourseApi.confirmCourse, ({ id }, visit) => {
  // courseIn runs first, so a wrong state throws before the status is set.
  courseIn([CONFIRMING], id, visit).status = READY
  visit.msg = '已确认'
  return null
})
answer(kelmontCourseApi.openCourse, ({ id }, visit) => {
  courseIn([READY], id, visit).status = ONGOING
  visit.msg = '开课成功'
  return null
})
answer(kelmontCourseApi.cancelCourse, ({ id, cancel_remark }, visit) => {
  // ONGOING is missing from the list, so a course that has started can no longer be cancelled.
  const course = courseIn([PENDING, CONFIRMING, READY], id, visit)
  course.cancelled.push(noteBy(cancel_remark, visit))
  course.status = CANCELED
  visit.msg = '已作废'
  return null
})
answer(kelmontCourseApi.submitRemark, ({ id, remark }, visit) => {
  // Takes ownCourse and not courseIn: a note may be added in any state, even after cancelling.
  ownCourse(id, visit).notes.push(noteBy(remark, visit))
  visit.msg = '备注成功'
  return null
})

// --- its form ---

answer(kelmontChoiceApi.lecturers, () => lecturers)
answer(kelmontCourseApi.getCoOrganizerList, () => coOrganizers)

/**
 * Built once and used for both the choices and the detail reply; only these three fields go out.
 */
const categories = courseCategories.map(({ id, name, courseList }) => ({ id, name, courseList }))
answer(kelmontChoiceApi.courseAndCover, () => ({ course_list: categories, cover_data: coverTemplates }))

answer(kelmontChoiceApi.detail, ({ id }, visit) => {
  // The form shows the notes, as remark, which the list record leaves out.
  const { status: _, isSent: __, returned, cancelled, notes, ...fields } = ownCourse(id, visit)
  return {
    detail: {
      ...fields,
      traffic_name: '顾明远',
      branch_office_name: '杭州分公司',
      remark: notes,
      return_remark: returned,
      cancel_remark: cancelled,
    },
    course_list: categories,
    lecturer_list: lecturers,
    co_organizer_list: coOrganizers,
    cover_list: coverTemplates,
  }
})
answer(kelmontCourseApi.checkLecturerTime, ({ lecturer_id, date_time }, visit) => {
  // The same check as in assignLecturer, but the reason comes back as an answer with status 2 and
  // does not end the call.
  const reason = visit.of(venueCourses).busy(lecturer_id, date_time)
  return reason ? { status: 2, msg: reason } : { status: 1 }
})
answer(kelmontCourseApi.updateCourse, ({ remark, ...form }, visit) => {
  // Stands before the save, so nobody but a consultant can change a course, whatever the page
  // offers.
  if (staff.kelmont.caller(visit).group !== ROLES.CONSULTANT) refuse('只有课程顾问可以修改课程')
  // The choices are taken out of the form because they may be text there. Number makes '3' into 3,
  // which matters as ids are compared strictly later; an empty text becomes 0.
  const { id, lecturer_id, category_id, course_id, cover_id, co_organizer_id, ...fields } = form
  const course = visit.of(venueCourses).save({
    ...fields,
    id: id,
    lecturer_id: Number(lecturer_id),
    category_id: Number(category_id),
    course_id: Number(course_id),
    cover_id: Number(cover_id),
    co_organizer_id: Number(co_organizer_id),
    is_co_organizer_selection: fields.is_co_organizer_selection,
    is_share: fields.is_share,
    is_projection_equipment: fields.is_projection_equipment,
  })
  // Comes after the save because the note belongs on the course that save returns, which may be a
  // new one.
  if (remark) course.notes.push(noteBy(remark, visit))
  return null
})

// --- what it has brought in ---

const statusTexts: Record<number, string> = orderTexts.order_status_text
/**
 * Sales can be read only through a course the caller may open, so the three calls below need no
 * check of their own.
 */
const soldAt = (id: number, visit: Visit) => visit.of(venueCourses).ordersOf(ownCourse(id, visit))

answer(kelmontCourseApi.getFigures, ({ id }, visit) => {
  const { order_num, goods_num, total_performance, total_commission } = salesFigures(soldAt(id, visit))
  return { order_num, goods_num, total_money: total_performance, estimated_commission: total_commission }
})
answer(kelmontCourseApi.getOrders, ({ id, ...page }, visit) => {
  const rows = soldAt(id, visit).map((order) => {
    // The status is worked out at the moment of asking. One without a text is shown as an empty
    // text, and an order without an address simply lacks the receiver.
    const order_status = visit.of(orders).statusOf(order)
    return {
      id: order.id,
      nickname: buyerName(order.userId, visit.mall),
      user_id: order.userId,
      estimated_commission: priceText(commissionOf(order)),
      goods_name: order.price.lines.map(({ name }) => name).join('、'),
      goods_num: countOf(order),
      order_status,
      order_status_text: statusTexts[order_status] ?? '',
      pay_money: priceText(order.price.total),
      shipping_money: priceText(order.price.shipping),
      order_no: order.no,
      receiver_name: order.address?.name,
      receiver_mobile: order.address?.mobile,
      pay_time: timeText(order.paidAt),
    }
  })
  return paged(rows, page)
})
answer(kelmontCourseApi.getRanking, ({ id }, visit) => ({ list: rankGoods(soldAt(id, visit)) }))
