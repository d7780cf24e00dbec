import { askToHandOut } from '@/modules/orders/afterSales'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { OrderStatus, ShippingType, type OrderRecord } from '@/utils/api/records/order'
import { communityApi } from './api'
import { scanWriteOff } from './scanWriteOff'

/** A step that is asked for once more before it is done. */
const step = (
  name: string,
  question: string,
  call: typeof communityApi.cancel,
  look?: 'main',
): OrderButton => ({
  key: name,
  name,
  look,
  async act({ id: order_id }, { settle }) {
    const order = communityApi.order({ order_id }, { showLoading: true })
    if (await askToHandOut(order, name, question)) await settle(call.reply({ order_id }))
  },
})

const cancel = step('取消订单', '您确定要取消该订单吗？', communityApi.cancel)
const send = step('发货', '确认商品已发出？', communityApi.send, 'main')
const deliver = step('确认送达', '确认商品已送到买家手中？', communityApi.deliver, 'main')
const pay: OrderButton = {
  key: 'payForOther',
  name: '去支付',
  look: 'main',
  async act({ id, pay_money }, { openCashier }) {
    openCashier(await communityApi.pay({ order_id: id }), pay_money)
  },
}
const handOver: OrderButton = {
  key: 'scan',
  name: '扫码核销',
  look: 'main',
  async act(_, { changed }) {
    if (await scanWriteOff()) await changed()
  },
}

/** What the owner of the point does next with an order. */
export function communityButtons({ order_status, shipping_type }: OrderRecord): OrderButton[] {
  if (order_status === OrderStatus.unpaid) return [cancel, pay]
  if (order_status === OrderStatus.paid) return [send]
  if (order_status !== OrderStatus.shipped) return []
  return { [ShippingType.pickup]: [handOver], [ShippingType.local]: [deliver] }[shipping_type] ?? []
}
