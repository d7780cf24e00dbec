import { defineSellerOrder } from '@/modules/backOffice/defineSellerOrder'
import { sellerOrder } from '@/modules/backOffice/sellerOrder'
import { withQuery } from '@/utils/page/withQuery'
import { officePage } from '../officePage'
import { clinicOrderApi } from './api'
import { withSource } from './content'

export default withQuery({ id: 0 }, ({ id }) =>
  officePage(
    defineSellerOrder({
      async load() {
        const { order_status_text: order_status_list, ...order } = await clinicOrderApi.detail({ id })
        return { ...order, order_status_list }
      },
      order(order) {
        const { status, ...content } = sellerOrder(
          order,
          '/customDesigns/Zentaro/Store/adminOrder/refundDetail',
        )
        const told = status && { ...status, tips: status.tips || '-' }
        return withSource({ ...content, status: told }, order.order_source)
      },
      // The staff only read it.
      buttons: () => [],
    }),
  ),
)
