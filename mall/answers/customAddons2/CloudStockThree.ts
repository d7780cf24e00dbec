/*
 * Keeps a member's goods in a cloud warehouse: they can look at stock and freight money, have
 * goods sent, and swap goods for others. The stock is shared by the whole mall, so handlers pair
 * it with the caller's id and pass that id along. A pick-up takes its lines from a single goods
 * item or from the cart, is quoted, then sent and billed; its later steps depend on its status. A
 * swap gives as many pieces as it receives and charges for dearer goods. Amounts stay in cents and
 * become text only in the replies.
 */
import { cloudStockThreeApi, SendStatus } from '@/routes/customAddons2/CloudStockThree/api'
import { addressText } from '@/modules/account/addresses'
import { addonOrderApi } from '@/routes/plugins7/editAddress/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { addresses } from '../../stock/people/addresses'
import type { StockLine } from '../../stock/orders/cloudStock'
import { catalogue } from '../../stock/goods/goods'
import { deliveryAddress } from '../../stock/orders/orderReplies'
import { perCent, sumOf } from '../../stock/people/teamOrders'
import { keptGoods, stockReasons, userStock } from '../../stock/orders/userStock'

const folder = '/customAddons2/CloudStockThree'

sample(`${folder}/index`, {}, { title: '云仓' })
sample(`${folder}/cloud-products`)
sample(`${folder}/freight-asset`, { fee_name: '运费金' })
sample(`${folder}/delivery-order`)
sample(`${folder}/viewLogistics`, { order_id: 63 })
sample('/plugins7/editAddress/address', { order_id: 64, edit_type: 'CloudStockThree' })
sample(`${folder}/payment-status`, { type: 'replenish_s' })
sample(`${folder}/payment-status`, { type: 'replenish_f', title: '置换' })
sample(`${folder}/payment-status`, { type: 'insufficient_stock', msg: '库存不足' })
sample(`${folder}/MyInventory/inventory`)
sample(`${folder}/MyInventory/inventory-detail`)
sample(`${folder}/MyInventory/BatchPickup/batch-pickup`)
sample(`${folder}/MyInventory/replacement`, { goods_id: 3 })
sample(`${folder}/MyInventory/replacement-list`)
/**
 * Goods travel in the page's query as JSON text, hence the stringify calls below.
 */
const picked = {
  goods_id: 3,
  goods_name: '正山小种 松烟香',
  cover_pic: '/static/goods/tin-sage.svg',
  num: 27,
}
sample(`${folder}/MyInventory/PickUpGoods/pick-up-goods`, { goods_infos: JSON.stringify(picked) })
sample(`${folder}/preview-of-delivery-order`, {
  pick_up_data: JSON.stringify({ addr_id: 0, goods_id: 3, number: '2', remark: '', type: 'pick_up' }),
})
sample(`${folder}/preview-of-delivery-order`, { type: 'batch', remarks: '轻放' })

/**
 * The stock belongs to the mall and not to the visit, so one member's changes are seen by the
 * others' calls. Nothing in it is narrowed to the caller until the id is passed.
 */
const stockOf = ({ mall, user }: Visit) => ({ stock: mall.of(userStock), userId: user.user_id })

/**
 * Gives the two fields that replies share, so goods look the same in stock, cart and orders. The
 * first gallery picture serves as cover.
 */
function named(goodsId: number, visit: Visit) {
  const { name, gallery } = visit.of(catalogue).find(goodsId)
  return { goods_name: name, cover_pic: gallery[0] }
}

/**
 * The range comes as two days joined by a comma, and both must be there. Days are compared as
 * text, which works because year, month and day stand in that order with leading zeros. Both ends
 * count, so a range from the 1st to the 3rd takes in the whole 3rd. An empty range lets everything
 * through.
 */
const isWithin = (date: string, ms: number) => {
  const [from = '', to = ''] = date.split(',')
  const day = dayText(ms)
  return !date || (day >= from && day <= to)
}
/**
 * Anything but 'add' or 'sub' means both directions. The comparison with 0 is worked out first:
 * for 'sub' and -5 both sides are false, which is equal, so the change passes.
 */
const isInDirection = (asked: string, amount: number) =>
  !['add', 'sub'].includes(asked) || (asked === 'add') === amount > 0

