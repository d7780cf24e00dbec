/*
 * Sells goods through service providers, and lets buyers, sellers and providers follow the orders.
 * Creating an order goes through the common checkout, after which declarations records the manager
 * and seller for each new order. The order pages combine both sources: the order itself gives
 * goods and address, declarations gives the sending status and the seller. The member pages show a
 * provider's level, commissions and served people, and take applications to become a provider.
 */
import {
  declarationApi,
  ProviderType,
  SendStatus,
  superOrderApi,
  type DeclarationOrder,
  type DeclarationOrdersQuery,
} from '@/routes/customAddons2/SuperOrder/api'
import { declarationMemberApi } from '@/routes/customAddons2/SuperOrder/My/api'
import type { OrderData, SubmitRequest } from '@/utils/api/records/checkout'
import { answer, refuse, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { declarations, salesOf, servedBy } from '../../stock/orders/declarations'
import { catalogue } from '../../stock/goods/goods'
import { orderById } from '../../stock/orders/orderBook'
import { orders, type Order } from '../../stock/orders/orders'
import { carriers } from '../../stock/orders/parcels'
import { levelNamed, ownManager, providerLevels, serviceProviders } from '../../stock/people/serviceProviders'
import { sumOf } from '../../stock/people/teamOrders'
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
sample(`${folder}/My/index`)
sample(`${folder}/My/index`, {}, { as: 'promoter' })
sample(`${folder}/My/applyForIdentity`)
sample(`${folder}/My/applicationRecord`)
sample(`${folder}/My/serviceOverview`, {}, { as: 'promoter' })
sample(`${folder}/My/OrderCenter/myOrder`, {}, { title: '报单订单' })
sample(`${folder}/My/OrderCenter/myOrder`, { level: 2 }, { as: 'promoter' })
sample(`${folder}/My/OrderCenter/orderShipped`, { id: 983 }, { as: 'promoter' })
sample(`${folder}/My/OrderCenter/viewLogistics`, { order_id: 982 })

// --- what is sold, and through whom ---

answer(declarationApi.goods, (page, visit) => {
  // The area offers the first 24 goods by sales. The cut comes before paging, so later pages never
  // go beyond them.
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
// The keyword has to equal a whole id or mobile number; a part of one finds nobody. The provider
// must also have the role asked for: managing for the manage type, selling for any other. Without
// a match the answer is an empty array, not an object.
answer(declarationApi.findProvider, ({ keyword, type }, visit) => {
  const isManager = type === ProviderType.manage
  const found = visit
    .of(serviceProviders)
    .all.find(
      ({ user: { id, mobile }, manages, sells }) =>
        [String(id), mobile].includes(keyword) && (isManager ? manages : sells),
    )
  return found ? { user: found.user, user_desc: found.user_desc } : nobody
})

/**
 * marketing_type is set after the request's data is spread, so it replaces whatever the request
 * carried. Preview and create both use it, so they reach the checkout with the same mark.
 */
const ofArea = ({ type, data }: SubmitRequest) => ({ type, data: { ...data, marketing_type: 'SuperOrder' } })

/** The providers of an order; who has a manager of their own can't have another. */
function providersOf(data: OrderData, visit: Visit) {
  const { all } = visit.of(serviceProviders)
  // The visitor's own manager comes before the manage_id in the request. A missing id becomes NaN,
  // which equals no provider's id, so the manager is then undefined.
  const manageId = ownManager[visit.user.user_id] ?? Number(data.manage_id)
  return {
    manager: all.find(({ user, manages }) => manages && user.id === manageId),
    seller: all.find(({ user, sells }) => sells && user.id === Number(data.sale_id)),
  }
}

answer(declarationApi.preview, (request, visit) => {
  // A preview may lack either provider, and shows null for it; create insists on both.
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
  // Has to come before create: refusing afterwards would leave an order behind that has no
  // providers.
  if (!manager || !seller) refuse('请选择服务商')
  const made = create(ofArea(request), visit)
  // One checkout can produce several orders, and each needs its own declaration with the same two
  // providers.
  for (const id of made.transaction.order_ids) visit.of(declarations).declare(id, { manager, seller })
  return made
})

// --- its orders ---

const states: Record<number, [text: string, filter: DeclarationOrdersQuery['status']]> = {
  [SendStatus.waiting]: ['待发货', 'wait'],
  [SendStatus.partlyShipped]: ['部分发货', 'wait'],
  [SendStatus.shipped]: ['已发货', 'shipping'],
  [SendStatus.received]: ['已收货', 'sign'],
}

const addressOf = ({ address }: Order) => ({
  region_name: [address?.province, address?.city, address?.district].join(''),
  address: address?.detail ?? '',
  name: address?.name ?? '',
  mobile: address?.mobile ?? '',
})

/**
 * One order as its buyer or its sender sees it; isSender decides which actions are open. The buyer
 * can sign once everything is shipped, and change the address while nothing is sent and the order
 * has not been moved. The sender can ship as long as the filter is 'wait'.
 */
function record(order: Order, isSender: boolean, visit: Visit): DeclarationOrder {
  const declared = visit.of(declarations)
  const { seller } = declared.of(order)
  const send_status = declared.statusOf(order)
  // Partly shipped shares the 'wait' filter with waiting, so the sender can still send the rest.
  // An unknown status gets an empty text and no filter.
  const [send_text = '', filter] = states[send_status] ?? []
  return {
    id: order.id,
    order_no: order.no,
    send_status,
    send_text,
    details: order.price.lines.map(({ name, picture, count }) => ({
      goods: { goods_name: name, cover_pic: picture },
      num: count,
    })),
    ...addressOf(order),
    created_at: timeText(order.createdAt),
    shippingUser: { nickname: seller.user.username ?? '' },
    remark: order.remark,
    isDeliveryLog: Boolean(order.shipments),
    isEditRemark: true,
    isSign: !isSender && send_status === SendStatus.shipped,
    isShipping: isSender && filter === 'wait',
    isEditAddress: !isSender && send_status === SendStatus.waiting && !order.isMoved,
  }
}

answer(superOrderApi.list, ({ status, type, keyword = '', ...page }, visit) => {
  const declared = visit.of(declarations)
  const sold = declared.soldBy(visit.user.user_id)
  // Takes the wanted filter first and returns the test for an order, so the list and the count of
  // orders to ship use the same rule.
  const isIn = (wanted: DeclarationOrdersQuery['status']) => (order: Order) =>
    wanted === 'all' || states[declared.statusOf(order)]?.[1] === wanted
  // The type chooses the side: 'send' lists what the visitor sold, anything else what they bought.
  // need_shipping_count comes from the sales in either case, and ignores the status and keyword
  // asked for.
  const found = (type === 'send' ? sold : declared.boughtBy(visit.user.user_id))
    .filter(isIn(status))
    .filter(({ no, address }) => `${no} ${address?.name} ${address?.mobile}`.includes(keyword))
  return {
    ...paged(
      found.map((order) => record(order, type === 'send', visit)),
      page,
    ),
    need_shipping_count: sold.filter(isIn('wait')).length,
  }
})

answer(superOrderApi.confirm, ({ order_id }, visit) => {
  const book = visit.of(orders)
  // The order is looked up with the visitor's user_id before it is marked as received.
  book.receive(book.own(visit.user.user_id, order_id))
  return null
})

answer(superOrderApi.editRemark, ({ id, remark }, visit) => {
  // Writes to the order object itself, so no separate saving step follows.
  visit.of(declarations).own(id, visit).remark = remark
  return null
})

/**
 * Searches just the orders sold by the visitor. Both reading what is left to ship and shipping go
 * through here, so they work on the same set of orders.
 */
const ownSale = (id: number | string, visit: Visit) =>
  orderById(visit.of(declarations).soldBy(visit.user.user_id), id)

answer(superOrderApi.waiting, ({ id }, visit) => {
  const order = ownSale(id, visit)
  // Matched to the order's lines by position, so the order of price.lines must not change in
  // between. A line without an entry counts as 0.
  const waiting = visit.of(declarations).waiting(order)
  return {
    order: {
      order_no: order.no,
      ...addressOf(order),
      details: order.price.lines.map(({ goodsId, name, picture }, line) => ({
        goods_id: goodsId,
        goods: { goods_name: name, cover_pic: picture },
        shipped_num: waiting[line] ?? 0,
      })),
    },
    express_list: carriers.map(({ express_id, name }) => ({ id: express_id, name })),
  }
})

answer(superOrderApi.ship, ({ id, ...parcel }, visit) => {
  // parcel is the whole request apart from the id.
  visit.of(declarations).ship(ownSale(id, visit), parcel)
  return null
})

// --- who provides, and what it brings ---

answer(declarationMemberApi.info, (_, visit) => {
  const { user_id, nickname } = visit.user
  const me = visit.of(serviceProviders).byId(user_id)
  // Level 0 is no provider, 1 a provider who doesn't sell, and 2 one who sells. Someone who both
  // manages and sells therefore gets 2.
  const level = me ? (me.sells ? 2 : 1) : 0
  // Both counts come from this one reading: service_count takes everyone in it, bind_count those
  // with is_bind set. total_commission adds settled and unsettled sales alike.
  const served = servedBy(visit)
  return {
    id: user_id,
    nickname,
    level,
    level_name: levelNamed(level),
    total_commission: priceText(sumOf(salesOf(visit), ({ cents }) => cents)),
    service_count: served.length,
    bind_count: served.filter(({ is_bind }) => is_bind).length,
  }
})

// Apart from 'all', 'settle' picks the settled sales and any other status the unsettled ones.
answer(declarationMemberApi.commissions, ({ status, ...page }, visit) =>
  paged(
    salesOf(visit)
      .filter(({ isSettled }) => status === 'all' || isSettled === (status === 'settle'))
      .map(({ buyer: { id, nickname, avatar_url }, at, cents, isSettled, type }) => ({
        order: { user: { id, nickname, avatar_url }, created_at: timeText(at) },
        settle_text: isSettled ? '已结算' : '未结算',
        type_text: type,
        money: priceText(cents),
      })),
    page,
  ),
)

// Status 1 keeps the bound people and 'all' keeps everyone; any other value keeps those who are
// not bound.
answer(declarationMemberApi.served, ({ status, ...page }, visit) =>
  paged(
    servedBy(visit).filter(({ is_bind }) => status === 'all' || (is_bind === 1) === (status === 1)),
    page,
  ),
)

answer(declarationMemberApi.levels, () => providerLevels)

answer(declarationMemberApi.apply, (application, visit) => {
  visit.of(serviceProviders).apply(visit.user.user_id, application)
  return null
})

answer(declarationMemberApi.applications, (page, visit) => {
  // The status of an application is asked for at each reading, through statusOf, rather than taken
  // from the application. Pictures are joined into one list, with the id cards before the
  // licences.
  const known = visit.of(serviceProviders)
  return paged(
    known.applicationsOf(visit.user.user_id).map((sent) => ({
      created_at: timeText(sent.at),
      confirm_status: known.statusOf(sent),
      name: sent.name,
      user_id: sent.userId,
      mobile: sent.mobile,
      level_name: levelNamed(sent.level),
      img_arr: [...sent.id_card_pic, ...sent.license_pic],
      desc: sent.refusedFor,
    })),
    page,
  )
})
