import { communityApi } from '@/routes/plugins2/CommunityUser/api'
import { OrderStatus, ShippingType, type OrderTexts } from '@/utils/api/records/order'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { pointOf as ownPoint, type CommunityOrder } from '../../stock/shops/communityPoint'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { orderTexts } from '../../stock/orders/orderReplies'
import { bills } from '../../stock/money/bills'

const folder = '/plugins2/CommunityUser'
sample(`${folder}/index`, {}, { title: '社区团购店主' })
sample(`${folder}/writeOff`, { type: 3 })
sample(`${folder}/comList`, { tabIndex: 0 })
sample(`${folder}/comDetail`, { id: 918 })

const pointOf = (visit: Visit) => ownPoint(visit) ?? refuse('您还不是社区团购店主')

answer(communityApi.point, (_, visit) => pointOf(visit).settings)
answer(communityApi.savePoint, (changed, visit) => {
  const point = pointOf(visit)
  point.settings = { ...point.settings, ...changed }
  visit.msg = '保存成功'
  return null
})

// --- orders ---

const texts = {
  order_status_text: {
    ...orderTexts.order_status_text,
    [OrderStatus.closed]: '已取消',
  },
  shipping_type_text: { 1: '快递配送', 2: '到点自提', 3: '同城配送' },
  marketing_type_map: { Community: '社区团购' },
} satisfies OrderTexts
const everything = 999

answer(communityApi.orders, ({ order_status, shipping_type, keyword = '', ...page }, visit) => {
  const point = pointOf(visit)
  const found = point.orders.filter(
    (order) =>
      [everything, point.statusOf(order)].includes(order_status) &&
      (!shipping_type || order.shipping === shipping_type) &&
      `${order.no} ${order.goods.name} ${order.buyer.name}`.includes(keyword),
  )
  return {
    ...paged(
      found.map((order) => point.record(order)),
      page,
    ),
    ...texts,
    mall_name: point.settings.store_name,
    mall_logo: point.settings.logo_img,
  }
})

answer(communityApi.counts, (_, visit) => {
  const point = pointOf(visit)
  const count = (status: number, shipping?: number) =>
    point.orders.filter(
      (order) => point.statusOf(order) === status && (!shipping || order.shipping === shipping),
    ).length
  return {
    tab_counts: {
      pending_shipment: count(OrderStatus.paid),
      pending_pickup: count(OrderStatus.shipped, ShippingType.pickup),
      pending_delivery: count(OrderStatus.shipped, ShippingType.local),
    },
  }
})

answer(communityApi.order, ({ order_id }, visit) => {
  const point = pointOf(visit)
  return { ...point.record(point.find(order_id)), ...texts }
})

/** An order that stands where the next step begins. */
function orderIn(status: number, id: number, visit: Visit) {
  const point = pointOf(visit)
  const order = point.find(id)
  return point.statusOf(order) === status ? order : refuse('订单状态已变化，请刷新后重试')
}

answer(communityApi.pay, ({ order_id }, visit) => {
  const order = orderIn(OrderStatus.unpaid, order_id, visit)
  const costs = pointOf(visit).costs(order)
  const bill = visit.of(bills).open(visit.user.user_id, costs, () => {
    orderIn(OrderStatus.unpaid, order_id, visit).paidAt = visit.now
  })
  return { trade_no: bill.no, trade_id: bill.id }
})
answer(communityApi.cancel, ({ order_id }, visit) => {
  orderIn(OrderStatus.unpaid, order_id, visit).cancelledAt = visit.now
  return null
})
answer(communityApi.send, ({ order_id }, visit) => {
  orderIn(OrderStatus.paid, order_id, visit).sentAt = visit.now
  return null
})
answer(communityApi.deliver, ({ order_id }, visit) => {
  pointOf(visit).sign(orderIn(OrderStatus.shipped, order_id, visit), visit.user)
  return null
})

// --- what the owner earns ---

const signed = (visit: Visit) =>
  pointOf(visit)
    .orders.filter(({ signedAt }) => signedAt)
    .sort((a, b) => b.signedAt - a.signedAt)

answer(communityApi.income, (_, visit) => {
  const all = signed(visit)
  const today = all.filter(({ signedAt }) => dayText(signedAt) === dayText(visit.now))
  const total = (orders: CommunityOrder[]) =>
    priceText(orders.reduce((sum, order) => sum + pointOf(visit).earns(order), 0))
  return {
    commission: { commission: total(all), today_commission: total(today), today_count: today.length },
    start_date: dayText(visit.now - 180 * dayMs),
    end_date: dayText(visit.now),
  }
})
answer(communityApi.incomes, ({ month = '', ...page }, visit) => {
  const found = signed(visit).filter(({ signedAt }) => timeText(signedAt).startsWith(month))
  return paged(
    found.map((order) => ({
      order_id: order.no,
      intro: '自提服务佣金',
      is_inflow: true,
      commission: priceText(pointOf(visit).earns(order)),
    })),
    page,
  )
})

// --- what the point hands out ---

answer(communityApi.goods, ({ joined, keyword, ...page }, visit) => {
  const taken = pointOf(visit).joined
  const shop = visit.of(catalogue)
  const found = shop
    .search({ keyword })
    .filter(({ id }) => joined === undefined || taken.has(id) === Boolean(joined))
  return paged(
    found.map((goods) => {
      const choice = taken.get(goods.id)
      return {
        ...goodsRow(goods, visit),
        joined: choice && {
          attr_name: shop.sku(goods.id, choice.attrId).label || '标准装',
          num: choice.num,
        },
      }
    }),
    page,
  )
})
answer(communityApi.join, ({ goods_id, attr_id, num }, visit) => {
  const { stock } = visit.of(catalogue).sku(goods_id, attr_id)
  if (num > stock) refuse('商品库存不足')
  pointOf(visit).join(goods_id, { attrId: attr_id, num: num })
  return null
})
answer(communityApi.leave, ({ goods_id }, visit) => {
  pointOf(visit).joined.delete(goods_id)
  return null
})
