import { h } from 'vue'
import orderCardSecret from '@/modules/orderPieces/orderCardSecret.vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { cardGoodsApi } from './api'

export default withQuery({ id: 0 }, ({ id: order_id }) =>
  defineOrderPage({
    load: () => cardGoodsApi.order({ order_id }),
    panel: ({ id, is_virtual }) => (is_virtual ? h(orderCardSecret, { orderId: id }) : undefined),
  }),
)
