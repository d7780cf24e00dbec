import { reserveApi } from '@/routes/plugins2/reserveService/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import {
  ownTimes,
  ratingRow,
  ratingsLike,
  serviceProjects,
  technicianPage,
  technicianOf,
  technicianProfile,
} from '../../stock/goods/serviceReplies'
import { serviceOrders } from '../../stock/orders/serviceOrders'
import { technicians } from '../../stock/people/technicians'

sample('/plugins2/reserveService/goodsDetail', { goods_id: 801 })
sample('/plugins2/reserveService/goodsDetail', { goods_id: 803 })
sample('/plugins2/reserveService/goodsDetail', { pageType: 1, store_id: 1, goods_id: 805 })
sample('/plugins2/reserveService/technicianSelect', { goods_id: 801, sku_id: 80101 })
sample('/plugins2/reserveService/technicianSelect', {
  pageType: 1,
  service_type: 1,
  secondary_card_id: 1,
  order_no: 'SC1',
})
sample('/plugins2/reserveService/serviceStaff', {}, { title: '服务人员' })
sample('/plugins2/reserveService/serviceStaff', { pageType: 1, store_id: 1 })
sample('/plugins2/reserveService/technicianDetail', { technicianId: 1 })
sample('/plugins2/reserveService/technicianDetail', { pageType: 1, store_id: 1, technicianUserId: 401 })
sample('/plugins2/reserveService/commentList', { scoreType: 1, technicianId: 1 })
sample('/plugins2/reserveService/commentList', { scoreType: 2, goods_id: 801 })

const { platform } = reserveApi

answer(platform.technicianSearch, technicianPage)
answer(platform.technicianDetail, technicianProfile)
answer(platform.technicianProject, serviceProjects)
answer(platform.technicianCommentList, ({ tech_id, user_id, type, ...page }, visit) =>
  paged(
    ratingsLike({ technicianId: technicianOf({ id: tech_id, user_id }, visit).id, type }, visit).map(
      (rating) => ratingRow(rating, visit),
    ),
    page,
  ),
)
answer(platform.serviceTimeList, (query, visit) => visit.of(serviceOrders).freeTimes(query, visit))

answer(reserveApi.ownTimes, ({ goods_id }, visit) => ownTimes(goods_id, visit))
answer(reserveApi.goodsComments, ({ goods_id, store_id, type, ...page }, visit) =>
  paged(
    ratingsLike({ goodsId: goods_id, storeId: store_id || 0, type }, visit).map((rating) =>
      ratingRow(rating, visit),
    ),
    page,
  ),
)

/** At noon everybody is busy. */
answer(reserveApi.checkReserveFull, ({ date }) => ({ is_full: date.includes(' 12:') }))

answer(reserveApi.reserve, (request, visit) => {
  const book = visit.of(serviceOrders)
  if (request.secondary_card_no) book.reserveWithCard(request, visit)
  else book.reserve(request, visit)
  visit.msg = '预约成功'
  return null
})

answer(reserveApi.bookableDays, ({ goods_id, store_id }, visit) => {
  const all = visit.of(technicians)
  const team = all.team(store_id || 0, goods_id || 0)
  const days = all.calendar((date, time) => team.some((one) => all.isFree(one, date, time)))
  return days.map(({ date, week_day, time_list }, index) => ({
    date,
    week_day,
    // The fifth day is a holiday.
    time_list: index === 4 ? [] : time_list.filter(({ is_reserve }) => is_reserve).map(({ time }) => time),
  }))
})
