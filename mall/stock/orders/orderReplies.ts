import type { DeliveryAddress } from '@/utils/api/orders'
import { OrderStatus, ShippingType, type OrderRecord, type OrderTexts } from '@/utils/api/records/order'
import type { Buyer } from '@/utils/api/records/storeSales'
import type { SellerOrder } from '@/modules/backOffice/sellerOrder'
import { RefundStatus } from '@/utils/api/records/refund'
import type { Mall } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { purifierFields } from './activationCodes'
import { invoices } from './invoices'
import { merchantById } from '../shops/merchants'
import { pointsFor } from '../money/wallet'
import { catalogue } from '../goods/goods'
import { orders, type Order } from './orders'
import { prescriptionFields } from './prescriptions'
import { refunds } from './refunds'
import { buildFields, statusInBuild } from './storeOrders'
import { people } from '../people/people'
import { stores } from '../shops/stores'

/** The words for the codes of orders; those for shoppers also name them `order_status_text`. */
export const orderTexts = {
  order_status_text: {
    [OrderStatus.unpaid]: '待付款',
    [OrderStatus.paid]: '待发货',
    [OrderStatus.shipped]: '待收货',
    [OrderStatus.received]: '已收货',
    [OrderStatus.completed]: '已完成',
    [OrderStatus.awaitingPickup]: '待自提',
    [OrderStatus.closed]: '已关闭',
  },
  shipping_type_text: { 1: '快递配送', 2: '到店自提', 3: '同城配送' },
  marketing_type_map: {
    GroupBuy: '拼团',
    GroupBuyCopy: '拼团',
    GroupBuyRebate: '拼团',
    GroupRush: '拼团',
    LuckyGroup: '拼团',
    Bargain: '砍价',
    Seckill: '秒杀',
    MiniMall: '集市',
  },
  is_feedback_text: { 1: '售后处理中', 2: '售后已完成', 3: '商家已拒绝' },
} satisfies OrderTexts

/** The same for sellers: with their lists, and with one order. */
export const sellerListTexts = {
  order_status_list: orderTexts.order_status_text,
  shipping_type_list: orderTexts.shipping_type_text,
}
export const sellerTexts = {
  ...sellerListTexts,
  payment_type_list: { 1: '余额支付', 2: '微信支付' },
}

const allOrders = 999
const onCredit = 100

export function isWanted(mall: Mall, order: Order, status: number | string, keyword = '') {
  const isInTab =
    Number(status) === onCredit
      ? Boolean(order.credit)
      : [allOrders, mall.of(refunds).statusOf(order)].includes(Number(status))
  return isInTab && `${order.no} ${order.price.lines.map(({ name }) => name).join(' ')}`.includes(keyword)
}

/** Whether a line is in after-sales, and how that goes. */
function feedback(lineId: number, mall: Mall) {
  const found = mall.of(refunds).ofLine(lineId)
  if (!found) return { is_feedback: 0 }
  const states: Record<number, number> = { [RefundStatus.completed]: 2, [RefundStatus.refused]: 3 }
  return {
    is_feedback: states[found.status] ?? 1,
    order_refund: { type: found.type, id: found.id },
  }
}

const suppliers = ['JuheShop', 'KrJuhe', 'StarChain']

function wayOf({ isPickup, isBrought }: Order) {
  if (isPickup) return ShippingType.pickup
  return isBrought ? ShippingType.local : ShippingType.express
}