answer(cloudStockThreeApi.home, (_, visit) => {
  const { stock, userId } = stockOf(visit)
  return {
    fee_name: '运费金',
    my_fee_money_amount: priceText(stock.fee(userId)),
    my_stock_goods_amount: sumOf(stock.held(userId), ({ count }) => count),
  }
})

answer(cloudStockThreeApi.freightChanges, ({ date, record_type, ...page }, visit) => {
  const { stock, userId } = stockOf(visit)
  // Filters need the raw time and the signed amount, so they run before the rows are turned into
  // text.
  const found = stock
    .feeChanges(userId)
    .filter(({ time, amount }) => isWithin(date, time) && isInDirection(record_type, amount))
  // The sign moves into the type and the amount is shown without it: -1200 becomes 'sub' with the
  // price text of 1200.
  const rows = found.map(({ reason, amount, orderNo = '', time }) => ({
    changes_text: reason,
    changes_type: amount > 0 ? 'add' : 'sub',
    fee_money: priceText(Math.abs(amount)),
    order_no: orderNo,
    created_at: timeText(time),
  }))
  return { detail_list: paged(rows, page) }
})

answer(cloudStockThreeApi.products, (page, visit) => ({
  list: paged(
    keptGoods.map((goodsId) => named(goodsId, visit)),
    page,
  ),
}))

// --- what a member holds ---

answer(cloudStockThreeApi.stock, (page, visit) => {
  const { stock, userId } = stockOf(visit)
  const held = stock.held(userId)
  // Goods with an odd id may be swapped: 3 gives 1, 16 gives 0.
  const rows = held.map(({ goodsId, count }) => ({
    goods_id: goodsId,
    ...named(goodsId, visit),
    num: count,
    is_allow_change: goodsId % 2,
  }))
  // The total covers all that is held, not just the page that is returned.
  return { all_stock: sumOf(held, ({ count }) => count), list: paged(rows, page) }
})

answer(cloudStockThreeApi.stockChanges, ({ date, type, keyword, ...page }, visit) => {
  const { stock, userId } = stockOf(visit)
  // The keyword is checked last because a change holds just a goods id; the name is known once the
  // row is built. The direction is 1 for goods coming in and 2 for goods going out, again with an
  // unsigned number.
  const rows = stock
    .changes(userId)
    .filter(({ time, amount }) => isWithin(date, time) && isInDirection(type, amount))
    .map(({ goodsId, kind, amount, orderNo = '', time }) => ({
      goods_name: named(goodsId, visit).goods_name,
      changes_type: kind,
      changes_dir: amount > 0 ? 1 : 2,
      num: Math.abs(amount),
      order_no: orderNo,
      created_at: timeText(time),
    }))
    .filter(({ goods_name }) => goods_name.includes(keyword))
  return { detail_list: paged(rows, page), stock_change_type_map: stockReasons }
})

// --- having goods sent ---

answer(cloudStockThreeApi.cart, (_, visit) => {
  const { stock, userId } = stockOf(visit)
  // Who hasn't saved a cart yet has no entry in the map, which counts as an empty cart.
  const cart = stock.carts.get(userId) ?? []
  // The list follows what is held and not what is in the cart, so goods never chosen also appear,
  // and a cart line for goods no longer held doesn't.
  return {
    list: stock.held(userId).map(({ goodsId, count }) => {
      const line = cart.find((one) => one.goodsId === goodsId)
      // Goods without a line in the cart start at one piece and unselected. Being in the cart is
      // what selected means here; no flag is stored.
      return {
        goods_id: goodsId,
        ...named(goodsId, visit),
        stock_num: count,
        num: line?.count ?? 1,
        is_sel: line ? 1 : 0,
      }
    }),
  }
})

const linesOf = (list: readonly { goods_id: number; num: number }[]): StockLine[] =>
  list.map(({ goods_id, num }) => ({ goodsId: goods_id, count: num }))

answer(cloudStockThreeApi.setCart, ({ list }, visit) => {
  const { stock, userId } = stockOf(visit)
  // The list replaces the whole cart. Goods left out of it are unselected, and an empty list
  // clears the cart.
  stock.carts.set(userId, linesOf(list))
  return null
})

