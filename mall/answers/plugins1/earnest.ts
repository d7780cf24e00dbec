import { earnestApi, PresaleStatus, type PresaleOrder } from '@/routes/plugins1/earnest/api'
import { SaleState } from '@/utils/api/records/goods'
import { OrderStatus } from '@/utils/api/records/order'
import type { SubmitRequest } from '@/utils/api/records/checkout'
import { presaleHome } from '../../decoration/presaleHome'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, midnightOf, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { isComing } from '../../stock/campaigns/campaignDays'
import { campaignId, goodsOfCampaign } from '../../stock/campaigns/campaignIds'
import { catalogue, type Goods } from '../../stock/goods/goods'
import { campaignGoods, salePrice } from '../../stock/goods/goodsReplies'
import { kindOrders } from '../../stock/orders/kindOrders'
import { orderById } from '../../stock/orders/orderBook'
import { orders, type Order } from '../../stock/orders/orders'
import { receiverOf } from '../../stock/people/addresses'
import { demoPeople } from '../../stock/people/people'
import { bills } from '../../stock/money/bills'
import { perCent } from '../../stock/people/teamOrders'
import { preview } from '../trade'

const kind = 'DepositPresale'
const firstOrder = 801
const tea = 1

sample('/plugins1/earnest/index', {}, { title: '定金预售' })
sample('/plugins1/earnest/list')
sample('/plugins1/earnest/presellDetail', { id: campaignId(tea) })
sample('/plugins1/earnest/notification/index')
sample('/plugins1/earnest/order/submit', {
  key: 'earnest_buy',
  type: 'buy_now',
  params: JSON.stringify({ goods_id: tea, num: 1 }),
})
sample('/plugins1/earnest/order/list', { current: 2 })
sample('/plugins1/earnest/order/earnestDetail', { id: firstOrder + 4 })

// --- the sale ---

const depositOf = (cents: number) => perCent(cents, 20)
/** What the goods' page says of them: shipping is paid with the rest. */
const depositIn = ({ total, shipping }: Order['price']) => depositOf(total - shipping)

/** Days that begin and end at midnight. Who has paid the deposit may pay the rest at once. */
function periodAt(time: number, coming = false) {
  const today = midnightOf(time)
  const from = today + (coming ? 1 : -1) * dayMs
  const to = from + 9 * dayMs
  return { from, to, finalFrom: Math.max(from, today), finalTo: to + 7 * dayMs }
}

const shippingOf = (goodsId: number, after: number) =>
  goodsId % 2
    ? { delivery_time_way: 1, shipping_days: 7 }
    : { delivery_time_way: 0, shipping_days: 0, send_goods_start_at: timeText(after) }

const stateOf = (goods: Goods, { now }: Visit) =>
  isComing(goods, now) ? SaleState.coming : SaleState.running

/** Every goods has a presale, or will have one from tomorrow. */
function presaleOf(goods: Goods, visit: Visit) {
  const { from, to } = periodAt(visit.now, isComing(goods, visit.now))
  return {
    presale_price: priceText(salePrice(goods.price, visit.guest, kind)),
    virtual_payment_num: isComing(goods, visit.now) ? 0 : 60 + goods.id * 3,
    deposit_start_at: timeText(from),
    deposit_end_at: timeText(to),
  }
}

const onSale = (visit: Visit) =>
  visit
    .of(catalogue)
    .search({ sort: 'sales' })
    .filter(({ state }) => state !== 'sold out')

answer(earnestApi.index, (_, visit) => {
  const { from, to } = periodAt(visit.now)
  const goods = onSale(visit).filter((one) => !isComing(one, visit.now))
  return {
    content: JSON.stringify(
      presaleHome(goods.slice(0, 6), { from: timeText(from), to: timeText(to) }, visit),
    ),
  }
})

answer(earnestApi.list, ({ status, ...page }, visit) => {
  const goodsIn = onSale(visit).filter((goods) => stateOf(goods, visit) === status)
  const rows = goodsIn.map((goods) => ({
    id: campaignId(goods.id),
    cover_pic: goods.gallery[0] ?? '',
    goods_name: goods.name,
    ...presaleOf(goods, visit),
  }))
  return paged(rows, page)
})

answer(earnestApi.goods, ({ id }, visit) => {
  const goods = visit.of(catalogue).find(goodsOfCampaign(id))
  const { finalFrom, finalTo } = periodAt(visit.now, isComing(goods, visit.now))
  const record = campaignGoods(goods, visit, kind)
  return {
    ...record,
    ...presaleOf(goods, visit),
    price: priceText(goods.price),
    attr: record.attr.map((sku) => ({
      ...sku,
      price: priceText(visit.of(catalogue).sku(goods.id, sku.id).price),
      // Of a single one the goods itself says it.
      ...(record.is_attr === 1 && { presale_price: sku.price }),
    })),
    status: stateOf(goods, visit),
    ...shippingOf(goods.id, finalTo),
    deposit_price: priceText(depositOf(salePrice(goods.price, visit.guest, kind))),
    final_payment_start_at: timeText(finalFrom),
  }
})

answer(earnestApi.notice, () => ({
  content: [
    '<p>一、预售商品分两次付款：下单时付定金，尾款在规定时间内付清。</p>',
    '<p>二、逾期未付尾款，订单自动关闭，定金不退。</p>',
    '<p>三、付清尾款后按商品页说明的时间发货，支持七天无理由退换。</p>',
  ].join(''),
}))

// --- its orders ---

const presales = kindOrders(kind, firstOrder, [1, 12, 3, 8, 5, 27])

