import { formatAddress } from '@/platform/pages'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { isInstallAddons } from '@/utils/mall/addons'
import { OrderStatus, type OrderGoodsRecord, type OrderRecord } from '@/utils/api/records/order'
import { orderRulesOf, refunds, supplyRulesOf } from '../orderKinds'

const virtualGoods = 2

/** The page of a bought goods line. */
export function goodsLink(line: OrderGoodsRecord, order: OrderRecord) {
  return (
    orderRulesOf(order).goodsPage?.(line, order) ??
    mallGoodsPage(line.goods_id, { marketing_type: order.marketing_type ?? '' })
  )
}

/** Where a line's refund is asked for: goods of a supplier go back to the supplier, unless the order's page names another. */
export function refundRoute(
  line: OrderGoodsRecord,
  { order_source, shipping_status }: OrderRecord,
  refundPage?: string,
) {
  const source = supplyRulesOf(order_source).isMixed ? line.order_source : order_source
  const route = refundPage ?? supplyRulesOf(source).refundPage ?? '/plugins/pages/refund/index'
  return formatAddress({ route, query: { order_detail_id: line.id, shipping_status } })
}

const refundable = [
  OrderStatus.paid,
  OrderStatus.shipped,
  OrderStatus.received,
  OrderStatus.awaitingPickup,
  OrderStatus.awaitingComment,
] as number[]
const virtualRefundable = [OrderStatus.paid, OrderStatus.shipped, OrderStatus.received] as number[]

function isVirtualRefundable(line: OrderGoodsRecord) {
  if (line.goods_type !== virtualGoods || line.is_virtual_feedback !== 1) return false
  const isLateReturn = line.order_status === OrderStatus.completed && line.is_show_return_btn === 1
  return isLateReturn || virtualRefundable.includes(line.order_status)
}

function isRefundable(line: OrderGoodsRecord, order: OrderRecord) {
  const allowed = line.goods_type === virtualGoods ? line.is_virtual_feedback : line.is_show_return_btn
  return (
    allowed === 1 &&
    refundable.includes(line.order_status) &&
    (!order.is_community_order || Boolean(line.community_goods_setting?.enable_refund_1)) &&
    refunds(order, isInstallAddons)
  )
}

/** "退换" stands beside a line that can go back and isn't on its way back already. */
export function canRefund(line: OrderGoodsRecord, order: OrderRecord) {
  const { refundable: isAllowed } = orderRulesOf(order)
  if (isAllowed) return isAllowed(line, order)
  if (line.is_hide_refund_btn === 1 || line.is_feedback) return false
  return isRefundable(line, order) || isVirtualRefundable(line)
}

/** A row without a page of its own, whose goods aren't counted. */
export const isPlainRow = ({ type }: OrderRecord) => type === 2

/** The page of an order, where it has one. */
export function orderLink(order: OrderRecord) {
  const query = { id: order.id, out_trade_no: order.out_trade_no || undefined }
  const { orderPage } = orderRulesOf(order)
  if (!orderPage && isPlainRow(order)) return undefined
  return formatAddress({ route: orderPage ?? '/plugins/pages/order/detail', query })
}
