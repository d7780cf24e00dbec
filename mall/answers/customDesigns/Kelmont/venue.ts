/*
 * Answers for a course's venue: its details, the goods sold there and a cart for each course and
 * member. Every call goes through courseAt, so a course that is neither ready nor ongoing is
 * refused before goods or cart lines are read or changed.
 */
import { venueApi } from '@/routes/customDesigns/Kelmont/pages/courseVenue/api'
import { TABS_STATUS } from '@/routes/customDesigns/Kelmont/pages/roles'
import { venueCartApi } from '@/utils/api/cart'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { lecturerOf, venueCourses } from '../../../stock/courses/venueCourses'
import { catalogue } from '../../../stock/goods/goods'
import { goodsRow, memberPrice } from '../../../stock/goods/goodsReplies'
import { venueCarts } from '../../../stock/orders/cart'
import { checkedLine } from '../../trade'

const folder = '/customDesigns/Kelmont/pages/courseVenue'
sample(`${folder}/courseVenue`, { meetingplace_id: 1 }, { title: '课程会场' })
sample(`${folder}/courseVenue`)
sample(`${folder}/cart`, { meetingplace_id: 1 })

/** Only a course that takes place has a venue. */
function courseAt(id: number | string, visit: Visit) {
  const course = visit.of(venueCourses).find(id)
  const takesPlace = course.status === TABS_STATUS.READY || course.status === TABS_STATUS.ONGOING
  // refuse doesn't return, so callers get an open course and need no check of their own.
  return takesPlace ? course : refuse('课程未开放')
}

answer(venueApi.course, ({ meetingplace_id }, visit) => {
  const course = courseAt(meetingplace_id, visit)
  const { id, name, img, starting_time, province, city, district, detail, latitude, longitude } = course
  // The address is that of the visitor's own order for this course. visit.guest may be absent
  // here; then no order matches and address_id stays undefined.
  const orders = visit.of(venueCourses).ordersOf(course)
  return {
    id,
    name,
    img,
    starting_time,
    lecturer_name: lecturerOf(course),
    address: province + city + district + detail,
    latitude,
    longitude,
    address_id: orders.find(({ userId }) => userId === visit.guest?.user_id)?.address?.id,
  }
})
answer(venueApi.goods, ({ meetingplace_id, ...page }, visit) => {
  const sold = visit.of(venueCourses).goodsOf(courseAt(meetingplace_id, visit))
  const shop = visit.of(catalogue)
  return paged(
    sold.map((id) => goodsRow(shop.find(id), visit)),
    page,
  )
})

// --- the venue's cart ---

const cartAt = (id: number | string, visit: Visit) => visit.of(venueCarts).at(courseAt(id, visit).id)

answer(venueCartApi.list, ({ meetingplace_id }, visit) => {
  const shop = visit.of(catalogue)
  const lines = cartAt(meetingplace_id, visit).of(visit.user.user_id)
  // A line gives ids and a count. Name, picture and price are looked up at each listing, and
  // memberPrice works the price out for this user.
  const list = lines.map(({ goodsId, attrId, count }) => {
    const sku = shop.sku(goodsId, attrId)
    return {
      goods_id: goodsId,
      attr_id: attrId,
      goods_name: shop.find(goodsId).name,
      cover_pic: sku.picture,
      price: priceText(memberPrice(sku.price, visit.user)),
      num: count,
    }
  })
  // An empty cart is answered with null, not with an empty group.
  return list.length ? [{ list }] : null
})
answer(venueCartApi.add, ({ meetingplace_id, ...line }, visit) => {
  // cartAt runs before checkedLine, so a closed course is refused before the line is looked at.
  cartAt(meetingplace_id, visit).add(visit.user.user_id, checkedLine(visit, line))
  return null
})
answer(venueCartApi.update, ({ meetingplace_id, ...line }, visit) => {
  // An update passes the same check as an addition.
  cartAt(meetingplace_id, visit).set(visit.user.user_id, checkedLine(visit, line))
  return null
})
answer(venueCartApi.remove, ({ meetingplace_id, list }, visit) => {
  // Lines are removed by attr_id alone; the goods id plays no part.
  const attrIds = list.map(({ attr_id }) => attr_id)
  cartAt(meetingplace_id, visit).remove(visit.user.user_id, attrIds)
  return null
})
