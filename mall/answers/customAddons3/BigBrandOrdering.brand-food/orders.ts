import {
  brandFoodApi,
  ChainOrderStatus,
  ShoppingType,
  type ChainOrder,
} from '@/routes/customAddons3/BigBrandOrdering/api'
import { answer, refuse, type Visit } from '../../../engine'
import { metresBetween } from '../../../engine/distance'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import {
  cancelChainOrder,
  chainOrders,
  chainPrice,
  type ChainOrdered,
} from '../../../stock/orders/chainOrders'
import type { Booked } from '../../../stock/orders/orderBook'
import { outsidePage } from '../../../stock/outsidePages'
import { chainStoreBy, pointOf } from '../../../stock/shops/chainStores'

type Order = Booked<ChainOrdered>

const folder = '/customAddons3/BigBrandOrdering'
sample(`${folder}/orderList`, {}, { title: '大牌点餐订单' })
sample(`${folder}/order/detail`, { order_id: 2 })
sample(`${folder}/order/detail`, { order_id: 3 })
sample(`${folder}/order/refund-detail`, { order_id: 6 })

const riderPage = outsidePage('rider', '骑手位置', '<h3>骑手正在为您配送</h3><p>预计 15 分钟后送达</p>')

const { closed, unpaid, paid, making, ready, done } = ChainOrderStatus
const isDelivered = ({ shoppingType }: ChainOrdered) => shoppingType === ShoppingType.delivery

function statusText(order: Order) {
  if (order.status === ready) return isDelivered(order) ? '配送中' : '待取餐'
  const texts: Record<number, string> = {
    [closed]: order.refundReason ? '已退款' : '已取消',
    [unpaid]: '待付款',
    [paid]: '待接单',
    [making]: '制作中',
    [done]: '已完成',
  }
  return texts[order.status]
}

/** What is shown at the counter: some chains call out a number, some scan, most do both. */
function codesOf({ id, no, status, storeCode, ...order }: Order) {
  if (order.shoppingType !== ShoppingType.pickup || status < making || status > ready) return {}
  return {
    takeCode: storeCode.startsWith('NX') ? undefined : `A${100 + (id % 900)}`,
    qrdata: storeCode.startsWith('KFC') ? undefined : `${storeCode}-${no}`,
  }
}

const linesOf = ({ lines }: ChainOrdered) =>
  lines.map(({ name, spec, picture, cents, num }) => ({
    img: picture,
    goods_name: name,
    skuName: spec || undefined,
    goods_price: priceText(cents),
    num,
  }))

const marketingOf = ({ onCard }: ChainOrdered) =>
  onCard ? { deduct: { buying_card: { extra: [`青禾购物卡抵扣¥${priceText(onCard)}`] } } } : undefined

function record(order: Order, visit: Visit): ChainOrder {
  const store = chainStoreBy(order.storeCode)
  const price = chainPrice(order)
  const here = order.address && pointOf(order.address)
  return {
    ...codesOf(order),
    id: order.id,
    order_no: order.no,
    order_status: order.status,
    order_status_text: statusText(order),
    created_at: Math.floor(order.createdAt / 1000),
    remark: order.remark,
    shopping_type: order.shoppingType,
    storeCode: store.code,
    store: {
      storeName: store.name,
      address: store.address,
      lat: String(store.latitude),
      lng: String(store.longitude),
      starttime: store.hours[0],
      endtime: store.hours[1],
      brand: store.brand,
    },
    address: order.address ?? null,
    latitude: here?.latitude,
    longitude: here?.longitude,
    distance: here && (metresBetween(here, store) / 1000).toFixed(1),
    refund_desc: order.refundReason && `已退款¥${priceText(price.total)}`,
    courierLocationH5: isDelivered(order) && order.status === ready ? riderPage(visit) : undefined,
    detail: linesOf(order),
    total_num: order.lines.reduce((sum, { num }) => sum + num, 0),
    goods_price: priceText(price.goods),
    deliveryPrice: isDelivered(order) ? priceText(price.delivery) : undefined,
    total_pay_price: priceText(price.total),
    marketing: marketingOf(order),
  }
}

answer(brandFoodApi.getOrderList, ({ status, shopping_type: way, keyword = '', ...page }, visit) => {
  const found = visit
    .of(chainOrders)
    .list(visit, status)
    .filter((order) => order.no.includes(keyword) && (!way || order.shoppingType === way))
  return paged(
    found.map((order) => record(order, visit)),
    page,
  )
})

answer(brandFoodApi.getOrderDetail, ({ id }, visit) => record(visit.of(chainOrders).own(id, visit), visit))

answer(brandFoodApi.getRefundDetail, ({ order_id: id }, visit) => {
  const order = visit.of(chainOrders).own(id, visit)
  return {
    order_no: order.no,
    refund_money: priceText(chainPrice(order).total),
    refund_resone: order.refundReason ?? refuse('该订单没有退款'),
    detail: linesOf(order),
    marketing: marketingOf(order),
  }
})

answer(brandFoodApi.toPay, ({ id }, visit) => visit.of(chainOrders).bill(id, visit))
answer(brandFoodApi.cancel, ({ id }, visit) => cancelChainOrder(id, visit))
