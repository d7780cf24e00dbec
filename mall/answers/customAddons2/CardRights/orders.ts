import { cardRightsApi } from '@/routes/customAddons2/CardRights/api'
import { OrderType } from '@/routes/customAddons2/CardRights/records'
import type { CardRightsOrderQuery } from '@/routes/customAddons2/CardRights/records'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse } from '../../../engine'
import type { Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { cardOrderReply, heldMainReply, heldSubReply } from '../../../stock/orders/memberCardReplies'
import { cardOrders, memberCards, orderedItem } from '../../../stock/orders/memberCards'
import type { CardOrder } from '../../../stock/orders/memberCards'
import { cardMerchants } from '../../../stock/shops/cardMerchants'

const submit = '/customAddons2/CardRights/MerchantDesks/orderSubmit'
sample(submit, { id: 1, merchantId: 1, order_type: OrderType.card })
sample(submit, { id: 2, merchantId: 1, order_type: OrderType.service, main_card_id: '', sub_card_id: 71 })

// --- held cards ---

type HeldQuery = QueryOf<typeof cardRightsApi.getPersonalCardList>

/** Those of a merchant and in a state, where the call names them. */
const isWanted =
  ({ merchant_id, card_status }: HeldQuery) =>
  (card: { card_status: number; merchant?: { id: number } }) =>
    (!merchant_id || card.merchant?.id === Number(merchant_id)) &&
    (!card_status || card.card_status === Number(card_status))

answer(cardRightsApi.getPersonalCardList, (query, visit) => {
  const own = visit.of(memberCards).main.filter(({ userId }) => userId === visit.user.user_id)
  return paged(own.map((card) => heldMainReply(card, visit)).filter(isWanted(query)), query)
})
answer(cardRightsApi.getPersonalSubCardList, (query, visit) => {
  const own = visit.of(memberCards).received.filter(({ userId }) => userId === visit.user.user_id)
  return paged(own.map((card) => heldSubReply(card, visit)).filter(isWanted(query)), query)
})

// --- orders ---

function orderOf(query: CardRightsOrderQuery, visit: Visit): CardOrder {
  const { merchant_id, id, order_type, main_card_id, sub_card_id } = query
  const merchantId = visit.of(cardMerchants).find(merchant_id).id
  if (Number(order_type) === OrderType.card) return { type: OrderType.card, itemId: Number(id), merchantId }
  const { main, received } = visit.of(memberCards)
  const card = main_card_id
    ? main.find((one) => one.id === Number(main_card_id))
    : received.find((one) => one.id === Number(sub_card_id))
  const isOwn = card?.userId === visit.user.user_id && card.merchantId === merchantId
  if (!isOwn || !visit.of(memberCards).isUsable(card)) refuse('请选择该门店可用的会员卡')
  const taken = main_card_id ? { mainId: card.id } : { subId: card.id }
  return { type: OrderType.service, itemId: Number(id), merchantId, ...taken }
}

answer(cardRightsApi.getOrderPreview, (query, visit) => {
  const order = orderOf(query, visit)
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
  const { id } = book.add(orderOf(query, visit), visit)
  const transaction = { ...book.bill(id, visit), order_ids: [id], rand_rule: [] }
  // Of a service the mall names no page.
  const isCard = Number(query.order_type) === OrderType.card
  return {
    transaction,
    pay_success_page: isCard ? '/customAddons2/CardRights/PersonalCard/index' : undefined,
  }
})

type OrderListQuery = QueryOf<typeof cardRightsApi.getPersonalServiceOrderList>

/** The filter counts from 1, as 0 stands for all. */
function ownOrders(
  type: CardOrder['type'],
  { keyword = '', order_status, ...page }: OrderListQuery,
  visit: Visit,
) {
  const found = visit
    .of(cardOrders)
    .list(visit)
    .filter(
      (order) => order.type === type && (!Number(order_status) || order.status === Number(order_status) - 1),
    )
    .map((order) => cardOrderReply(order, visit))
  const isFound = ({ order_no, merchant, main_card_snapshot, service_snapshot }: (typeof found)[number]) =>
    [order_no, merchant?.merchant_name, (main_card_snapshot ?? service_snapshot)?.name].some((text) =>
      text?.includes(keyword),
    )
  return paged(found.filter(isFound), page)
}
answer(cardRightsApi.getPersonalCardOrderList, (query, visit) => ownOrders(OrderType.card, query, visit))
answer(cardRightsApi.getPersonalServiceOrderList, (query, visit) =>
  ownOrders(OrderType.service, query, visit),
)

for (const pay of [cardRightsApi.handleCardPay, cardRightsApi.handleServicePay])
  answer(pay, ({ id }, visit) => ({
    transaction: { ...visit.of(cardOrders).bill(id, visit), rand_rule: [] },
  }))