/** An order as the mall's lists and pages get it. */
export function orderRecord(order: Order, mall: Mall): OrderRecord {
  const book = mall.of(orders)
  const status = statusInBuild(order, mall.of(refunds).statusOf(order))
  const { price, address, storeId } = order
  const source = storeId ? 'Store' : suppliers.includes(order.marketingType) ? order.marketingType : ''
  const store = mall.of(stores).find(({ id }) => id === storeId)
  const merchant = merchantById(order.mchId)
  const paid = price.total - (order.credit ?? 0)
  const time = (at: number) => (at ? timeText(at) : '0')
  return {
    id: order.id,
    order_no: order.no,
    order_status: status,
    shipping_type: wayOf(order),
    // Who fetches it at a neighbour's has a code of their own.
    VerifyVoucher: { is_show: order.isPickup && !order.isAtNeighbour && status === OrderStatus.paid ? 1 : 0 },
    shipping_status: status >= OrderStatus.shipped ? 1 : 0,
    marketing_type: order.marketingType,
    marketing_id: order.marketingId,
    order_source: source,
    store_id: storeId,
    mch_id: order.mchId,
    mall_name: store?.name ?? merchant.name,
    mall_logo: store ? `/static/store/${store.id}.svg` : merchant.logo,
    detail: price.lines.map((line, index) => ({
      id: order.id * 100 + index,
      goods_id: line.goodsId,
      goods_attr_id: line.attrId,
      goods_name: line.name,
      pic_url: line.picture,
      goods_attr_name: line.attr,
      num: line.count,
      price: priceText(line.price),
      ...(order.marketingType === 'ScoreMall' && { extra_info: `${pointsFor(line.price)}积分` }),
      goods_type: 1,
      order_status: status,
      ...feedback(order.id * 100 + index, mall),
      order_source: source,
      is_show_return_btn: order.paidAt ? 1 : 0,
      ...(order.marketingType === 'CardCoupons' && order.paidAt && { is_give_card_coupons: 1 }),
    })),
    created_at: timeText(order.createdAt),
    pay_time: time(order.paidAt),
    consign_time: time(book.shippedAt(order)),
    sign_time: time(order.receivedAt),
    remark: order.remark,
    shipping_money: priceText(price.shipping),
    original_goods_price: priceText(price.goods),
    pay_money: priceText(paid),
    ...(order.marketingType === 'ScoreMall' && {
      score: price.scoreUsed,
      extra_info: `${price.scoreUsed}积分`,
    }),
    ...(mall.of(catalogue).foundAt(price.lines) && { is_virtual: 1 }),
    ...(order.marketingType === 'FunMall' && { extra_info: `￥${priceText(paid)}` }),
    ...(order.credit && { down_payments: priceText(paid), credit_money: priceText(order.credit) }),
    ...(address && deliveryAddress(order)),
    ...(order.isAtNeighbour && {
      is_community_order: 1,
      is_community_pickup: 1,
      pickup_info: { is_enable_write_off: 1 },
    }),
    is_show_update_address: order.isMoved || order.isPickup ? 1 : 0,
    payment_remaining_seconds: status === OrderStatus.unpaid ? book.secondsToPay(order) : 0,
    auto_receiving_time: 14,
    is_bill: mall.of(invoices).has(order.id) ? 1 : 0,
    ...prescriptionFields(order, mall),
    ...purifierFields(order, mall),
    ...buildFields(order, mall),
    sun_single: { setting: 1, price_font_color: '#fff', price_bg_color: '#e3342f', border_color: '#f3b7b1' },
  }
}

/** Who has bought it, as sellers are told. */
export function buyerOf(order: Order, mall: Mall): Buyer {
  const buyer = mall.of(people).byId(order.userId)
  return { base_user: buyer && { nickname: buyer.nickname, avatar_url: buyer.avatar_url } }
}

/** What a seller reads of it besides. */
export function sellerRecord(order: Order, mall: Mall) {
  const record = orderRecord(order, mall)
  return {
    ...record,
    payment_type: order.paidAt ? 1 : undefined,
    discount_price: priceText(order.price.couponOff),
    amount_received: order.paidAt ? record.pay_money : undefined,
    finish_time: record.sign_time,
  } satisfies Partial<SellerOrder>
}

/** Where an order goes to, as the page that changes it gets it. */
export function deliveryAddress({ address }: Pick<Order, 'address'>): DeliveryAddress {
  return {
    receiver_name: address?.name,
    mobile: address?.mobile ?? '',
    region_name: [address?.province, address?.city, address?.district].join(''),
    address: address?.detail ?? '',
  }
}
