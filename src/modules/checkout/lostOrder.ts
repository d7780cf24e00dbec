import { storedRecord } from '@/platform/storage'
import { orderApi } from '@/utils/api/orders'
import { OrderStatus } from '@/utils/api/records/order'
import type { OrderData, PreviewLine, PricePreview } from '@/utils/api/records/checkout'
import type { OrderRecord } from '@/utils/api/records/order'
import { exactAdd } from '@/utils/values/exact'
import { mallTrade } from '../cashier/trades'
import type { CheckoutRules, MadeOrder } from '../orderKinds'
import { addressOf, sortedLines } from './previewRows'

type Line = Pick<PreviewLine, 'goods_id' | 'attr_id' | 'goods_name' | 'num'>

const textOf = (lines: readonly Line[], nameOf: (line: Line) => string) =>
  lines
    .map((line) => `${nameOf(line)}x${line.num}`)
    .sort()
    .join()

function isSame({ detail }: OrderRecord, wanted: readonly Line[]) {
  // Add-ons may tell only what their goods are called.
  const isNumbered = wanted.every(({ goods_id }) => goods_id)
  const nameOf = ({ goods_id, attr_id, goods_name }: Line) =>
    isNumbered ? `${goods_id}-${attr_id}` : goods_name
  const ordered = detail.map((line) => ({ ...line, attr_id: line.goods_attr_id }))
  return textOf(ordered, nameOf) === textOf(wanted, nameOf)
}

/** The newest orders whose replies arrived. Times wouldn't tell them apart: phones have clocks and zones of their own. */
const repliedOrders = storedRecord<number[]>('replied_orders', () => [], { personal: true })

export function rememberReplied(orderIds: number[]) {
  repliedOrders.set([...orderIds, ...repliedOrders.get()].slice(0, 20))
}

/**
 * What a create call has made whose reply was lost: unpaid orders of the same goods, price, receiver and remark, one
 * for each merchant, that this phone doesn't know yet. Nothing when the call never arrived.
 */
export async function findLostOrder(
  preview: PricePreview,
  { remark, contact_phone }: Pick<OrderData, 'remark' | 'contact_phone'>,
  { trade: ownTrade, orderList = orderApi.list }: Pick<CheckoutRules, 'trade' | 'orderList'>,
): Promise<MadeOrder | undefined> {
  // Whoever takes the goods may be somebody else than the address says.
  const phones = [addressOf(preview)?.mobile, contact_phone].filter(Boolean)
  const replied = repliedOrders.get()
  const { list } = await orderList(
    { page: 1, limit: 10, order_status: OrderStatus.unpaid },
    { showLoading: true },
  )
  const candidates = list.filter(
    ({ id, mobile, marketing_type }) =>
      !replied.includes(id) &&
      (!mobile || !phones.length || phones.includes(mobile)) &&
      (!ownTrade || marketing_type === ownTrade.marketing),
  )
  const found = (preview.group_order_goods ?? []).map((group) => {
    const wanted = sortedLines(group)
    const words = typeof remark === 'string' ? remark : remark?.[group.mch_order_info.mch_id]
    return candidates.find((order) => isSame(order, wanted) && (order.remark ?? '') === (words ?? ''))
  })
  const orders = found.filter((order) => order !== undefined)
  if (!orders.length || orders.length < found.length) return undefined
  const price = orders.reduce((sum, { pay_money }) => exactAdd(sum, pay_money), 0)
  if (!ownTrade && price !== Number(preview.pay_money ?? preview.total_pay_money)) return undefined
  const order_ids = orders.map(({ id }) => id)
  const [firstId = 0] = order_ids
  return {
    order_ids,
    surplus_second: orders[0]?.payment_remaining_seconds,
    trade: () => (ownTrade ? ownTrade.get(firstId) : mallTrade(order_ids)),
  }
}
