/*
 * Defines how a shopper returns or cancels an order and decides which buttons an order gets. The
 * list and the order's own page share `shopperButtons`, so both offer the same. Each action calls
 * `changed` after its request, so that the order is shown anew.
 */
import { askReturn } from '@/editions/scoreGame/askReturn'
import { scoreOrderApi, ScoreOrderStatus, type ShopperScoreOrder } from '@/editions/scoreGame/orderApi'
import { ratingButtons } from '@/editions/scoreGame/scoreOrder'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { toast } from '@/platform/toast'

const giveBack: OrderButton<ShopperScoreOrder> = {
  key: 'return',
  name: '退单',
  async act({ id }, { changed }) {
    const send = (refuse_desc: string) => scoreOrderApi.giveBack({ order_id: id, refuse_desc })
    // `askReturn` gets the request as a function that still needs the reason; without a truthy
    // result the order isn't reloaded.
    if (await askReturn(send)) await changed()
  },
}
const cancel: OrderButton<ShopperScoreOrder> = {
  key: 'cancel',
  name: '取消订单',
  async act({ id }, { changed }) {
    // Awaited first, so a failed request reaches neither the toast nor the reload.
    await scoreOrderApi.cancel({ id }, { showLoading: true })
    toast('取消订单成功')
    await changed()
  },
}

/** What a shopper can do with an order, in the list and on its own page. */
export function shopperButtons(order: ShopperScoreOrder) {
  // Waiting alone isn't enough for a return: the order must also carry `is_show_return_button`.
  const { order_status, is_show_return_button } = order
  return [
    ...(order_status === ScoreOrderStatus.waiting && is_show_return_button ? [giveBack] : []),
    ...(order_status === ScoreOrderStatus.unpaid ? [cancel] : []),
    ...ratingButtons(order, '立即评价'),
  ]
}
