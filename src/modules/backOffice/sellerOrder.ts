import { formatAddress } from '@/platform/pages'
import { ShippingType, type OrderRecord, type OrderTexts } from '@/utils/api/records/order'
import type { Buyer } from '@/utils/api/records/storeSales'
import { moneyText, scoreName, type Amount } from '@/utils/values/money'
import { askedBack } from '../orders/afterSales'
import { orderTotal, plainLine, receiverPlace, saleTag } from '../orders/mallOrder'
import { symbolOf } from '../orderKinds'
import { orderTime } from '../orders/orderRows'
import { orderState } from '../orders/orderStatus'
import type { OrderContent } from '../orders/types'

/** The reply's words for the codes of orders, and the mall's name where it heads the cards. */
export interface SellerTexts extends Pick<OrderTexts, 'marketing_type_map' | 'is_feedback_text'> {
  order_status_list?: Record<string, string>
  shipping_type_list?: Record<string, string>
  payment_type_list?: Record<string, string>
  mall_name?: string
  mall_logo?: string
}

/** An order on its seller's own page. What the server doesn't send isn't shown. */
export interface SellerOrder extends OrderRecord, SellerTexts {
  payment_type?: number | string
  discount_price?: Amount
  /** What the seller gets of it. */
  amount_received?: Amount
  finish_time?: string | number
  /** Who has written it off. */
  clerk_user?: string
  /** Minutes until an unpaid order closes. */
  close_time?: number | string
}

/** Who has bought heads the card, where it isn't the mall: `order: (order, texts) => ({ ...sellerCard(order, texts), head: buyerHead(order) })`. */
export const buyerHead = ({ base_user }: Buyer) => ({
  name: base_user?.nickname,
  logo: base_user?.avatar_url,
})

/** Goods as staff see them, priced in the currency of their order; what is asked back opens `refundPage`. */
export const sellerGoods = (
  order: OrderRecord,
  texts: Pick<OrderTexts, 'marketing_type_map' | 'is_feedback_text'>,
  refundPage?: string,
) =>
  (order.detail ?? []).map((line) => ({
    ...plainLine(line),
    order_source: order.order_source,
    tag: saleTag(order, texts),
    ...askedBack(line, texts.is_feedback_text, refundPage),
  }))

/** An order in its seller's list, in the reply's words for states and deliveries, by either name that they have. */
export function sellerCard(order: OrderRecord, texts: SellerTexts & OrderTexts): OrderContent {
  const {
    order_status_text,
    order_status_list = order_status_text,
    shipping_type_text,
    shipping_type_list = shipping_type_text,
  } = texts
  return {
    head: { name: texts.mall_name, logo: texts.mall_logo },
    status: { text: order_status_list?.[order.order_status] },
    goods: sellerGoods(order, texts),
    total: orderTotal(order, shipping_type_list?.[order.shipping_type]),
  }
}

/** How it stands; where the reply has no word for that, the tip says it. */
function sellerState(order: SellerOrder) {
  const words = { order_status_text: order.order_status_list, shipping_type_text: undefined }
  const state = orderState({ ...order, ...words })
  if (state.closesIn !== undefined && order.payment_remaining_seconds === undefined) {
    state.closesIn = undefined
    state.tips = order.close_time ? `${order.close_time}分钟后订单自动关闭` : undefined
  }
  return state.text ? state : { ...state, text: state.tips, tips: undefined }
}

/** The page that shows a buyer's words whole. */
const remarkPage = (remark: string) =>
  formatAddress({ route: '/plugins2/Store/orderSales/remark', query: { remark: JSON.stringify(remark) } })

/** An order on its seller's own page; `refundPage` is where the office answers what buyers ask back. */
export function sellerOrder(order: SellerOrder, refundPage?: string): OrderContent {
  const { receiver_name: name, mobile = '', remark = '', score } = order
  const { shipping_type, shipping_type_list, payment_type = '', payment_type_list } = order
  const isPickup = shipping_type === ShippingType.pickup
  const goes = name && !order.is_virtual
  const money = (amount: Amount | undefined, rest = '') =>
    amount === undefined ? undefined : moneyText(amount, symbolOf(order)) + rest
  const points = score ? `+${score}${scoreName()}` : ''
  return {
    status: sellerState(order),
    receiver: goes && !isPickup ? { name, mobile, detail: receiverPlace(order) } : undefined,
    goods: sellerGoods(order, order, refundPage),
    // The last one stands out: an amount, whichever the mall leaves out.
    amounts: {
      支付方式: payment_type_list?.[payment_type],
      配送方式: shipping_type_list?.[shipping_type],
      商品金额: money(score ? order.pay_money : order.original_goods_price, points),
      优惠金额: money(order.discount_price),
      配送费: money(order.shipping_money),
      赊账金额: Number(order.credit_money) ? money(order.credit_money) : undefined,
      商家实收: money(order.amount_received, points),
    },
    lines: {
      提货人: goes && isPickup ? `${name} ${mobile}` : undefined,
      创建时间: orderTime(order.created_at),
      支付时间: orderTime(order.pay_time),
      送达时间: orderTime(order.sign_time),
      [isPickup ? '核销时间' : '完成时间']: orderTime(order.finish_time),
      核销员: order.clerk_user,
      订单编号: { text: order.order_no, copy: true },
      交易单号: order.out_trade_no || undefined,
      买家备注: { text: remark || '无备注', isBrief: true, opens: remarkPage(remark) },
    },
  }
}
