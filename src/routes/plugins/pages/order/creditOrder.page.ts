import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderApi } from '@/utils/api/orders'
import { creditTab } from './creditTab'

export default defineOrderList({
  title: '赊账订单',
  list: orderApi.list,
  search: '搜索订单',
  tabs: [creditTab],
  emptyText: '暂无赊账订单',
})
