import { parcelApi } from '@/modules/orders/parcelApi'
import { writeOffApi } from '@/modules/orders/writeOffApi'
import type { Place } from '@/platform/phonePlugin'
import { addonOrderApi, mallOrderApi } from '@/routes/plugins7/editAddress/api'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { orderApi } from '@/utils/api/orders'
import { OrderStatus } from '@/utils/api/records/order'
import { answer, refuse, type Visit } from '../engine'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { points } from './pickupPoints'
import { clinicParcels } from '../stock/clinic/replies'
import { clinic } from '../stock/clinic/clinic'
import { deliveryAddress, isWanted, orderRecord, orderTexts } from '../stock/orders/orderReplies'
import { declarations } from '../stock/orders/declarations'
import { catalogue } from '../stock/goods/goods'
import { orders, type Order } from '../stock/orders/orders'
import { parcelsOf } from '../stock/orders/parcels'
import { bills } from '../stock/money/bills'
import { isStoreExample, storeExamples } from '../stock/orders/storeOrders'
import { localShops } from '../stock/shops/localShops'
import { merchants } from '../stock/shops/merchants'
import { staffedStore, stores } from '../stock/shops/stores'
import { pickUpParcels } from '../stock/orders/userStock'
import { writeOffs } from '../stock/orders/writeOffs'

sample('/plugins/pages/order/list')
sample('/plugins/pages/order/detail', { id: 3 })
sample('/plugins/pages/order/logistics', { order_id: 4 })

const { order } = mallApi

function ownOrder(id: number | string, visit: Visit) {
  if (isStoreExample(id)) visit.of(storeExamples)
  return visit.of(orders).own(visit.user.user_id, id)
}

answer(orderApi.list, ({ order_status, keyword, ...page }, { mall, user }) => {
  const found = mall
    .of(orders)
    .listedFor(user.user_id, keyword)
    .filter((one) => isWanted(mall, one, order_status, keyword))
  return {
    ...paged(
      found.map((one) => orderRecord(one, mall)),
      page,
    ),
    ...orderTexts,
    is_show_invoice: 1,
  }
})

answer(order.detail, ({ order_id }, visit) => {
  const found = ownOrder(order_id, visit)
  const record = { ...orderRecord(found, visit.mall), ...orderTexts }
  // Where the mall's own orders go is asked apart.
  return found.build ? record : { ...record, region_name: undefined, address: undefined }
})

answer(order.updateOrder, ({ id, order_status }, visit) => {
  const ofClinic = visit.of(clinic).bookOf(id)
  if (ofClinic && order_status === OrderStatus.closed) return ofClinic.cancel(id, visit)
  if (ofClinic) return visit.of(clinic).receive(id, visit)
  const found = ownOrder(id, visit)
  if (order_status === OrderStatus.closed) visit.of(orders).cancel(found)
  else if (order_status === OrderStatus.received) visit.of(orders).receive(found)
  else refuse('暂不支持该操作')
  return null
})

const asStore = ({ id, name: store_name, address, latitude, longitude }: Place & { id: number }) => ({
  id,
  store_name,
  address,
  latitude,
  longitude,
})

/** Where an order is fetched. */
function pickupStores(found: Order, visit: Visit) {
  if (found.isAtNeighbour) return points.slice(1, 2).map(asStore)
  const seller = merchants.find(({ id }) => id === found.mchId)
  if (seller?.counter) {
    const { id, name, counter, place } = seller
    return [{ id, store_name: name, address: counter.address, ...place }]
  }
  // Whoever serves takes the code of a service, at the shopper's or in their store.
  const storeId = found.storeId || staffedStore
  return [...visit.of(stores), ...visit.of(localShops)].filter(({ id }) => id === storeId).map(asStore)
}

answer(writeOffApi.code, ({ order_id }, visit) => {
  const found = ownOrder(order_id, visit)
  return { code: visit.of(writeOffs).codeOf(found), store_list: pickupStores(found, visit) }
})

answer(order.remindSend, (_, visit) => {
  visit.msg = '已提醒商家尽快发货'
  return null
})

answer(orderApi.remove, ({ id }, visit) => {
  visit.of(orders).remove(ownOrder(id, visit))
  return null
})

answer(addonCalls.Store.repayment, ({ order_id }, visit) => {
  const bought = ownOrder(order_id, visit)
  if (!bought.credit) refuse('该订单已还清')
  const { no, id } = visit.of(bills).open(visit.user.user_id, bought.credit, () => {
    if (!bought.credit) refuse('该订单已还清')
    bought.credit = 0
  })
  return { transaction: { trade_no: no, trade_id: id, order_ids: [bought.id] } }
})

const orderOf = (type: string, id: number, visit: Visit) =>
  type === 'SuperOrder' ? visit.of(declarations).own(id, visit) : visit.of(orders).find(id)

/** Most add-ons ship the same orders under their own names. */
answer(parcelApi.search, ({ order_id, type }, visit) => {
  if (type === 'CloudStockThree') return pickUpParcels(order_id, visit)
  if (!type && visit.of(clinic).bookOf(order_id)) return clinicParcels(order_id, visit)
  const found = type ? orderOf(type, order_id, visit) : ownOrder(order_id, visit)
  return {
    list: parcelsOf(found, visit.mall),
    goods_list: found.price.lines.map(({ name, picture, count }) => ({
      goods: { goods_name: name, cover_pic: picture },
      num: count,
    })),
  }
})

/** Albums come with a code for the speaker at home. */
answer(mallApi.cardsecret.getgoods, ({ order_id }, visit) => {
  const { no, price, paidAt, marketingType } = ownOrder(order_id, visit)
  const hasCode = paidAt && marketingType !== 'Course' && visit.of(catalogue).foundAt(price.lines)
  return { list: hasCode ? [{ code: no.slice(2), password: no.slice(-6) }] : [] }
})

// --- another address for a placed order ---

sample('/plugins7/editAddress/address', { order_id: 5 })

answer(orderApi.deliveryAddress, ({ order_id }, visit) => deliveryAddress(ownOrder(order_id, visit)))
answer(mallOrderApi.modifyAddress, ({ order_id, address_id }, visit) => {
  visit.of(orders).move(ownOrder(order_id, visit), address_id)
  return null
})
const declaredOrderApi = addonOrderApi('super-order/v1/order')
answer(declaredOrderApi.order, ({ id }, visit) => deliveryAddress(ownOrder(id, visit)))
answer(declaredOrderApi.modifyAddress, ({ id, address_id }, visit) => {
  visit.of(orders).move(ownOrder(id, visit), address_id)
  return null
})
