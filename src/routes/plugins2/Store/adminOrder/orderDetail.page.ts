import { defineSellerOrder } from '@/modules/backOffice/defineSellerOrder'
import { sellerOrder } from '@/modules/backOffice/sellerOrder'
import { withQuery } from '@/utils/page/withQuery'
import { sellerOrderApi } from './api'
import { sellerButtons } from './sellerButtons'

export default withQuery({ id: 0 }, ({ id }) =>
  defineSellerOrder({
    load: () => sellerOrderApi.detail({ order_id: id }),
    order: (order) => sellerOrder(order, '/plugins2/Store/admin/refundDetail'),
    buttons: sellerButtons,
  }),
)
