import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { mallOrder, plainLine } from '@/modules/orders/mallOrder'
import { withQuery } from '@/utils/page/withQuery'
import { sellerOrderApi } from './api'
import { sellerButtons } from './sellerButtons'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    load: () => sellerOrderApi.detail({ order_id: id }),
    order: (order) => ({ ...mallOrder(order), goods: order.detail.map(plainLine) }),
    buttons: (order) => sellerButtons(order),
  }),
)
