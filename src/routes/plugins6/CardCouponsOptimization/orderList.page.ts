import { cardApi } from '@/editions/cardCoupons/api'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderButtons } from '@/modules/orders/orderButtons'
import { creditTab, orderTabs } from '@/modules/orders/orderTabs'
import { OrderStatus } from '@/utils/api/records/order'
import { isInstallAddons } from '@/utils/mall/addons'
import { orderLists } from './orderLists'
import { withTabBar } from './withTabBar'

/** What can still be done with a completed order stands in its menu. */
const lesser = ['wuliu', 'buy_again']

export default withTabBar(
  defineOrderList({
    title: '商城订单',
    type: 'mall',
    lists: orderLists,
    list: cardApi.orders,
    tabs: [...orderTabs, { name: '已完成', query: { order_status: OrderStatus.completed } }, creditTab],
    hidesPrices: true,
    buttons: (order, { is_show_invoice }, { order_status }) =>
      orderButtons(order, {
        has: isInstallAddons,
        inList: true,
        onCredit: order_status === creditTab.query.order_status,
        hasInvoices: is_show_invoice === 1,
      })
        .filter(({ key }) => key !== 'edit_address')
        .map((button) => ({
          ...button,
          inMenu: order.order_status === OrderStatus.completed && lesser.includes(button.key),
        })),
    link: ({ id }) => `./orderDetail?id=${id}`,
  }),
)
