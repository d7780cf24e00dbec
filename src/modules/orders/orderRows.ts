import { handleTime, type Moment } from '@/utils/values/dates'
import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import { moneyText, scoreName } from '@/utils/values/money'
import { safeParseJSON } from '@/utils/values/data'
import type { RecordLines } from '@/modules/records/types'
import { orderRulesOf, symbolOf } from '../orderKinds'
import { hasEnded } from './afterSales'

/** What hasn't happened yet comes as one of these. */
export const orderTime = (time: Moment | undefined) =>
  time && !['0', '-1'].includes(String(time)) ? handleTime(time) : undefined

/** When and how: the lines below an order's goods. */
export function infoLines(order: OrderRecord & OrderTexts): RecordLines {
  return {
    订单编号: { text: order.order_no, copy: true },
    创建时间: orderTime(order.created_at),
    支付时间: orderTime(order.pay_time),
    发货时间: orderTime(order.consign_time),
    确认收货: orderTime(order.sign_time),
    配送方式: order.is_virtual ? undefined : order.shipping_type_text?.[order.shipping_type],
    买家留言: order.remark || undefined,
  }
}

/** The amounts in words that some kinds of sale have in place of money. */
function extraTexts({ extra_info }: OrderRecord): string[] | null {
  const extra = safeParseJSON(extra_info)
  if (typeof extra !== 'object' || extra === null) return null
  return Object.values(extra).filter((value): value is string => typeof value === 'string')
}

/** It has ended before anything was paid. */
const wasNeverPaid = ({ order_status, pay_time }: OrderRecord) =>
  hasEnded(order_status) && pay_time !== undefined && !orderTime(pay_time)

/** What it cost, line by line; what was paid comes last. */
export function amountLines(order: OrderRecord): RecordLines {
  const symbol = symbolOf(order)
  const money = (amount: string | undefined, rest = '') =>
    amount === undefined ? undefined : `${moneyText(amount, symbol)}${rest}`
  const { score, original_goods_price: price } = order
  const { priceWords } = orderRulesOf(order)
  const words = extraTexts(order) ?? [String(order.extra_info ?? '')]
  const pricedInWords = priceWords === 'beside' || priceWords === 'instead'
  const points = score ? `+${score} ${scoreName()}` : ''
  const total = pricedInWords ? words.join(' ') : money(price && score ? order.pay_money : price, points)
  const paid = money(order.pay_money, score && priceWords === 'beside' ? `+${words.join('')}` : points)
  const isUnpaid = wasNeverPaid(order)
  return {
    运费: money(order.shipping_money),
    商家改价: money(order.change_price),
    赊账金额: money(order.credit_money),
    订单金额: isUnpaid ? (total ?? paid) : total,
    // It comes off as one pays.
    随机减: isUnpaid ? undefined : money(order.rand_fee),
    实付款: isUnpaid || priceWords === 'instead' ? undefined : paid,
  }
}
