import {
  declarationApi,
  ProviderType,
  SendStatus,
  superOrderApi,
} from '@/routes/customAddons2/SuperOrder/api'
import type { DeclarationOrder, DeclarationOrdersQuery } from '@/routes/customAddons2/SuperOrder/api'
import { OrderStatus } from '@/utils/api/records/order'
import type { OrderData, SubmitRequest } from '@/utils/api/records/order'
import { answer, refuse } from '../../engine'
import type { Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods'
import { orders } from '../../stock/orders'
import type { Order } from '../../stock/orders'
import { declarations, ownManager, serviceProviders } from '../../stock/serviceProviders'
import { create, preview } from '../trade'

const folder = '/customAddons2/SuperOrder'

sample(`${folder}/index`, {}, { title: '报单区' })
sample(`${folder}/DeclarationArea/commodity`, { proId: 3 })
sample(`${folder}/DeclarationArea/submitOrder`, {
  type: 'buy_now',
  params: JSON.stringify({ goods_id: 3, num: 1 }),
  goods_ids: '[3]',
})
sample(`${folder}/My/payment-status`, { type: 'shipment_successful' })
sample(`${folder}/My/payment-status`, { type: 'submission_successful' })
sample('/customAddons2/SuperOrder/My/OrderCenter/myOrder', {}, { title: '报单订单' })
sample('/customAddons2/SuperOrder/My/OrderCenter/myOrder', { level: 2 })
sample('/customAddons2/SuperOrder/My/OrderCenter/viewLogistics', { order_id: 4 })

// --- what is sold, and through whom ---

answer(declarationApi.goods, (page, visit) => {
  const sold = visit.of(catalogue).search({ sort: 'sales' }).slice(0, 24)
  return paged(
    sold.map(({ id, gallery: [cover_pic = ''], name, price }) => ({
      id,
      cover_pic,
      goods_name: name,
      price: priceText(price),
    })),
    page,
  )
})

const nobody: [] = []
answer(declarationApi.findProvider, ({ keyword, type }, visit) => {
  const isManager = Number(type) === ProviderType.manage
  const found = visit
    .of(serviceProviders)
    .find(
      ({ user: { id, mobile }, manages, sells }) =>
        [String(id), mobile].includes(keyword) && (isManager ? manages : sells),
    )
  return found ? { user: found.user, user_desc: found.user_desc } : nobody
})

const ofArea = ({ type, data }: SubmitRequest) => ({ type, data: { ...data, marketing_type: 'SuperOrder' } })

/** The providers of an order; who has a manager of their own can't have another. */
function providersOf(data: OrderData, visit: Visit) {
  const all = visit.of(serviceProviders)
  const manageId = ownManager[visit.user.user_id] ?? Number(data.manage_id)
  return {
    manager: all.find(({ user, manages }) => manages && user.id === manageId),
    seller: all.find(({ user, sells }) => sells && user.id === Number(data.sale_id)),
  }
}

answer(declarationApi.preview, (request, visit) => {
  const { manager, seller } = providersOf(request.data, visit)
  return {
    ...preview(ofArea(request), visit),
    manage_info: manager?.user ?? null,
    sale_info: seller?.user ?? null,
    is_bind_manage: ownManager[visit.user.user_id] ? 1 : 0,
    is_bind_sale: 0,
  }
})

answer(declarationApi.create, (request, visit) => {
  const { manager, seller } = providersOf(request.data, visit)
  if (!manager || !seller) refuse('请选择服务商')
  const made = create(ofArea(request), visit)
  for (const id of made.transaction.order_ids) visit.of(declarations).set(id, { manager, seller })
  return made
})

// --- its orders ---

const states: Record<number, [status: number, text: string, filter: DeclarationOrdersQuery['status']]> = {
  [OrderStatus.paid]: [SendStatus.waiting, '待发货', 'wait'],
  [OrderStatus.shipped]: [SendStatus.shipped, '已发货', 'shipping'],
  [OrderStatus.received]: [SendStatus.received, '已收货', 'sign'],
}
const stateOf = (order: Order, visit: Visit) => states[visit.of(orders).statusOf(order)]

const sellerOf = (order: Order, visit: Visit) => visit.of(declarations).get(order.id)?.seller.user

/** What the member has bought, or what their own buyers and those of the first store wait for. */
function declared(type: unknown, visit: Visit) {
  const book = visit.of(orders)
  const isForSender = (order: Order) =>
    order.storeId === 1 || sellerOf(order, visit)?.id === visit.user.user_id
  const all = type === 'send' ? book.all.filter(isForSender) : book.ofUser(visit.user.user_id)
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
    shippingUser: { nickname: sellerOf(order, visit)?.username ?? '周启航' },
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
