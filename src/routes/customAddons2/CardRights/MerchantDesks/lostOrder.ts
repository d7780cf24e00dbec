import { renewable } from '@/modules/cashier/trades'
import { isSameAmount } from '@/utils/values/money'
import { amountDue, isUnpaid } from '../cardOrder'
import { orderCalls } from '../orderCalls'
import {
  CardRightsOrderKind,
  OrderType,
  ServiceOrderStatus,
  type CardRightsOrder,
  type CardRightsPreview,
} from '../records'

function isSame(
  order: CardRightsOrder,
  { list: [item], merchant_name, total_price, ...cards }: CardRightsPreview,
) {
  const { merchant, relate_card_id } = order
  const card = cards.user_main_card_id || cards.user_sub_card_id
  // What costs nothing counts as paid at once.
  const isNew = Number(total_price) > 0 ? isUnpaid(order) : order.order_status <= ServiceOrderStatus.waiting
  return (
    isNew &&
    (order.service_snapshot ?? order.main_card_snapshot)?.name === item?.name &&
    merchant?.merchant_name === merchant_name &&
    isSameAmount(amountDue(order), total_price) &&
    (!card || Number(relate_card_id) === Number(card))
  )
}

/** The shopper's new order of the same: what a create call without a reply has made, if it has. */
export async function findNew(order_type: number, preview: CardRightsPreview) {
  const kind = order_type === OrderType.card ? CardRightsOrderKind.card : CardRightsOrderKind.service
  const { own, pay } = orderCalls[kind]
  const all = kind === CardRightsOrderKind.service && { order_status: 0 }
  const { list } = await own.list({ page: 1, limit: 10, keyword: '', ...all }, { showLoading: true })
  const order = list.find((one) => isSame(one, preview))
  if (!order) return undefined
  if (!isUnpaid(order)) return 'waiting'
  const renew = async () => (await pay({ id: order.id })).transaction
  return { order_ids: [order.id], trade: () => renewable(renew) }
}