/** The orders whose deposit has been paid. */
const deposits = slice((mall) => {
  const seeded = mall.of(presales).ofUser(demoPeople.shopper.user_id)
  const waiting = seeded.find(({ id }) => id === firstOrder + 4)
  if (waiting) Object.assign(waiting, { paidAt: 0, payBefore: periodAt(mall.now()).finalTo })
  return new Set([firstOrder, firstOrder + 4])
})

function stageOf(order: Order, visit: Visit) {
  const hasDeposit = visit.of(deposits).has(order.id)
  const status = visit.of(orders).statusOf(order)
  if (status === OrderStatus.closed) return hasDeposit ? PresaleStatus.late : PresaleStatus.closed
  if (status !== OrderStatus.unpaid) return PresaleStatus.paid
  return hasDeposit ? PresaleStatus.finalDue : PresaleStatus.depositDue
}

function orderReply(order: Order, visit: Visit): PresaleOrder {
  const { id, createdAt, price } = order
  const { finalFrom, finalTo } = periodAt(createdAt)
  const deposit_price = priceText(depositIn(price))
  return {
    id,
    order_status: stageOf(order, visit),
    deposit_price,
    deposit_presale_price: priceText(price.total),
    depositPresaleActive: {
      deposit_price,
      final_payment_start_at: timeText(finalFrom),
      final_payment_end_at: finalTo / 1000,
      ...shippingOf(price.lines[0]?.goodsId ?? 0, finalTo),
    },
    detail: price.lines.map((line) => ({
      goods_name: line.name,
      pic_url: line.picture,
      goods_attr_name: line.attr,
      num: line.count,
      price: priceText(line.price),
    })),
    goods_status: visit.of(orders).statusOf(order),
  }
}

const ownOrders = (visit: Visit) => visit.of(presales).ofUser(visit.user.user_id)
const ownOrder = (id: number, visit: Visit) => orderById(ownOrders(visit), id)

/** An order in the stage that a call is for. */
function orderIn(stage: number, id: number, visit: Visit) {
  const order = ownOrder(id, visit)
  return stageOf(order, visit) === stage ? order : refuse('订单状态已变化，请刷新后重试')
}

answer(earnestApi.orders, ({ order_status, ...page }, visit) => {
  const wanted = ownOrders(visit).filter(
    (order) => order_status === undefined || stageOf(order, visit) === order_status,
  )
  return paged(
    wanted.map((order) => orderReply(order, visit)),
    page,
  )
})

answer(earnestApi.order, ({ id }, visit) => {
  const order = ownOrder(id, visit)
  return {
    ...orderReply(order, visit),
    order_no: order.no,
    created_at: timeText(order.createdAt),
    remark: order.remark,
    shipping_money: priceText(order.price.shipping),
    address: order.address && receiverOf(order.address),
  }
})

const inPresale = ({ data, type }: SubmitRequest) => ({ type, data: { ...data, marketing_type: kind } })

answer(earnestApi.orderpreview, (request, visit) => {
  const wanted = inPresale(request)
  const shown = preview(wanted, visit)
  const price = visit.of(orders).price(visit.user, wanted.data, wanted.type)
  return {
    ...shown,
    group_order_goods: shown.group_order_goods.map((group) => ({
      ...group,
      goods: Object.fromEntries(
        Object.entries(group.goods ?? {}).map(([id, goods]) => [
          id,
          {
            ...goods,
            goods_details: goods.goods_details?.map((line) => ({ ...line, goods_price: line.price })),
          },
        ]),
      ),
    })),
    total_pay_money: priceText(depositIn(price)),
    deposit_presale_active: { final_payment_start_at: timeText(periodAt(visit.now).finalFrom) },
  }
})

answer(earnestApi.order_create, (request, visit) => {
  const { data, type } = inPresale(request)
  const { order } = visit.of(orders).create(visit.user, data, type)
  return {
    open_group_id: order.id,
    surplus_second: visit.of(orders).secondsToPay(order),
    // With nothing left to pay it isn't among those that wait for the rest.
    pay_success_page: order.price.total ? '/plugins1/earnest/order/list' : '',
  }
})

answer(earnestApi.pay_presale_payment, ({ order_id }, visit) => {
  const order = orderIn(PresaleStatus.depositDue, order_id, visit)
  const bill = visit.of(bills).open(order.userId, depositIn(order.price), () => {
    orderIn(PresaleStatus.depositDue, order_id, visit)
    visit.of(deposits).add(order.id)
    order.payBefore = periodAt(order.createdAt).finalTo
    if (order.price.total === 0) order.paidAt = visit.now
  })
  // Points have paid it.
  if (bill.cents === 0) visit.of(bills).settle(bill)
  return { out_trade_no: bill.no }
})

answer(earnestApi.pay_final_payment, ({ order_id }, visit) => {
  const order = orderIn(PresaleStatus.finalDue, order_id, visit)
  const rest = order.price.total - depositIn(order.price)
  const bill = visit.of(bills).open(order.userId, rest, () => {
    orderIn(PresaleStatus.finalDue, order_id, visit)
    order.paidAt = visit.now
  })
  return { transaction: { trade_no: bill.no, trade_id: bill.id, order_ids: [order.id] } }
})

answer(earnestApi.order_cancel, ({ id }, visit) => {
  visit.of(orders).cancel(orderIn(PresaleStatus.depositDue, id, visit))
  visit.msg = '订单已取消'
  return null
})

answer(earnestApi.order_receipt, ({ id }, visit) => {
  visit.of(orders).receive(orderIn(PresaleStatus.paid, id, visit))
  visit.msg = '已确认收货'
  return null
})
