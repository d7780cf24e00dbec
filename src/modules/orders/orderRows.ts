import { handleTime } from '@/utils/values/dates'
import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import { dollarsSymbol, moneyText } from '@/utils/values/money'
import { safeParseJSON } from '@/utils/values/data'

export interface InfoRow {
  key: string
  name: string
  value: string
  copy?: boolean
  accent?: boolean
}

const hasHappened = (time: string | undefined) => Boolean(time) && !['0', '-1'].includes(String(time))

/** When and how: the lines below an order's goods. */
export function infoRows(order: OrderRecord & OrderTexts): InfoRow[] {
  const times = [
    ['created_at', '创建时间'],
    ['pay_time', '支付时间'],
    ['consign_time', '发货时间'],
    ['sign_time', '确认收货'],
  ] as const
  const shipping = order.is_virtual ? undefined : order.shipping_type_text?.[order.shipping_type]
  return [
    { key: 'order_no', name: '订单编号', value: order.order_no, copy: true },
    ...times
      .filter(([key]) => hasHappened(order[key]))
      .map(([key, name]) => ({ key, name, value: handleTime(order[key]) })),
    ...(shipping ? [{ key: 'shipping_type', name: '配送方式', value: shipping }] : []),
    ...(order.remark ? [{ key: 'remark', name: '买家留言', value: order.remark }] : []),
  ]
}

/** The amounts in words that some kinds of sale have in place of money. */
function extraTexts({ extra_info }: OrderRecord): string[] | null {
  const extra = safeParseJSON(extra_info)
  if (typeof extra !== 'object' || extra === null) return null
  return Object.values(extra).filter((value): value is string => typeof value === 'string')
}

const amounts = [
  ['shipping_money', '运费'],
  ['change_price', '商家改价'],
  ['credit_money', '赊账金额'],
  ['original_goods_price', '订单金额'],
  ['rand_fee', '随机减'],
  ['pay_money', '实付款'],
] as const

/** What it cost, line by line. */
export function amountRows(order: OrderRecord, scoreName: string): InfoRow[] {
  const symbol = dollarsSymbol(order.order_source === 'Store' ? 'store' : undefined)
  const pricedInWords = order.marketing_type === 'FunMall' || order.marketing_type === 'DigitalMall'
  const inWords = extraTexts(order)?.join('') ?? String(order.extra_info ?? '')
  const score = order.score ? `+${order.score} ${scoreName}` : ''

  return amounts.flatMap(([key, name]): InfoRow[] => {
    if (key === 'original_goods_price' && pricedInWords) return []
    if (key === 'pay_money' && order.marketing_type === 'FunMall') return []
    const words =
      key === 'rand_fee' && pricedInWords ? [{ key: 'extra_info', name: '订单金额', value: inWords }] : []
    const amount = order[key]
    if (amount === undefined) return words
    if (key === 'pay_money') {
      const extra = order.score && order.marketing_type === 'DigitalMall' ? `+${inWords}` : score
      return [{ key, name, value: `${moneyText(amount, symbol)}${extra}`, accent: true }]
    }
    const value =
      key === 'original_goods_price' && score
        ? `${moneyText(order.pay_money, symbol)}${score}`
        : moneyText(amount, symbol)
    return [...words, { key, name, value }]
  })
}
