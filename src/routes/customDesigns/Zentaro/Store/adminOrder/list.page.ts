import { defineSellerOrders } from '@/modules/backOffice/defineSellerOrders'
import { sellerCard } from '@/modules/backOffice/sellerOrder'
import { OrderStatus } from '@/utils/api/records/order'
import { withQuery } from '@/utils/page/withQuery'
import { officePage } from '../officePage'
import { clinicOrderApi } from './api'
import { withSource } from './content'

export default withQuery({ store_id: 0 }, ({ store_id }) =>
  officePage(
    defineSellerOrders({
      title: '店铺订单',
      list: clinicOrderApi.list,
      query: { store_id },
      search: '搜索订单',
      tabs: [
        { name: '全部', query: { order_status: 999 } },
        { name: '待付款', query: { order_status: OrderStatus.unpaid } },
        { name: '待发货', query: { order_status: OrderStatus.paid } },
        { name: '待收货', query: { order_status: OrderStatus.shipped } },
      ],
      order: (order, texts) => withSource(sellerCard(order, texts), order.order_source),
      link: ({ id }) => `/customDesigns/Zentaro/Store/adminOrder/detail?id=${id}`,
    }),
  ),
)
