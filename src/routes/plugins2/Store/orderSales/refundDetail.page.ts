import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { refundContent } from '@/modules/refunds/refundContent'
import RefundSteps from '@/modules/refunds/RefundSteps.vue'
import { withQuery } from '@/utils/page/withQuery'
import { storeSalesApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    title: '订单售后',
    load: () => storeSalesApi.refund({ id }),
    order: refundContent,
    panel: (refund) => h(RefundSteps, { refund }),
  }),
)
