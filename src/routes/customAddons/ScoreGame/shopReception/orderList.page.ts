import { projectInList, scoreOrderTotal } from '@/editions/scoreGame/scoreOrder'
import { defineSellerOrders } from '@/modules/backOffice/defineSellerOrders'
import { openPage } from '@/platform/pages'
import { frontDeskApi } from './api'
import { withTabBar } from './withTabBar'

const detailPage = './orderDetail'

export default withTabBar(
  defineSellerOrders({
    title: '订单',
    list: frontDeskApi.orders,
    limit: 5,
    reload: 'show',
    order: (order) => ({
      head: { name: `用户信息：${order.user?.nickname ?? ''}` },
      status: { text: order.order_status_text },
      goods: order.detail.map((line) => {
        const { service_min, to_project_num = 0, to_shop_num = 0 } = line
        const visits = service_min ? [`服务次数：${to_project_num}次`, `到店次数：${to_shop_num}次`] : []
        return projectInList(line, ...visits)
      }),
      lines: { 下单时间: order.created_time },
      total: scoreOrderTotal(order),
    }),
    buttons: () => [{ key: 'detail', name: '查看详情', act: ({ id }) => openPage(detailPage, { id }) }],
  }),
)
