/*
 * Answers requests about goods that members sell to one another, for both the buyer and the
 * seller. Preview and creation first pass through a shared step that finds the goods and marks the
 * order as MiniMall, then go on to the general trade code. Later requests reach an order by way of
 * its owner: buyers through their own orders, sellers through what the member market says they
 * sold. The market is opened before orders or goods are read, and both sides share the same order
 * objects, so a seller's change shows in the buyer's next reply.
 */
import { checkoutOf } from '@/modules/orderKinds'
import { miniMallCommentApi, miniMallOrderApi, type SoldOrder } from '@/routes/plugins2/MiniMall/orderApi'
import { OrderStatus, type OrderRecord } from '@/utils/api/records/order'
import type { OrderData } from '@/utils/api/records/checkout'
import { PayType } from '@/utils/api/records/payment'
import { answer, refuse, type Visit } from '../../../engine'
import { readCents, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { commentPage } from '../../../stock/goods/comments'
import { memberMarket } from '../../../stock/goods/memberMarket'
import { orderById } from '../../../stock/orders/orderBook'
import { isWanted, orderRecord, orderTexts } from '../../../stock/orders/orderReplies'
import { orders, type Order } from '../../../stock/orders/orders'
import { carriers, parcelsOf } from '../../../stock/orders/parcels'
import { people } from '../../../stock/people/people'
import { create, preview } from '../../trade'

sample('/plugins2/MiniMall/order/sellerOrder')
sample('/plugins2/MiniMall/order/OrderDetail', { id: 952 })
sample('/plugins2/MiniMall/order/buyerOrderList')
sample('/plugins2/MiniMall/order/buyerOrderDetail', { id: 955 })
sample('/plugins2/MiniMall/order/logistics', { order_id: 954 })
sample('/plugins2/MiniMall/deliverGoods', { order_id: 955 })
sample('/plugins2/MiniMall/refund/refundSubmit', { order_detail_id: 300, shipping_status: 1 })
sample('/plugins2/MiniMall/refund/refundetail', { orderId: 200 })
sample('/plugins2/MiniMall/goods/comment', { order_id: 951 })
sample('/plugins2/MiniMall/goods/goodsComment', { goods_id: 903 })

const memberOf = (userId: number | undefined, visit: Visit) =>
  visit.of(people).byId(userId ?? 0) ?? refuse('用户不存在')

// --- buying ---

/** The market opens before its goods are priced; nobody buys their own. */
function ordered<Request extends { data?: OrderData }>(request: Request, visit: Visit) {
  // A request without goods looks up id 0, which leaves it to the market's find to deal with
  // missing goods.
  const goods = visit.of(memberMarket).find(request.data?.goods_id ?? 0)
  if (goods.sellerId === visit.user.user_id) refuse('不能购买自己的商品')
  // The marketing type is written last, so it overrides whatever the request carried. The purchase
  // list later selects orders by this very value. The request is copied and the caller's object
  // stays as it was.
  return { goods, request: { ...request, data: { ...request.data, marketing_type: 'MiniMall' } } }
}

const checkout = checkoutOf('MiniMall')

answer(checkout.preview, (asked, visit) => {
  const { goods, request } = ordered(asked, visit)
  // Pricing takes the request returned by ordered, not the one asked, because only the former
  // carries the marketing type.
  const priced = preview(request, visit)
  // The seller is a member and not a shop, so the nickname and avatar stand in for the shop's name
  // and logo, with 0 as the shop id.
  const { nickname: mch_name, avatar_url: logo } = memberOf(goods.sellerId, visit)
  return {
    ...priced,
    group_order_goods: priced.group_order_goods.map((group) => ({
      ...group,
      mch_order_info: { mch_id: 0, mch_name, logo },
    })),
    // The mall's coupons and points count for its own goods.
    marketing: { deduct: { shipping_fee: priced.marketing?.deduct?.shipping_fee } },
  }
})

// The goods are looked up and the buyer compared with the seller again here, since an order can be
// created without a preview before it.
answer(checkout.create({}), (asked: { data?: OrderData; type?: unknown }, visit) => ({
  ...create(ordered(asked, visit).request, visit),
  pay_success_page: '/plugins2/MiniMall/order/sellerOrder?tabIndex=2',
}))

// --- as the buyer sees it ---

function purchase(order: Order, visit: Visit): OrderRecord {
  // The buyer sees the selling member where other orders name the mall. These two fields come
  // after the order record and so replace any of the same name in it.
  const { nickname: mall_name, avatar_url: mall_logo } = memberOf(
    visit.of(memberMarket).sellerOf(order),
    visit,
  )
  return { ...orderRecord(order, visit.mall), mall_name, mall_logo }
}

answer(miniMallOrderApi.purchases, ({ order_status, ...page }, visit) => {
  // The result is dropped on purpose: the call opens the market before the orders are read.
  // Without it, a visit that starts on this list would read them with the market still unopened.
  visit.of(memberMarket)
  const found = visit
    .of(orders)
    .ofUser(visit.user.user_id)
    .filter((one) => one.marketingType === 'MiniMall' && isWanted(visit.mall, one, order_status))
  return {
    ...paged(
      found.map((one) => purchase(one, visit)),
      page,
    ),
    ...orderTexts,
  }
})

/**
 * Limits the search to the caller's own orders, after opening the market for the same reason as
 * the purchase list does. Both the buyer's detail and the publishing of comments depend on it for
 * ownership.
 */
function ownPurchase(id: number | string, visit: Visit) {
  visit.of(memberMarket)
  return visit.of(orders).own(visit.user.user_id, id)
}
answer(miniMallOrderApi.purchase, ({ order_id }, visit) => ({
  ...purchase(ownPurchase(order_id, visit), visit),
  ...orderTexts,
}))

// --- as the seller sees it ---

function sale(order: Order, visit: Visit): SoldOrder {
  // The payment type is derived from the time of payment: a paid order shows as paid from the
  // balance, an unpaid one has no type.
  return {
    ...orderRecord(order, visit.mall),
    payment_type: order.paidAt ? PayType.balance : undefined,
  }
}

answer(miniMallOrderApi.sales, ({ order_status, ...page }, visit) => {
  const sold = visit.of(memberMarket).soldBy(visit.user.user_id)
  // Status is tested on orders already narrowed to this seller, and paging comes last, so page
  // totals count only matching sales.
  const found = sold.filter((one) => isWanted(visit.mall, one, order_status))
  return {
    ...paged(
      found.map((one) => sale(one, visit)),
      page,
    ),
    ...orderTexts,
  }
})

/**
 * Searches only among the caller's sales, so an id from another seller is treated like one that
 * isn't there. Every seller request for a single order goes through here, which makes this the one
 * place where ownership is decided.
 */
const ownSale = (id: number | string, visit: Visit) =>
  orderById(visit.of(memberMarket).soldBy(visit.user.user_id), id)

answer(miniMallOrderApi.sale, ({ order_id }, visit) => ({
  ...sale(ownSale(order_id, visit), visit),
  ...orderTexts,
}))

answer(miniMallOrderApi.changeAddress, ({ order_id, receiver_name, mobile, region, address }, visit) => {
  const order = ownSale(order_id, visit)
  const status = visit.of(orders).statusOf(order)
  // The address can change until the goods leave, so both unpaid and paid orders pass and every
  // later or closed state is refused.
  if (status !== OrderStatus.unpaid && status !== OrderStatus.paid) refuse('订单已发货，无法修改地址')
  // An order without an address is refused instead of being given one, because the fields that are
  // left out below need earlier values to fall back on.
  const known = order.address ?? refuse('订单没有收货地址')
  // Later entries win: the known address, then the region, then the three single fields. Leaving
  // out the mobile number keeps the old one, whereas an empty string replaces it, since only null
  // and undefined fall back. A new object is assigned, so a holder of the old address sees no
  // change.
  order.address = {
    ...known,
    ...region,
    name: receiver_name ?? known.name,
    mobile: mobile ?? known.mobile,
    detail: address ?? known.detail,
  }
  return null
})

answer(miniMallOrderApi.changePrice, ({ order_id, price }, visit) => {
  const order = ownSale(order_id, visit)
  if (visit.of(orders).statusOf(order) !== OrderStatus.unpaid) refuse('订单已支付，无法修改价格')
  const total = readCents(price)
  // Written as a negation so that NaN is refused along with zero and negative amounts; a plain
  // test for zero or less would let NaN through.
  if (!(total > 0)) refuse('价格不正确')
  // Only the total is replaced. The other parts of the price keep their values, so they need not
  // add up to the new total.
  order.price = { ...order.price, total }
  return null
})

answer(miniMallOrderApi.carriers, () => [...carriers])
answer(miniMallOrderApi.parcels, ({ order_id }, visit) => ({
  list: parcelsOf(ownSale(order_id, visit), visit.mall),
}))
answer(miniMallOrderApi.send, ({ order_id, express: carrier, express_no: number }, visit) => {
  // The order book decides whether the order may be sent. The success message is set after this
  // call, so a refusal never carries it.
  visit.of(orders).send(ownSale(order_id, visit), { carrier, number })
  visit.msg = '发货成功'
  return null
})

// --- comments ---

answer(miniMallCommentApi.publish, ({ order_id, comments }, visit) => {
  const { avatar_url, nickname, level } = visit.user
  // Marks the order as commented before anything is added. If the order book refuses, the goods
  // are left without new comments.
  visit.of(orders).comment(ownPurchase(order_id, visit))
  // One order may hold several goods, and each comment goes to the goods it names. Adding at the
  // front puts the newest first in the list that buyers page through below.
  for (const { goods_id, score, content, pic_url } of comments)
    visit
      .of(memberMarket)
      .find(goods_id)
      .goods.comments.unshift({
        id: visit.mall.nextId(),
        avatar_url,
        nickname,
        level,
        created_at: timeText(visit.now),
        score,
        content,
        pic_url,
      })
  return null
})

answer(miniMallCommentApi.list, ({ goods_id, ...query }, visit) =>
  commentPage(visit.of(memberMarket).find(goods_id).goods.comments, query),
)
