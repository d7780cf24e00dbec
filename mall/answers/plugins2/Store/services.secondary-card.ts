import { reserveApi } from '@/routes/plugins2/reserveService/api'
import { answer, refuse, type Visit } from '../../../engine'
import { minuteMs, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import {
  ratingsLike,
  reserveGoods,
  selectionOf,
  serviceById,
  serviceProjects,
  staffPage,
  staffRatingRow,
  technicianOf,
  technicianProfile,
  technicianRows,
} from '../../../stock/goods/serviceReplies'
import { serviceOrders } from '../../../stock/orders/serviceOrders'
import { technicians } from '../../../stock/people/technicians'
import { storeById } from '../../../stock/shops/stores'

const { store } = reserveApi

answer(store.technicianList, staffPage)
answer(store.technicianSearch, staffPage)
answer(store.technicianDetail, technicianProfile)
answer(store.technicianProject, serviceProjects)
answer(store.technicianCommentList, ({ tech_id, user_id, type, ...page }, visit) => {
  const { id: technicianId, storeId } = technicianOf({ id: tech_id, user_id }, visit)
  return paged(ratingsLike({ technicianId, storeId, type }, visit).map(staffRatingRow), page)
})
answer(store.serviceTimeList, (query, visit) => visit.of(serviceOrders).freeTimes(query, visit))

/** Only one store has a service's specification. */
function storeOfSku(skuId: number, visit: Visit) {
  const { id, service } = serviceById(Math.floor(skuId / 100), visit)
  return { goodsId: id, ...storeById(visit.mall, service.storeId ?? 0) }
}

answer(reserveApi.storeTeam, ({ sku_id, id }, visit) => {
  const { id: store_id, goodsId: goods_id } = storeOfSku(sku_id, visit)
  return {
    list: technicianRows({ store_id, goods_id, id }, visit, true).slice(0, 4),
    store_data: { store_id, logo_img: `/static/store/${store_id}.svg` },
  }
})

/** The store is open from ten to eight; at noon everybody is busy. */
answer(reserveApi.storeTimes, (_, visit) => {
  const earliest = timeText(visit.now + 60 * minuteMs)
  return visit
    .of(technicians)
    .calendar((date, time) => time >= '10:00' && !time.startsWith('12') && `${date} ${time}` > earliest)
})

answer(reserveApi.employeeSelection, ({ store_id }) => selectionOf(store_id))

answer(store.reserveDetail, () => ({
  ordering_information: '到店服务须知',
  information_detail: '<p>请提前 10 分钟到店，迟到超过 30 分钟视为自动取消。</p>',
}))

answer(reserveApi.storeGoods, ({ goods_id, store_id }, visit) => {
  const { id, name, goods } = storeById(visit.mall, store_id)
  const found = goods.find((one) => one.id === goods_id) ?? refuse('商品已下架')
  return {
    goods: { ...reserveGoods(found, visit), store_id: id },
    reserve: { reserve_setting: { employee_selection: selectionOf(id) } },
    store: { id, store_name: name },
  }
})
