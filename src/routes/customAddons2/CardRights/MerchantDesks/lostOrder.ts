import { renewable } from '@/modules/cashier/trades'
import { exactAdd } from '@/utils/values/exact'
import { cardRightsApi } from '../api'
import { OrderType, ServiceOrderStatus } from '../records'
import type { CardRightsOrder, CardRightsPreview } from '../records'

const calls = {
  [OrderType.card]: { list: cardRightsApi.getPersonalCardOrderList, pay: cardRightsApi.handleCardPay },
  [OrderType.service]: {
    list: cardRightsApi.getPersonalServiceOrderList,
    pay: cardRightsApi.handleServicePay,
  },
}

function isSame(
  order: CardRightsOrder,
  { list: [item], merchant_name, total_price, ...cards }: CardRightsPreview,
) {
  const { merchant, price = 0, discount_quota = 0, relate_card_id } = order
  const card = cards.user_main_card_id || cards.user_sub_card_id
  return (
    order.order_status === ServiceOrderStatus.unpaid &&
    (order.service_snapshot ?? order.main_card_snapshot)?.name === item?.name &&
    merchant?.merchant_name === merchant_name &&
    exactAdd(price, -Number(discount_quota)) === Number(total_price) &&
    (!card || Number(relate_card_id) === Number(card))
  )
}

/** The shopper's unpaid order of the same: what a create call without a reply has made, if it has. */
export async function findUnpaid(order_type: number, preview: CardRightsPreview) {
  const { list: orders, pay } = calls[order_type === OrderType.card ? OrderType.card : OrderType.service]
  const { list } = await orders({ page: 1, limit: 10, keyword: '' }, { showLoading: true })
  const order = list.find((one) => isSame(one, preview))
  if (!order) return undefined
  const renew = async () => (await pay({ id: order.id })).transaction
  return { order_ids: [order.id], trade: () => renewable(renew) }
}
