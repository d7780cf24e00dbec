import type { OrderListQuery, OrderListReply } from '@/utils/api/orders'
import { isInstallAddons } from '@/utils/mall/addons'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderButtons } from '@/modules/orders/orderButtons'
import { orderTabs } from '@/modules/orders/orderTabs'

export const cakeOrderApi = coreApi('cake/v1/order', {
  list: get<OrderListQuery, OrderListReply>('list'),
})

/** A person's cakes, for every list of orders that has them; `type` is the list's name among the mall's. */
export function defineCakeOrders(type?: string) {
  return defineOrderList({
    title: '我的订单',
    type,
    aside: { name: '售后', leads: '/plugins2/Cake/refund/list' },
    list: cakeOrderApi.list,
    search: '搜索订单',
    tabs: orderTabs,
    buttons: (order) =>
      orderButtons(order, { has: isInstallAddons, inList: true }).filter(({ key }) => key !== 'edit_address'),
  })
}
