/*
 * Answers a promoter's pages about their course customers: the count, the list, one customer with
 * a guess at their interest, and a timeline of what they did. List, count and single lookup all
 * draw on the same customersOf call, so whoever is missing from the list can't be opened by id
 * either. Interest and timeline are not stored but worked out on each call from purchases,
 * comments and the time the customer was last seen.
 */
import { CustomerStepKind, courseCustomerApi, type CustomerStep } from '@/routes/plugins/course/customersApi'
import { answer, refuse, type Visit } from '../../../engine'
import { dayMs, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { courses } from '../../../stock/courses/courses'
import { customersOf, type Customer } from '../../../stock/people/customers'

sample('/plugins/course/myClient', {}, { as: 'promoter' })
// One who has bought courses, and one who only looks around.
for (const user_id of [202, 211]) sample('/plugins/course/customerDetails', { user_id }, { as: 'promoter' })

const boughtBy = ({ id }: Customer, visit: Visit) => visit.of(courses).ownedBy(id)

answer(courseCustomerApi.promoter, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  return { user_id, nickname, avatar_url, user_direct: customersOf(visit, 1).length }
})

answer(courseCustomerApi.customers, ({ is_bought, ...query }, visit) => {
  const rows = customersOf(visit, 1).map((customer) => {
    const { id: user_id, nickname, avatar_url, mobile, joinedAt } = customer
    const course_num = boughtBy(customer, visit).length
    return { user: { user_id, nickname, avatar_url, mobile }, course_num, created_at: timeText(joinedAt) }
  })
  // Without is_bought everybody passes. Otherwise the number of courses is reduced to 1 or 0
  // before comparing, so a customer with three courses matches 1.
  const isWanted = ({ course_num }: (typeof rows)[number]) =>
    is_bought === undefined || is_bought === (course_num ? 1 : 0)
  return paged(rows.filter(isWanted), query)
})

/**
 * Searches the promoter's own customers only and refuses any other id.
 */
const find = (userId: number, visit: Visit) =>
  customersOf(visit, 1).find(({ id }) => id === userId) ?? refuse('客户不存在')

/**
 * The order matters: the answer below takes these apart by position.
 */
const intentions = [
  { name: '意向强烈', color: 0 },
  { name: '有意向', color: 1 },
  { name: '待了解', color: 2 },
] as const

answer(courseCustomerApi.customer, ({ user_id }, visit) => {
  const customer = find(user_id, visit)
  const { nickname, avatar_url, mobile, seenAt } = customer
  const [keen, interested, open] = intentions
  const isRecent = seenAt > visit.now - 30 * dayMs
  // A purchase outweighs everything, even if the customer was last seen a year ago. Without one,
  // being seen within the last 30 days gives the middle level; exactly 30 days ago already falls
  // to the last.
  const intention = boughtBy(customer, visit).length ? keen : isRecent ? interested : open
  return { nickname, avatar_url, mobile, intention }
})

/** What a customer has done with the courses, newest first. */
function stepsOf(customer: Customer, visit: Visit): CustomerStep[] {
  const book = visit.of(courses)
  const { id: userId, mobile } = customer
  const { bought, watched, commented } = CustomerStepKind
  // Each purchase makes two steps: the payment, and a viewing of the first chapter placed one day
  // later, for which no watch log is read. The ids are kept apart by multiplying: purchase 7 gives
  // 70 and 71.
  const purchases = boughtBy(customer, visit).flatMap(({ id, courseId, paidAt }) => {
    const { name, directories } = book.find(courseId)
    const [first] = directories.flatMap(({ chapters }) => chapters)
    return [
      { id: id * 10, type: bought, course_name: name, at: paidAt },
      { id: id * 10 + 1, type: watched, course_name: name, content: first?.name, at: paidAt + dayMs },
    ]
  })
  // Anonymous comments are left out, or the promoter would learn who wrote them.
  const comments = book.all.flatMap((course) =>
    book
      .commentsOn(course)
      .filter((comment) => comment.userId === userId && !comment.isAnonymous)
      .map(({ id, text, at }) => ({ id, type: commented, course_name: course.name, content: text, at })),
  )
  // Drops steps that still lie ahead: for a purchase made three hours ago the viewing is 21 hours
  // away, so only the payment is told. Sorting needs the numeric time and therefore comes before
  // it is turned into text.
  return [...purchases, ...comments]
    .filter(({ at }) => at <= visit.now)
    .toSorted((one, other) => other.at - one.at)
    .map(({ at, ...step }) => ({ ...step, created_at: timeText(at), user: { mobile } }))
}

answer(courseCustomerApi.steps, ({ user_id, type, ...query }, visit) => {
  // The customer is looked up first, so a foreign id is refused before any step is gathered. An
  // absent type, or 0, lets all steps through.
  const steps = stepsOf(find(user_id, visit), visit)
  return paged(
    steps.filter((step) => !type || step.type === type),
    query,
  )
})
