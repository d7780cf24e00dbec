import { h } from 'vue'
import { openPage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import type { RefundRecord } from '@/utils/api/records/refund'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { supplyRulesOf } from '../orderKinds'
import { defineOrderPage } from '../orders/defineOrderPage'
import type { OrderButton } from '../orders/orderButtons'
import { arrival, withdrawal } from './refundButtons'
import { refundContent } from './refundContent'
import { canSendBack, canTakeDelivery, canWithdraw } from './refundRules'
import RefundSteps from './RefundSteps.vue'

type Named = Parameters<typeof mallApi.order.refundDetail>[0]

/** How a request goes on; `find` asks whoever keeps it. */
export const defineRefundPage = (find: (named: Named) => Promise<RefundRecord>) =>
  withQuery({ id: 0, orderId: 0, status: 0, key: '' }, ({ id, orderId, status, key }) => {
    const named = { id, order_detail_id: id ? 0 : orderId }

    const sendBack: OrderButton<RefundRecord> = {
      key: 'send',
      name: '填写物流单号',
      look: 'main',
      act({ id: refundId, orderDetail }) {
        const kind =
          supplyRulesOf(orderDetail?.order_source).refundKey ?? (key || (id ? undefined : 'reserve'))
        openPage('/plugins/pages/refund/logistics-num', { id: refundId, key: kind })
      },
    }

    return defineOrderPage({
      title: '订单售后',
      reload: 'show',
      async load() {
        const refund = await given(find(id ? { id } : { order_detail_id: orderId }))
        const asked = status || refund.orderDetail?.order_refund?.type
        return { ...refund, type: refund.type ?? asked }
      },
      order: refundContent,
      panel: (refund) => h(RefundSteps, { refund }),
      buttons: (refund) => [
        ...(canWithdraw(refund) ? [withdrawal(named)] : []),
        ...(canSendBack(refund) ? [sendBack] : []),
        ...(canTakeDelivery(refund) ? [arrival(named)] : []),
      ],
    })
  })

export const refundPage = defineRefundPage(mallApi.order.refundDetail)
