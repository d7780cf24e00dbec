import { defineComponent, h } from 'vue'
import { sellerCard } from '@/modules/backOffice/sellerOrder'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { OrderStatus, ShippingType } from '@/utils/api/records/order'
import { useWayBack } from '@/utils/page/useWayBack'
import { useLoad } from '@/utils/server/useLoad'
import { communityApi, type TabCounts } from './api'
import { communityButtons } from './communityOrder'

const office = '/plugins2/CommunityUser/index'

export default defineComponent(() => {
  // Who came by a link goes on to the office.
  useWayBack(office, { ifAlone: true })

  const counts = useLoad(() => communityApi.counts())
  const waiting = (name: keyof TabCounts) => () => counts.data?.tab_counts?.[name] ?? 0

  const list = defineOrderList({
    title: '订单管理',
    list: communityApi.orders,
    search: '搜索订单',
    tabs: [
      { name: '全部', query: { order_status: 999 } },
      { name: '待付款', query: { order_status: OrderStatus.unpaid } },
      { name: '待发货', query: { order_status: OrderStatus.paid }, count: waiting('pending_shipment') },
      {
        name: '待自提',
        query: { order_status: OrderStatus.shipped, shipping_type: ShippingType.pickup },
        count: waiting('pending_pickup'),
      },
      {
        name: '待配送',
        query: { order_status: OrderStatus.shipped, shipping_type: ShippingType.local },
        count: waiting('pending_delivery'),
      },
      { name: '已完成', query: { order_status: OrderStatus.completed } },
      { name: '已取消', query: { order_status: OrderStatus.closed } },
    ],
    order: sellerCard,
    buttons: communityButtons,
    link: ({ id }) => `./comDetail?id=${id}`,
  })
  return () => h(list)
})
