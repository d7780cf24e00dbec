import { defineOrderList } from '@/modules/orders/defineOrderList'
import { creditTab } from '@/modules/orders/orderTabs'
import { orderApi } from '@/utils/api/orders'

export default defineOrderList({
  title: '赊账订单',
  list: orderApi.list,
  search: '搜索订单',
  tabs: [creditTab],
  emptyText: '暂无赊账订单',
})
