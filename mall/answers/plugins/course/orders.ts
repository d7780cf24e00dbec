/*
 * Answers the buying of a course and what follows it: the preview, the order, the result page, the
 * member's courses and the details of one purchase. Preview and order pick the course through the
 * same helper and use only its id from the request, so the price comes from the store. Ordering
 * yields a purchase and a bill; the purchase's number later serves to ask whether it is paid.
 * Purchases are looked up together with the member's id.
 */
import { courseApi, validCourse } from '@/routes/plugins/course/api'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { buyTypeOf, courses } from '../../../stock/courses/courses'
import { catalogue } from '../../../stock/goods/goods'

sample('/plugins/course/payment/payment', { courseId: 1 })
sample('/plugins/course/payment/paymentSuccess', { courseId: 8, orderNo: 'KC88001' })
sample('/plugins/course/order/myCourse', {}, { title: '我的课程' })
sample('/plugins/course/order/myCourseDetails', { order_id: 1 })
sample('/plugins/course/order/myCourseDetails', { order_id: 2 })

/**
 * A course order is for one course: the first line counts and further ones are ignored. An empty
 * list is refused.
 */
const ordered = ([line]: readonly { id: number }[], visit: Visit) =>
  visit.of(courses).find(line?.id ?? refuse('请选择课程'))

answer(courseApi.toSubmitOrder, ({ list }, visit) => {
  const { id, name, cover, price, listPrice } = ordered(list, visit)
  // With a list price of 0 the spread adds nothing, so line_off_price is absent rather than shown
  // as zero.
  return {
    list: [
      {
        id,
        logo: cover,
        name,
        price: priceText(price),
        ...(listPrice > 0 && { line_off_price: priceText(listPrice) }),
      },
    ],
    total_price: priceText(price),
  }
})
answer(courseApi.doSubmitOrder, ({ list }, visit) => {
  // Two records come back, each with its own number: trade_no belongs to the bill, orderno to the
  // purchase.
  const { purchase, bill } = visit.of(courses).order(ordered(list, visit), visit.user.user_id)
  return { transaction: { trade_no: bill.no, trade_id: bill.id }, orderno: purchase.no }
})
// The payment is read anew on each call, so a page that asks again sees 0 turn into 1.
answer(courseApi.orderSuccess, ({ orderno }, visit) => ({
  status: visit.of(courses).byNumber(orderno, visit.user.user_id).paidAt ? 1 : 0,
  pay_sucess_conf: {
    is_pay_success_customize: 1,
    pay_success_picture: '/static/banner/tea.svg',
    pay_success_text: '课程永久有效，想看的时候随时打开',
  },
}))

answer(courseApi.boughtCourses, (query, visit) => {
  const bought = visit.of(courses).ownedBy(visit.user.user_id)
  // id names the purchase and is what details and removal are asked with; course_id names the
  // course. The amount comes from the purchase and not from the course's present price. A course
  // that is over stays in the list with status 0.
  const rows = bought.map(({ id, courseId, cents, createdAt }) => {
    const { name, cover, introduce, isOver } = visit.of(courses).find(courseId)
    return {
      id,
      course_id: courseId,
      amount: priceText(cents),
      created_at: timeText(createdAt),
      course: { logo: cover, name, introduce, status: isOver ? 0 : validCourse },
    }
  })
  return paged(rows, query)
})
answer(courseApi.removeBought, ({ bought_id }, visit) => {
  const book = visit.of(courses)
  // The purchase is fetched with the member's id before it is removed, so the bare id from the
  // request is never handed to remove.
  book.remove(book.purchase(bought_id, visit.user.user_id))
  return null
})

answer(courseApi.orderDetail, ({ bought_id }, visit) => {
  const purchase = visit.of(courses).purchase(bought_id, visit.user.user_id)
  const { courseId, cents, no, goodsId, payType, createdAt, paidAt } = purchase
  const { name, cover, introduce } = visit.of(courses).find(courseId)
  // Present only where the purchase is tied to goods; otherwise main_order_detail is left out
  // altogether. The price given there is the goods' current one, while real_pay comes from the
  // purchase.
  const goods = goodsId ? visit.of(catalogue).find(goodsId) : undefined
  return {
    logo: cover,
    course_name: name,
    introduce,
    real_pay: priceText(cents),
    buy_type: buyTypeOf(purchase),
    ...(goods && {
      main_order_detail: [
        { pic_url: goods.gallery[0], goods_name: goods.name, num: 1, price: priceText(goods.price) },
      ],
    }),
    orderno: no,
    pay_type: payType,
    created_at: timeText(createdAt),
    pay_time: timeText(paidAt),
  }
})
