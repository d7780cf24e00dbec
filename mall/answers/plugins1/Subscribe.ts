import { subscribeApi } from '@/routes/plugins1/Subscribe/api'
import { addonCalls } from '@/utils/api/addons'
import type { OrderData } from '@/utils/api/records/checkout'
import { subscribeHome } from '../../decoration/subscribeHome'
import { answer, refuse, type Visit } from '../../engine'
import { nearestFirst } from '../../engine/distance'
import { dayMs, dayText, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { bills } from '../../stock/money/bills'
import { storeById, stores } from '../../stock/shops/stores'
import { opensOn, reservations } from '../../stock/campaigns/subscriptions'
import { create } from '../trade'

const lesson = 2001

sample('/plugins1/Subscribe/diyindex', {}, { title: '预约活动' })
sample('/plugins1/Subscribe/index')
sample('/plugins1/Subscribe/detail', { id: lesson, from: 'SubscribeGoods' })
sample('/plugins1/Subscribe/storeList', { Id: lesson, time: '2027-01-05 09:30:00' })
sample('/plugins1/Subscribe/payResult')
sample('/plugins1/Subscribe/activity')
sample('/plugins1/Subscribe/rules')

/** What is reserved is sent or used from next week on. */
const periods = (visit: Visit) => ({
  subscribe_time: opensOn(visit.now),
  use_time: dayText(visit.now + 7 * dayMs),
})

answer(subscribeApi.home, (_, visit) => {
  const { activities } = visit.of(reservations)
  const home = subscribeHome(activities.slice(0, 8), periods(visit).subscribe_time)
  return { content: JSON.stringify(home) }
})

answer(subscribeApi.index, ({ cate_id, ...page }, visit) => {
  const wanted = visit
    .of(reservations)
    .activities.filter(({ goods }) => !cate_id || String(goods?.categoryId).startsWith(String(cate_id)))
  const { list, page_count } = paged(wanted, page)
  return {
    addons_name: '预约活动',
    banner: ['/static/banner/workshop-plain.svg', '/static/banner/tea-plain.svg'],
    page_count,
    goods_list: list.map(({ id, name, cover, price, goods, storeId }) => ({
      active_id: id,
      type: goods ? 1 : 2,
      goods_type: storeId ? 2 : 1,
      goods_id: goods?.id ?? 0,
      store_id: storeId,
      goods_name: name,
      cover_pic: cover,
      price: priceText(price),
      ...periods(visit),
    })),
  }
})

answer(subscribeApi.detail, ({ active_id }, visit) => {
  const { goods, isInStores, pictures, name, price, story } = visit.of(reservations).activity(active_id)
  const { subscribe_time, use_time } = periods(visit)
  return {
    type: goods ? 1 : 2,
    is_store: isInStores ? undefined : 0,
    banner: pictures,
    title: name,
    price: priceText(price),
    active_time: `${subscribe_time} 至 ${use_time}`,
    subscribe_time,
    use_time,
    desc: story,
  }
})

answer(subscribeApi.storeList, ({ lat, lng }, visit) =>
  nearestFirst(visit.of(stores), { latitude: lat, longitude: lng }).map(
    ({ one: { id, name, praise }, metres }) => ({
      id,
      store_name: name,
      logo_img: `/static/store/${id}.svg`,
      praise,
      // Nobody is told how far it is from a place that isn't known.
      dis: lat ? metres / 1000 : undefined,
    }),
  ),
)

/** Nothing can be had for a day that has gone by. */
function checkTime(time: unknown, visit: Visit) {
  if (!time || String(time) < dayText(visit.now)) refuse('请选择预约时间')
  return String(time)
}

answer(subscribeApi.payNum, ({ active_id, store_id, appointment_time }, visit) => {
  const booked = visit.of(reservations)
  const activity = booked.activity(active_id)
  const storeId = activity.isInStores ? storeById(visit.mall, store_id).id : 0
  const time = checkTime(appointment_time, visit)
  const userId = visit.user.user_id
  const bill = visit
    .of(bills)
    .open(userId, activity.price, () => booked.add({ userId, activity, time, storeId }))
  return { trade: { trade_no: bill.no, trade_id: bill.id }, money: priceText(activity.price) }
})

/** Goods are ordered as always, for the time that stands beside the order. */
function orderFor(marketing_type: string) {
  return (body: { data?: OrderData; active_id?: unknown; appointment_time?: unknown }, visit: Visit) => {
    const activity = visit.of(reservations).activity(body.active_id)
    const time = checkTime(body.appointment_time, visit)
    const made = create({ ...body, data: { ...body.data, marketing_type } }, visit)
    visit.of(reservations).add({
      userId: visit.user.user_id,
      activity,
      time,
      storeId: activity.storeId ?? 0,
      orderId: made.order_id,
    })
    return made
  }
}
answer(addonCalls.subscribe.create, orderFor('Subscribe'))
answer(addonCalls.subscribe.storeCreate, orderFor('Store'))

answer(subscribeApi.reservations, (query, visit) => {
  const booked = visit.of(reservations)
  const rows = booked.ofUser(visit.user.user_id).map((one) => ({
    id: one.id,
    active_id: one.activity.id,
    order_id: one.orderId,
    title: one.activity.name,
    cover_pic: one.activity.cover,
    price: priceText(one.activity.price),
    num: 1,
    appointment_time: one.time,
    store_name: one.storeId ? storeById(visit.mall, one.storeId).name : undefined,
    ...booked.stateOf(one),
  }))
  return paged(rows, query)
})

answer(subscribeApi.rules, () => ({
  rules: [
    '<p>一、预约开始后即可选择时间并付款，名额有限，先到先得。</p>',
    '<p>二、商品在约定的时间发货；到店服务请提前十分钟到店。</p>',
    '<p>三、预约时间前二十四小时可以联系客服改期。</p>',
  ].join(''),
}))
