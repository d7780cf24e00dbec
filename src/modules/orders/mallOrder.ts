import { useRootStore } from '@/store/root'
import type { OrderAmount, OrderGoodsRecord, OrderRecord, OrderTexts } from '@/utils/api/records/order'
import { exactAdd } from '@/utils/values/exact'
import { exactToFixed, moneyText } from '@/utils/values/money'
import { isRecord, safeParseJSON } from '@/utils/values/data'
import { told } from '@/utils/values/told'
import type { OrderLine } from '../orderPieces/orderLine'
import { orderRulesOf, symbolOf } from '../orderKinds'
import { amountLines, infoLines } from './orderRows'
import { orderState } from './orderStatus'
import type { MallOrder, OrderContent, OrderTotal } from './types'

/** Orders for somebody else may hide what they cost. */
export function showsPrice({ is_valet_order }: OrderRecord) {
  return !(is_valet_order && useRootStore().mallConfig.addons_config?.ValetOrder?.is_hide_order_price)
}

/** Where an order goes to. */
export const receiverPlace = ({ region_name, address }: Pick<OrderRecord, 'region_name' | 'address'>) =>
  [region_name, address].filter(Boolean).join(' ')

/** One of the mall's own orders as its page shows it; its goods stand apart, as shoppers can do more with them. */
export function mallOrder(order: MallOrder): OrderContent {
  const { is_virtual, receiver_name: name, mobile = '' } = order
  return {
    status: orderState(order),
    receiver: is_virtual || !name ? undefined : { name, mobile, detail: receiverPlace(order) },
    lines: infoLines(order),
    amounts: showsPrice(order) ? amountLines(order) : undefined,
  }
}

/** A goods line as staff see it: it leads to none of the shopper's pages. */
export function plainLine(line: Partial<OrderGoodsRecord> = {}): OrderLine {
  const { goods_name, pic_url, num, unit, price, extra_info, order_source } = line
  return {
    goods_name,
    pic_url,
    num,
    unit,
    price,
    extra_info,
    order_source,
    attr: line.goods_attr_name || line.attr,
  }
}

/** The kind of sale that an order's goods are marked with. */
export const saleTag = ({ marketing_type = '' }: OrderRecord, { marketing_type_map }: OrderTexts) =>
  marketing_type_map?.[marketing_type]

/** "共2件商品 "; nothing where the mall has left out a number. */
export const piecesOf = (lines: readonly { num?: number }[]) =>
  told`共${lines.reduce((sum, { num }) => sum + Number(num), 0)}件商品 ` ?? ''

/** "共2件商品 合计: ￥598.00": bought on credit, it is what was paid and what is still owed. */
export function orderTotal(
  order: OrderAmount & Pick<OrderRecord, 'detail' | 'order_source'>,
  delivery?: string,
): OrderTotal {
  const { detail = [], extra_info, down_payments = 0, credit_money = 0, pay_money } = order
  const isInWords = orderRulesOf(order).priceWords === 'total'
  const hasWords = isInWords && typeof extra_info === 'string' && !isRecord(safeParseJSON(extra_info))
  const amount = Number(down_payments) ? exactToFixed(exactAdd(down_payments, credit_money)) : pay_money
  return {
    delivery,
    words: `${piecesOf(detail)}合计: `,
    amount: (hasWords && extra_info) || moneyText(amount, symbolOf(order)),
  }
}