/** The single goods item of an order, else what lies in the cart. */
function ordered({ goods_id, number = 0 }: { goods_id?: number; number?: number }, visit: Visit) {
  const { stock, userId } = stockOf(visit)
  // An absent goods id, or 0, means the cart. Preview and sending both come through here, so they
  // see the same lines as long as the cart hasn't changed in between.
  return goods_id ? linesOf([{ goods_id, num: number }]) : (stock.carts.get(userId) ?? [])
}

answer(cloudStockThreeApi.previewPickUp, (order, visit) => {
  const { stock, userId } = stockOf(visit)
  const lines = ordered(order, visit)
  // The member pays for freight alone, as the goods are theirs already. With 1200 cents of freight
  // and 500 deducted, 700 remain to pay.
  const { freight, deducted } = stock.quote(userId, lines)
  // The pairs become an object keyed by goods id. Such keys come out in ascending order, so sort
  // keeps the place that a line had; two lines of the same goods would leave only the later one.
  const goods = lines.map(({ goodsId, count }, sort) => {
    const { goods_name, cover_pic } = named(goodsId, visit)
    const goods_price = priceText(visit.of(catalogue).find(goodsId).price)
    return [goodsId, { goods_details: [{ pic_url: cover_pic, goods_name, goods_price, num: count, sort }] }]
  })
  return {
    group_order_goods: [{ goods: Object.fromEntries(goods) }],
    marketing: { deduct: { shipping_fee: { money: priceText(freight) } } },
    deduct_shipping_money: priceText(deducted),
    total_pay_money: priceText(freight - deducted),
  }
})

answer(cloudStockThreeApi.pickUp, (request, visit) => {
  const { stock, userId } = stockOf(visit)
  const { addr_id, remark } = request
  // The address is settled first: without one the call is refused before any goods leave the
  // stock.
  const address = addr_id ? visit.of(addresses).find(userId, addr_id) : refuse('请先添加收货地址')
  // The lines have to be read before the cart is deleted below, or an order from the cart would be
  // empty.
  const order = stock.send({ userId, lines: ordered(request, visit), address, remark })
  // Only an order from the cart clears it; picking up a single goods item leaves the cart alone.
  // As this follows the sending, an error there keeps the cart for another try.
  if (!request.goods_id) stock.carts.delete(userId)
  return { trade_no: stock.bill(order).no }
})

// --- its orders ---

const ownPickUp = (id: number | string, visit: Visit) => {
  // Finds a pick-up by the caller's id together with its own. The handlers that change an order go
  // through here instead of searching the list themselves.
  const { stock, userId } = stockOf(visit)
  return stock.ownPickUp(userId, id)
}

answer(cloudStockThreeApi.orders, ({ status, ...page }, visit) => {
  const { stock, userId } = stockOf(visit)
  // The status arrives as text, and '-1' asks for all: it is in the compared pair whatever the
  // order's own status is.
  const found = stock.pickUps.filter(
    (order) => order.userId === userId && ['-1', String(order.status)].includes(status),
  )
  // An order may lack an address; name, mobile and address are then empty texts, so the page has
  // no undefined values to show.
  const rows = found.map((order) => ({
    id: order.id,
    order_no: order.no,
    send_status: order.status,
    details: order.lines.map(({ goodsId, count }) => ({ goods: named(goodsId, visit), num: count })),
    address: order.address ? addressText(order.address) : '',
    name: order.address?.name ?? '',
    mobile: order.address?.mobile ?? '',
    created_at: timeText(order.createdAt),
    remark: order.remark,
  }))
  return { ...paged(rows, page), hide_addr_btn: 0, hide_cancel_btn: 0 }
})

answer(cloudStockThreeApi.cancelOrder, ({ id }, visit) => {
  visit.of(userStock).cancel(ownPickUp(id, visit))
  return null
})
answer(cloudStockThreeApi.confirm, ({ order_id }, visit) => {
  const order = ownPickUp(order_id, visit)
  // Only goods on their way can be confirmed, so a second confirmation is refused, since the first
  // has moved the order to completed.
  if (order.status !== SendStatus.shipped) refuse('该提货单不能确认收货')
  // Written straight to the stored order, which the lists read again on their next call.
  order.status = SendStatus.completed
  return null
})
answer(cloudStockThreeApi.payAgain, ({ order_id }, visit) => {
  const order = ownPickUp(order_id, visit)
  // A new bill is made out just for an order that still waits for money.
  if (order.status !== SendStatus.unpaid) refuse('该提货单无需支付')
  const { no, id } = visit.of(userStock).bill(order)
  return { trade_no: no, trade_id: id }
})
answer(cloudStockThreeApi.editRemark, ({ id, remark }, visit) => {
  ownPickUp(id, visit).remark = remark
  return null
})

