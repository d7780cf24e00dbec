import { RefundStatus, RefundType, type RefundRecord } from '@/utils/api/records/refund'
import { moneyText } from '@/utils/values/money'
import type { Tone } from '@/modules/records/types'
import { plainLine } from '../orders/mallOrder'
import { symbolOf } from '../orderKinds'
import { returnAddress } from './refundRules'

const icons: Record<number, string> = {
  [RefundStatus.applied]: 'clock-o',
  [RefundStatus.completed]: 'passed',
  [RefundStatus.agreed]: 'certificate',
  [RefundStatus.returning]: 'logistics',
  [RefundStatus.returned]: 'logistics',
  [RefundStatus.awaitingShipment]: 'gift-o',
  [RefundStatus.refused]: 'close',
}

const tones: Record<number, Tone> = { [RefundStatus.completed]: 'good', [RefundStatus.refused]: 'bad' }

const types: Record<number, string> = {
  [RefundType.money]: '仅退款',
  [RefundType.goods]: '退款且退货',
  [RefundType.exchange]: '换货',
}

/** The goods line of a request, priced as its order is. */
const lineOf = ({ orderDetail }: RefundRecord, order_source: string | undefined) => ({
  ...plainLine(orderDetail),
  order_source,
})

/** Goods are given for goods: no money comes back. The list may tell it with the goods line alone. */
const isExchange = ({ type, orderDetail }: RefundRecord) =>
  (type ?? orderDetail?.order_refund?.type) === RefundType.exchange

/** A request in a list, with the words that the list's reply has for its state. */
export const refundCard = (
  refund: RefundRecord,
  texts: Record<string, string> = {},
  mallName = '',
  order_source = refund.orderDetail?.order_source,
) => ({
  head: { name: refund.mall_name ?? mallName },
  status: { text: texts[refund.refund_status], tone: tones[refund.refund_status] },
  goods: [lineOf(refund, order_source)],
  total: isExchange(refund)
    ? undefined
    : { words: '退款金额: ', amount: moneyText(refund.refund_price, symbolOf({ order_source })) },
})

/** A request on its own page. */
export function refundContent(refund: RefundRecord, order_source = refund.orderDetail?.order_source) {
  const address = returnAddress(refund)
  return {
    status: {
      text: refund.refund_status_map?.[refund.refund_status],
      icon: icons[refund.refund_status],
    },
    goods: [lineOf(refund, order_source)],
    lines: {
      售后类型: types[refund.type ?? 0],
      申请数量: refund.num ? `${refund.num}件` : undefined,
      退款金额: isExchange(refund) ? undefined : moneyText(refund.refund_price, symbolOf({ order_source })),
      退货地址: address ? { text: address, copy: true } : undefined,
    },
  }
}
