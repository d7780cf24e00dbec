/*
 * Answers for orders of bookable services, from the list to the rating. Each call fetches bookings
 * from serviceOrders, and serviceRecord widens the common order record with the state, the
 * appointment and any card. Accepting and giving up are left to serviceOrders. A rating marks the
 * order as commented on, which takes it out of the status tabs, and stores an entry for each
 * product rated.
 */
import { ServiceStatus, ServiceWay } from '@/modules/booking/orderApi'
import {
  reserveOrderApi,
  serviceCardApi,
  type RatingForm,
  type ServiceOrderRecord,
} from '@/routes/plugins4/Housekeeping/api'
import { answer, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { ratingTags, serviceRatings } from '../../stock/goods/serviceRatings'
import { selectionOf } from '../../stock/goods/serviceReplies'
import { catalogue } from '../../stock/goods/goods'
import { orderRecord, orderTexts } from '../../stock/orders/orderReplies'
import { orders } from '../../stock/orders/orders'
import { firstServiceOrder, serviceOrders, type ServiceBooking } from '../../stock/orders/serviceOrders'
import { storeById } from '../../stock/shops/stores'

const folder = '/plugins4/Housekeeping'
sample(`${folder}/order/submit`, {
  type: 'reserve_now',
  params: JSON.stringify({ num: 1, attr_id: 80_201, service_type: 1, tech_id: 4, select_time: '' }),
  formatTime: '2027-01-05（周二）09:30',
  good_id: 802,
})
sample(`${folder}/service_order/list`)
sample(`${folder}/service_order/detail`, { id: firstServiceOrder + 7 })
sample(`${folder}/service_order/detail`, { id: firstServiceOrder + 9 })
sample(`${folder}/service_order/commentEdit`, { pageType: 1, order_id: firstServiceOrder + 2 })
sample(`${folder}/service_order/commentEdit`, { order_id: firstServiceOrder + 3 })

/**
 * The order states of a service replace the common ones as a whole, while the other texts stay.
 */
const texts = {
  ...orderTexts,
  order_status_text: {
    [ServiceStatus.unpaid]: '待付款',
    [ServiceStatus.paid]: '已付款',
    [ServiceStatus.booked]: '待服务',
    [ServiceStatus.served]: '待验收',
    [ServiceStatus.accepted]: '已验收',
    [ServiceStatus.cancelled]: '已关闭',
  },
}

/**
 * Builds the record that the list, the detail and the rating form share, so a change here shows in
 * all three.
 */
function serviceRecord(booking: ServiceBooking, visit: Visit): ServiceOrderRecord {
  const { order, way, moment, rejectReason, card } = booking
  const status = visit.of(serviceOrders).statusOf(booking)
  const record = orderRecord(order, visit.mall)
  // The first line stands for the whole order. A product may have no service, hence the optional
  // reads below.
  const service = visit.of(catalogue).find(order.price.lines[0]?.goodsId ?? 0).service
  // An appointment can be made only while the order is paid and the service has reserveType 1.
  const isBookable = status === ServiceStatus.paid && service?.reserveType === 1
  // Fields after the spread replace those of the common record. The moment has no seconds, so
  // 09:30 becomes 09:30:00, and an empty one is passed on as it is. One line with is_feedback set
  // is enough to set it for the order.
  return {
    ...record,
    order_status: status,
    service_type_text: way === ServiceWay.store ? '到店服务' : '上门服务',
    reserve_date_time: moment && `${moment}:00`,
    is_comment: order.commentedAt ? 1 : 0,
    is_feedback: Math.max(...record.detail.map(({ is_feedback }) => is_feedback)),
    can_reserve: isBookable ? 1 : 0,
    reserve: {
      reserve_status: moment ? 1 : 0,
      employee_selection: order.storeId ? selectionOf(order.storeId) : service?.selection,
      ...(rejectReason && { reject_reason: rejectReason }),
    },
    ...(card && {
      is_secondary_card: 1,
      secondary_card: {
        reservation_cancel_type: 2,
        reservation_cancel_deduct: card.deduct,
        reservation_cancel_hour: card.hours,
      },
    }),
  }
}

answer(reserveOrderApi.list, ({ order_status, ...page }, visit) => {
  const book = visit.of(serviceOrders)
  const own = book.ofUser(visit.user.user_id)
  // 999 asks for every order, whatever its state.
  const isAll = order_status === 999
  // What has been commented on waits in no tab.
  const wanted = own.filter((one) => isAll || (!one.order.commentedAt && book.statusOf(one) === order_status))
  // The badges are counted by the book itself, not from the page or tab asked for.
  return {
    ...paged(
      wanted.map((one) => serviceRecord(one, visit)),
      page,
    ),
    ...texts,
    tab_badge: book.counts(visit),
  }
})

answer(reserveOrderApi.detail, ({ order_id }, visit) => {
  const booking = visit.of(serviceOrders).own(order_id, visit)
  const { way, technician, order } = booking
  // Falls back to store 1 so that the lookup has an id; the address is sent only for a service in
  // the store.
  const store = storeById(visit.mall, order.storeId || 1)
  return {
    ...serviceRecord(booking, visit),
    ...texts,
    ...(technician && { tech: { name: technician.name, avatar: technician.avatar } }),
    ...(way === ServiceWay.store && {
      service_address: {
        store_name: store.name,
        address: store.address,
        latitude: store.latitude,
        longitude: store.longitude,
      },
    }),
  }
})

answer(reserveOrderApi.acceptance, ({ order_id }, visit) => {
  // The message is set after accepting, so a booking that can't be accepted never reports success.
  visit.of(serviceOrders).accept(visit.of(serviceOrders).own(order_id, visit))
  visit.msg = '验收成功'
  return null
})

answer(serviceCardApi.cancelReservation, ({ main_order_id }, visit) => {
  visit.of(serviceOrders).giveUp(visit.of(serviceOrders).own(main_order_id, visit))
  return null
})

answer(reserveOrderApi.ratingForm, ({ order_id }, visit): RatingForm => {
  const booking = visit.of(serviceOrders).own(order_id, visit)
  const { technician, order } = booking
  // One entry for each line of the order, each with its own copy of the tags. The technician is
  // left out if none is assigned, and the store's name if the order has no store.
  return {
    list: serviceRecord(booking, visit).detail.map(({ id, goods_id, goods_name, pic_url }) => ({
      id,
      goods_id,
      goods_name,
      pic_url,
      tags: [...ratingTags],
    })),
    ...(technician && {
      tech: {
        name: technician.name,
        avatar: technician.avatar,
        ...(order.storeId && { store: { store_name: storeById(visit.mall, order.storeId).name } }),
      },
    }),
  }
})

/**
 * The order counts: a rating stores its three scores by position, without the names.
 */
const scoreFields = {
  store: ['staff_score', 'environment_score', 'service_score'],
  mall: ['major_score', 'attitude_score', 'aging_score'],
} as const

answer(reserveOrderApi.rate, ({ order_id, comments }, visit) => {
  const { order, technician } = visit.of(serviceOrders).own(order_id, visit)
  // Comes before the ratings are stored, so if it throws, none of them is kept.
  visit.of(orders).comment(order)
  const [first, second, third] = scoreFields[order.storeId ? 'store' : 'mall']
  // What remains in comment after the named fields are taken out includes the scores, read under
  // the names chosen above.
  for (const { goods_id, score, content, pic_url, tags, ...comment } of comments) {
    // Put in front, so the latest rating comes first. Without a technician the id is 0.
    visit.of(serviceRatings).unshift({
      id: visit.mall.nextId(),
      goodsId: goods_id,
      technicianId: technician?.id ?? 0,
      storeId: order.storeId,
      nickname: visit.user.nickname,
      avatar: visit.user.avatar_url,
      at: visit.now,
      score: score,
      content,
      tags,
      pictures: pic_url,
      scores: [Number(comment[first]), Number(comment[second]), Number(comment[third])],
    })
  }
  visit.msg = '评价成功'
  return null
})
