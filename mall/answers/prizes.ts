/*
 * Lets a won goods prize go through the ordinary checkout with only the freight to pay. Preview
 * and order both use asOrder and priceOf, so the shopper is charged what the preview showed.
 */
import type { CreatedOrder, OrderPreview, SubmitRequest } from '@/utils/api/records/checkout'
import type { Visit } from '../engine'
import { priceText } from '../engine/format'
import { orderOfPrize, type Won } from '../stock/campaigns/lotteries'
import { orders } from '../stock/orders/orders'
import { preview } from './trade'

type GoodsPrize = Won<{ goodsId?: number }>

/** Of a goods that was won only its way is paid. */
const freightCents = 800

/**
 * The prize's goods and a count of 1 come after the submitted data and override it, so a request
 * can't choose other goods or more of them.
 */
const asOrder = ({ prize }: GoodsPrize, data: SubmitRequest['data']) => ({
  ...data,
  goods_id: prize.goodsId,
  attr_id: undefined,
  num: 1,
})

function priceOf(order: ReturnType<typeof asOrder>, visit: Visit) {
  const price = visit.of(orders).price(visit.user, order, 'buy_now')
  // Lines, goods and total must agree: goods worth 5000 cents become 0 everywhere, and the total
  // is the 800 of freight.
  const lines = price.lines.map((line) => ({ ...line, price: 0 }))
  return { ...price, lines, goods: 0, shipping: freightCents, total: freightCents }
}

export function previewPrize(won: GoodsPrize, { data, type }: SubmitRequest, visit: Visit): OrderPreview {
  const order = asOrder(won, data)
  return {
    ...preview({ data: order, type }, visit, priceOf(order, visit)),
    marketing: { deduct: { shipping_fee: { name: '运费', money: priceText(freightCents) } } },
    shipping_type: 1,
    shipping_type_list: { 1: '快递配送' },
  }
}

/** The same order again for who left it unpaid. */
export function sendPrize(won: GoodsPrize, data: SubmitRequest['data'], visit: Visit): CreatedOrder {
  const book = visit.of(orders)
  let order = orderOfPrize(won, visit)
  if (!order) {
    const wanted = asOrder(won, data)
    ;({ order } = book.create(visit.user, wanted, 'buy_now', priceOf(wanted, visit)))
    // Ties the order to the prize. A new order is created only where orderOfPrize finds none,
    // while a trade is opened on each call.
    won.orderId = order.id
  }
  const { no, id, orderIds } = book.openTrade([order.id])
  return {
    transaction: { trade_no: no, trade_id: id, order_ids: orderIds },
    surplus_second: book.secondsToPay(order),
    order_id: order.id,
  }
}
