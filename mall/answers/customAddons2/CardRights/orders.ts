/*
 * Takes orders for cards and for services from preview to payment, and lists them to buyers and
 * stores. Preview and creation build the order with the same function, so both apply the same
 * checks to the card that pays for a service. Lists and details are registered from one table that
 * pairs a kind of order with a way to narrow the orders to the caller's. A store then settles a
 * waiting service order once, as done or refused.
 */
import { cardRightsApi } from '@/routes/customAddons2/CardRights/api'
import {
  OrderType,
  ServiceOrderStatus,
  type CardRightsOrder,
  type CardRightsOrderQuery,
} from '@/routes/customAddons2/CardRights/records'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { cardOrderReply } from '../../../stock/orders/memberCardReplies'
import {
  cardOrders,
  memberCards,
  orderedItem,
  refuseService,
  type CardOrder,
} from '../../../stock/orders/memberCards'
import { orderById, type Booked } from '../../../stock/orders/orderBook'
import { cardMerchants } from '../../../stock/shops/cardMerchants'

const submit = '/customAddons2/CardRights/MerchantDesks/orderSubmit'
sample(submit, { id: 1, merchantId: 1, order_type: OrderType.card })
sample(submit, { id: 2, merchantId: 1, order_type: OrderType.service, main_card_id: '', sub_card_id: 71 })
const orderDetail = '/customAddons2/CardRights/MerchantDesks/orderDetail'
sample(orderDetail, { id: 1, type: 0, isDesk: 'false' })
sample(orderDetail, { id: 2, type: 1, isDesk: 'false' })
sample(orderDetail, { id: 3, type: 1, isDesk: 'true' }, { as: 'promoter' })

/**
 * Turns a query into an order and checks it without storing anything, which lets the preview call
 * it freely. The merchant's id is taken from the record found, so later comparisons use the stored
 * value.
 */
function orderOf(query: CardRightsOrderQuery, visit: Visit): CardOrder {
  const { merchant_id, id, order_type, main_card_id, sub_card_id } = query
  const merchantId = visit.of(cardMerchants).find(merchant_id).id
  // Buying a card needs no card in hand, so the checks below are for services alone.
  if (order_type === OrderType.card) return { type: OrderType.card, itemId: id, merchantId }
  const { main, received } = visit.of(memberCards)
  // A main card wins if both ids are sent. The ids are turned into numbers because they may arrive
  // as text, which would never strictly equal a stored number.
  const card = main_card_id
    ? main.find((one) => one.id === Number(main_card_id))
    : received.find((one) => one.id === Number(sub_card_id))
  // The card must belong to the caller and to this very store; a card that wasn't found fails here
  // as well.
  const isOwn = card?.userId === visit.user.user_id && card.merchantId === merchantId
  if (!isOwn || !visit.of(memberCards).isUsable(card)) refuse('请选择该门店可用的会员卡')
  // Only one of the two ids is set, so the order tells which kind of card it uses.
  const taken = main_card_id ? { mainId: card.id } : { subId: card.id }
  return { type: OrderType.service, itemId: id, merchantId, ...taken }
}

answer(cardRightsApi.getOrderPreview, (query, visit) => {
  const order = orderOf(query, visit)
  // With 10000 cents and 1500 off, the reply shows 10000 as the original price, 1500 as discount
  // and 8500 to pay. Without a discount the field is left undefined rather than shown as zero.
  const { name, cents, off, picture } = orderedItem(order)
  return {
    merchant_name: visit.of(cardMerchants).find(order.merchantId).name,
    list: [{ logo: picture, name, price: priceText(cents), num: 1 }],
    total_original_price: priceText(cents),
    discount_quota: off ? priceText(off) : undefined,
    total_price: priceText(cents - off),
    user_main_card_id: order.mainId,
    user_sub_card_id: order.subId,
  }
})

