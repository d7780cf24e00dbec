import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderTabs } from '@/modules/orders/orderTabs'
import { purchasingApi } from './api'

export default defineOrderList({
  title: '代购记录',
  list: purchasingApi.list,
  search: '搜索订单',
  tabs: orderTabs,
  emptyText: '暂无代购记录',
})
