import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderTotal, plainLine } from '@/modules/orders/mallOrder'
import { storeEntryApi } from './api'

export default defineOrderList({
  title: '流失订单',
  list: storeEntryApi.lostOrders,
  caption: ({ count = 0 }) => `已流失${count}单`,
  order: (order) => ({
    head: { name: order.base_user?.nickname, logo: order.base_user?.avatar_url },
    goods: order.detail.map(plainLine),
    total: orderTotal(order),
  }),
  emptyText: '暂无数据~',
})