answer(cardRightsApi.createOrder, (query, visit) => {
  const book = visit.of(cardOrders)
  // The order is checked before it is added, so a refused card leaves nothing in the book.
  const { id } = book.add(orderOf(query, visit), visit)
  const transaction = { ...book.bill(id, visit), order_ids: [id], rand_rule: [] }
  // Of a service the mall names no page.
  const isCard = query.order_type === OrderType.card
  return {
    transaction,
    pay_success_page: isCard ? '/customAddons2/CardRights/PersonalCard/index' : undefined,
  }
})

type OrderListQuery = QueryOf<typeof cardRightsApi.getPersonalServiceOrderList>
type OrderKind = CardOrder['type']

/** The filter counts from 1, as 0 stands for all. */
function found(
  orders: readonly Booked<CardOrder>[],
  { keyword = '', order_status, ...page }: OrderListQuery,
  visit: Visit,
) {
  // A filter of 1 picks status 0, a filter of 2 picks status 1. This runs on the stored orders,
  // before any reply is built.
  const replies = orders
    .filter(({ status }) => !order_status || status === Number(order_status) - 1)
    .map((order) => cardOrderReply(order, visit))
  // The search works on replies because the nickname and the names of merchant and item are looked
  // up there. An order has either a card or a service snapshot to search. Missing texts simply
  // don't match.
  const isFound = ({ order_no, user, merchant, main_card_snapshot, service_snapshot }: CardRightsOrder) =>
    [order_no, user?.nickname, merchant?.merchant_name, (main_card_snapshot ?? service_snapshot)?.name].some(
      (text) => text?.includes(keyword),
    )
  // Paging comes last, so that pages are cut from the matches and not from all orders.
  return paged(replies.filter(isFound), page)
}

const ownOrders = (type: OrderKind, visit: Visit) =>
  visit
    .of(cardOrders)
    .list(visit)
    .filter((order) => order.type === type)

/** Those at the store of whoever calls. */
function storeOrders(type: OrderKind, visit: Visit) {
  // Looks for an existing store and opens none; a caller without one is refused.
  const store = visit.of(cardMerchants).own(visit) ?? refuse('您还不是商家')
  return visit.of(cardOrders).all.filter((order) => order.type === type && order.merchantId === store.id)
}

const { card, service } = OrderType
// The two ways to narrow the orders take the same arguments, so one loop serves buyers and stores
// alike. The constant assertion keeps each row a typed tuple; without it the calls and functions
// would blur into a union.
for (const [type, orders, list, detail] of [
  [card, ownOrders, cardRightsApi.getPersonalCardOrderList, cardRightsApi.getPersonalCardOrderDetail],
  [
    service,
    ownOrders,
    cardRightsApi.getPersonalServiceOrderList,
    cardRightsApi.getPersonalServiceOrderDetail,
  ],
  [card, storeOrders, cardRightsApi.getMerchantCardOrderList, cardRightsApi.getMerchantCardOrderDetail],
  [service, storeOrders, cardRightsApi.getMerchantServiceList, cardRightsApi.getMerchantServiceDetail],
] as const) {
  answer(list, (query, visit) => found(orders(type, visit), query, visit))
  // The id is sought among the caller's orders of this kind, not in the whole book, which keeps
  // other people's orders out of the details.
  answer(detail, ({ id }, visit) => cardOrderReply(orderById(orders(type, visit), id), visit))
}

answer(cardRightsApi.handleOrder, ({ id, result }, visit) => {
  const order = orderById(storeOrders(service, visit), id)
  // Only a waiting order can be settled, so a second click, or one after the other choice, is
  // turned down.
  if (order.status !== ServiceOrderStatus.waiting) refuse('订单状态已变更')
  // The status is written to the object that came out of the filter, so storeOrders has to pass on
  // the records themselves, not copies. Any result other than 1 refuses the service.
  if (result === 1) order.status = ServiceOrderStatus.done
  else refuseService(order, visit.mall)
  return null
})

for (const pay of [cardRightsApi.handleCardPay, cardRightsApi.handleServicePay])
  answer(pay, ({ id }, visit) => ({
    transaction: { ...visit.of(cardOrders).bill(id, visit), rand_rule: [] },
  }))
