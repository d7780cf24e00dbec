import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { refundContent } from '@/modules/refunds/refundContent'
import RefundSteps from '@/modules/refunds/RefundSteps.vue'
import { withQuery } from '@/utils/page/withQuery'
import { dollarsSymbol } from '@/utils/values/money'
import { storeSalesApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    title: '订单售后',
    load: () => storeSalesApi.refund({ id }),
    order: (refund) => refundContent(refund, dollarsSymbol('store')),
    panel: (refund) => h(RefundSteps, { refund }),
  }),
)