/**
 * The page for editing an address serves several addons; the path given here yields the calls for
 * this one.
 */
const orderApi = addonOrderApi('cloud-stock-three/v1/cst-orders')
answer(orderApi.order, ({ id }, visit) => deliveryAddress(ownPickUp(id, visit)))
answer(orderApi.modifyAddress, ({ id, address_id }, visit) => {
  // The order is looked up before the address, and each under the caller's id, so the record
  // changes only if both are found.
  ownPickUp(id, visit).address = visit.of(addresses).find(visit.user.user_id, address_id)
  return null
})

// --- other goods in their place ---

/** What a piece costs more than the one that is given for it; in cents. */
function extraPrice(givenId: number, goodsId: number, visit: Visit) {
  const price = (id: number) => visit.of(catalogue).find(id).price
  // Half of the difference is charged, and never less than nothing. For a given piece of 5000
  // cents, one of 8000 costs 1500 more, while one of 3000 costs 0 and brings no money back.
  return Math.max(0, perCent(price(goodsId) - price(givenId), 50))
}

answer(cloudStockThreeApi.exchangeOffer, ({ goods_id }, visit) => {
  const { stock, userId } = stockOf(visit)
  const given = goods_id
  // Offers up to five other goods in the order of the kept list, including those the member holds
  // none of. The prices are for one piece.
  return {
    goods: { ...named(given, visit), num: stock.count(userId, given) },
    list: keptGoods
      .filter((id) => id !== given)
      .slice(0, 5)
      .map((id) => ({
        id,
        ...named(id, visit),
        num: stock.count(userId, id),
        price: priceText(extraPrice(given, id, visit)),
      })),
  }
})

answer(cloudStockThreeApi.exchange, ({ goods_id, list }, visit) => {
  const { stock, userId } = stockOf(visit)
  const received = linesOf(list)
  // The swap goes piece for piece: two of one kind and one of another take three of the given
  // goods. The count is derived from the received lines and not asked of the caller.
  const given = { goodsId: goods_id, count: sumOf(received, ({ count }) => count) }
  // The surcharge is worked out per piece and then multiplied, so dear and cheap goods in one swap
  // don't offset each other.
  const cents = sumOf(received, ({ goodsId, count }) => extraPrice(given.goodsId, goodsId, visit) * count)
  const { order, bill } = stock.exchange(userId, given, received, cents)
  return { trade_no: bill.no, trade_id: bill.id, order_ids: [order.id] }
})

answer(cloudStockThreeApi.cancelExchange, ({ id }, visit) => {
  const { stock, userId } = stockOf(visit)
  // The ids come as a list, perhaps of texts, hence the conversion. The search stops at the first
  // swap of the caller's that is named.
  const order = stock.exchanges.find((one) => one.userId === userId && id.map(Number).includes(one.id))
  // The refusal is evaluated before the call, so the stock is never asked to cancel a swap that
  // wasn't found.
  stock.cancelExchange(order ?? refuse('订单不存在'))
  return null
})

answer(cloudStockThreeApi.exchanges, ({ date, ...page }, visit) => {
  const { stock, userId } = stockOf(visit)
  // Swaps that aren't done, such as those still to be paid or cancelled, are left out. The date
  // range applies to the day a swap was made.
  const done = stock.exchanges.filter(
    (order) => order.userId === userId && order.state === 'done' && isWithin(date, order.createdAt),
  )
  const changed = ({ goodsId, count }: StockLine) => ({
    goods_name: named(goodsId, visit).goods_name,
    num: count,
  })
  return paged(
    done.map(({ given, received, cents, createdAt }) => ({
      goods: changed(given),
      change_list: received.map((line) => ({ id: line.goodsId, ...changed(line) })),
      pay_money: priceText(cents),
      created_at: timeText(createdAt),
    })),
    page,
  )
})
