import { defineOrderList } from '@/modules/orders/defineOrderList'
import { creditTab, orderTabs } from '@/modules/orders/orderTabs'
import { orderApi } from '@/utils/api/orders'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ orderNo: '' }, ({ orderNo }) =>
  defineOrderList({
    title: '我的订单',
    type: 'default',
    list: orderApi.list,
    search: '搜索订单',
    start: { keyword: orderNo },
    tabs: [...orderTabs, creditTab],
    paidPage: '/plugins/pages/order/list?tabIndex=2',
    emptyText: '暂无订单数据',
  }),
)
