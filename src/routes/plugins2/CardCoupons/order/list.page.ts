import { cardApi } from '@/editions/cardCoupons/api'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderButtons } from '@/modules/orders/orderButtons'
import { creditTab, orderTabs } from '@/modules/orders/orderTabs'
import type { OrderListQuery } from '@/utils/api/orders'
import type { OrderRecord } from '@/utils/api/records/order'
import { isInstallAddons } from '@/utils/mall/addons'

/** What an order offers by its state alone. */
const byState = ['cancel', 'pay', 'remind', 'wuliu', 'comment', 'buy_again']

/** Codes of devices and of single lines belong to the second edition. */
const withoutCodes = (order: OrderRecord): OrderRecord => ({
  ...order,
  WaterPurifier: undefined,
  detail: (order.detail ?? []).map((line) => ({ ...line, platform_store_clerk_code: undefined })),
})

export default defineOrderList({
  title: '我的订单',
  async list(query: OrderListQuery) {
    const orders = await cardApi.orders(query)
    return { ...orders, list: orders.list.map(withoutCodes) }
  },
  search: '搜索订单',
  tabs: [...orderTabs, creditTab],
  hidesPrices: true,
  buttons(order, _, { order_status }) {
    const onCredit = order_status === creditTab.query.order_status
    const hidden = ['edit_address', 'delete']
    if (onCredit || order.marketing_type === 'DepositPresale') hidden.push(...byState)
    const offered = orderButtons(order, { has: isInstallAddons, inList: true, onCredit, hasInvoices: true })
    return offered.filter(({ key }) => !hidden.includes(key))
  },
})
