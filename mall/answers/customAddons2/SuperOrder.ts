import { SendStatus, superOrderApi } from '@/routes/customAddons2/SuperOrder/api'
import type { DeclarationOrder, DeclarationOrdersQuery } from '@/routes/customAddons2/SuperOrder/api'
import { OrderStatus } from '@/utils/api/records/order'
import { answer } from '../../engine'
import type { Visit } from '../../engine'
import { timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { orders } from '../../stock/orders'
import type { Order } from '../../stock/orders'

sample('/customAddons2/SuperOrder/My/OrderCenter/myOrder', {}, { title: '报单订单' })
sample('/customAddons2/SuperOrder/My/OrderCenter/myOrder', { level: 2 })
sample('/customAddons2/SuperOrder/My/OrderCenter/viewLogistics', { order_id: 4 })

const states: Record<number, [status: number, text: string, filter: DeclarationOrdersQuery['status']]> = {
  [OrderStatus.paid]: [SendStatus.waiting, '待发货', 'wait'],
  [OrderStatus.shipped]: [SendStatus.shipped, '已发货', 'shipping'],
  [OrderStatus.received]: [SendStatus.received, '已收货', 'sign'],
}
const stateOf = (order: Order, visit: Visit) => states[visit.of(orders).statusOf(order)]

/** What the member has bought, or what the buyers of the first store wait for. */
function declared(type: unknown, visit: Visit) {
  const book = visit.of(orders)
  const all = type === 'send' ? book.ofStore(1) : book.ofUser(visit.user.user_id)
  return all.filter((order) => stateOf(order, visit))
}

function record(order: Order, isSender: boolean, visit: Visit): DeclarationOrder {
  const [send_status = 0, send_text = ''] = stateOf(order, visit) ?? []
  const { address, price } = order
  const isWaiting = send_status === SendStatus.waiting
  return {
    id: order.id,
    order_no: order.no,
    send_status,
    send_text,
    details: price.lines.map(({ name, picture, count }) => ({
      goods: { goods_name: name, cover_pic: picture },
      num: count,
    })),
    region_name: [address?.province, address?.city, address?.district].join(''),
    address: address?.detail ?? '',
    name: address?.name ?? '',
    mobile: address?.mobile ?? '',
    created_at: timeText(order.createdAt),
    shippingUser: { nickname: '周启航' },
    remark: order.remark,
    isDeliveryLog: !isWaiting,
    isEditRemark: true,
    isSign: !isSender && send_status === SendStatus.shipped,
    isShipping: isSender && isWaiting,
    isEditAddress: !isSender && isWaiting && !order.isMoved,
  }
}

answer(superOrderApi.list, ({ status, type, keyword = '', ...page }, visit) => {
  const found = declared(type, visit).filter((order) => {
    const isInTab = status === 'all' || stateOf(order, visit)?.[2] === status
    return isInTab && `${order.no} ${order.address?.name} ${order.address?.mobile}`.includes(keyword)
  })
  const waiting = declared('send', visit).filter((order) => stateOf(order, visit)?.[2] === 'wait')
  return {
    ...paged(
      found.map((order) => record(order, type === 'send', visit)),
      page,
    ),
    need_shipping_count: waiting.length,
  }
})

answer(superOrderApi.confirm, ({ order_id }, visit) => {
  const book = visit.of(orders)
  book.receive(book.own(visit.user.user_id, order_id))
  return null
})

answer(superOrderApi.editRemark, ({ id, remark }, visit) => {
  visit.of(orders).find(id).remark = remark
  return null
})
