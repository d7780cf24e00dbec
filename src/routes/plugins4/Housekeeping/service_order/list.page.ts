import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderTotal, plainLine, saleTag } from '@/modules/orders/mallOrder'
import { ServiceStatus } from '@/modules/booking/orderApi'
import { withQuery } from '@/utils/page/withQuery'
import { reserveOrderApi, type ServiceOrderList } from '../api'
import { orderPage, startOf } from '../serviceOrder'
import { useServiceButtons } from './useServiceButtons'

const tab = (name: string, order_status: number) => ({
  name,
  query: { order_status },
  count: ({ tab_badge }: Partial<ServiceOrderList>) => tab_badge?.[order_status] || undefined,
})

export default withQuery({}, () => {
  const buttons = useServiceButtons()
  return defineOrderList({
    title: '服务订单',
    type: 'HomeMaking',
    list: reserveOrderApi.list,
    limit: 5,
    tabs: [
      tab('全部', 999),
      tab('待付款', ServiceStatus.unpaid),
      tab('已付款', ServiceStatus.paid),
      tab('待服务', ServiceStatus.booked),
      tab('待验收', ServiceStatus.served),
      tab('待评价', ServiceStatus.accepted),
    ],
    order: (order, texts) => ({
      head: { name: order.mall_name, logo: order.mall_logo },
      status: { text: texts.order_status_text?.[order.order_status] },
      goods: order.detail.map((line) => ({ ...plainLine(line), tag: saleTag(order, texts) })),
      lines: {
        预约时间: startOf(order) || undefined,
        拒绝理由: order.reserve?.reject_reason || undefined,
      },
      total: orderTotal(order, order.service_type_text),
    }),
    buttons,
    link: ({ id }) => orderPage(id),
    emptyText: '暂无订单',
  })
})
