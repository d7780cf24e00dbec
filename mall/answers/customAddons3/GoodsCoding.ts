/*
 * Ties product codes to shipped orders: it lists the orders, checks and binds scanned codes,
 * clears or submits them, and tells which order a code belongs to. The bindings live in
 * productCodes, reached through the visit and keyed by order number. Calls that change them go
 * through orderNo, which accepts only numbers found among the shipped orders.
 */
import { EnterStatus, goodsCodingApi, type CodingOrder } from '@/routes/customAddons3/GoodsCoding/api'
import { answer, refuse, type Visit } from '../../engine'
import { timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { deliveryAddress } from '../../stock/orders/orderReplies'
import type { Order } from '../../stock/orders/orders'
import { parcelsOf } from '../../stock/orders/parcels'
import { productCodes, shippedOrders } from '../../stock/goods/productCodes'

sample('/customAddons3/GoodsCoding/index', {}, { title: '产品赋码' })
sample('/customAddons3/GoodsCoding/detail', { order_no: 4 })
sample('/customAddons3/GoodsCoding/productInfo', { product_code_id: 600_100_001 })

/**
 * The entry time decides the status, and once it exists it also replaces the order's creation time
 * in created_at. The two counts differ in kind: code_num is the codes bound so far, goods_num the
 * pieces ordered, so lines of 2 and 3 pieces give 5.
 */
function codingOrder(order: Order, visit: Visit): CodingOrder {
  const codes = visit.of(productCodes)
  const { lines } = order.price
  const { receiver_name = '', mobile, region_name, address } = deliveryAddress(order)
  const enteredAt = codes.enteredAt(order.no)
  return {
    order_no: order.no,
    enter_status: enteredAt ? EnterStatus.entered : EnterStatus.open,
    enter_status_text: enteredAt ? '已录入' : '未录入',
    created_at: timeText(enteredAt ?? order.createdAt),
    tracking_number: parcelsOf(order, visit.mall).map(({ express_no }) => express_no),
    goodsArr: lines.map(({ picture, name, count, attr }) => ({
      cover_pic: picture,
      goods_name: name,
      goods_num: count,
      goods_attr_name: attr,
    })),
    code_num: codes.of(order.no).length,
    goods_num: lines.reduce((sum, { count }) => sum + count, 0),
    order_info: { receiver_name, mobile, region_name: region_name + address },
  }
}

/** Guests learn no buyer's name and number. */
function ordersFor(visit: Visit) {
  // orderNo reads orders through here as well, so binding, clearing and submitting refuse the same
  // visits as the list does.
  if (!visit.guest) refuse('请先登录', -1000)
  return shippedOrders(visit.mall)
}

// The order number is tested before the records are built, the other fields on the finished
// records. A receiver's name may match in part, but mobile and tracking numbers must match whole.
// The status is compared with undefined so that a status of 0 would still filter.
answer(goodsCodingApi.getOrderList, (query, visit) => {
  const { enter_status, order_no, mobile, receiver_name, tracking_number, ...page } = query
  const found = ordersFor(visit)
    // Samples name an order by its id: its number is another at each start.
    .filter(({ id, no }) => !order_no || [no, String(id)].includes(order_no))
    .map((order) => codingOrder(order, visit))
    .filter(
      (order) =>
        (enter_status === undefined || order.enter_status === enter_status) &&
        (!mobile || order.order_info?.mobile === mobile) &&
        (!receiver_name || order.order_info?.receiver_name.includes(receiver_name)) &&
        (!tracking_number || order.tracking_number.includes(tracking_number)),
    )
  return paged(found, page)
})

/**
 * Unlike the list, this takes no order id, only the number itself.
 */
function orderNo(wanted: string, visit: Visit) {
  return ordersFor(visit).find(({ no }) => no === wanted)?.no ?? refuse('订单不存在')
}

// Only asks and binds nothing. One bound code refuses the whole batch, and the refusal names the
// culprits: for codes 7 and 9 with 9 bound, it carries { 9: 1 }.
answer(goodsCodingApi.istoPostScan, ({ product_code_ids }, visit) => {
  const bound = product_code_ids.filter((id) => visit.of(productCodes).find(id))
  if (bound.length) refuse('该产品码已赋码。', 1, Object.fromEntries(bound.map((id) => [id, 1])))
  return null
})

// The order number is resolved before bind is called, so an unknown order refuses with no code
// touched.
answer(goodsCodingApi.toPostScan, ({ order_no, product_code_ids }, visit) => {
  visit.of(productCodes).bind(orderNo(order_no, visit), product_code_ids)
  return null
})

answer(goodsCodingApi.codingClear, ({ order_no }, visit) => {
  visit.of(productCodes).clear(orderNo(order_no, visit))
  return null
})

answer(goodsCodingApi.getCodingData, ({ order_no }, visit) => visit.of(productCodes).of(order_no))

answer(goodsCodingApi.toSubmitScan, ({ order_no }, visit) => {
  visit.of(productCodes).submit(orderNo(order_no, visit))
  return null
})

// An unbound code is no error here: the empty object stands in for it, and the reply has no order
// number or entry time.
answer(goodsCodingApi.goodsCodeInfo, ({ product_code_id }, visit) => {
  const { orderNo: order_no = '', enteredAt } = visit.of(productCodes).find(product_code_id) ?? {}
  return {
    product_code_id,
    enter_time: enteredAt ? timeText(enteredAt) : '',
    order_no,
    background_image: '/static/ground/forest.svg',
  }
})
