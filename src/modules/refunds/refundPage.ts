import { h } from 'vue'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import type { RefundRecord } from '@/utils/api/records/refund'
import { withQuery } from '@/utils/page/withQuery'
import { supplyRulesOf } from '../orderKinds'
import { defineOrderPage } from '../orders/defineOrderPage'
import type { OrderButton } from '../orders/orderButtons'
import { refundContent } from './refundContent'
import { canSendBack, canTakeDelivery, canWithdraw } from './refundRules'
import RefundSteps from './RefundSteps.vue'

const { cancelRefund, refundDetail, refundTakeDelivery } = mallApi.order

/** How a request goes on. Service orders name the order's line; all others the request. */
export const refundPage = withQuery(
  { id: 0, orderId: 0, status: 0, key: '' },
  ({ id, orderId, status, key }) => {
    const named = { id, order_detail_id: id ? 0 : orderId }

    const withdraw: OrderButton<RefundRecord> = {
      key: 'withdraw',
      name: '撤销申请',
      async act(_, { settle }) {
        if (await askModal({ content: '确定撤销申请吗？' }))
          await settle(cancelRefund.reply(named, { showLoading: true }))
      },
    }
    const takeDelivery: OrderButton<RefundRecord> = {
      key: 'delivery',
      name: '确认收货',
      look: 'main',
      async act(_, { settle }) {
        if (await askModal({ content: '确认收到所有商品了吗？' }))
          await settle(refundTakeDelivery.reply(named, { showLoading: true }))
      },
    }
    const sendBack: OrderButton<RefundRecord> = {
      key: 'send',
      name: '填写物流单号',
      look: 'main',
      act({ id: refundId, orderDetail }) {
        const kind =
          supplyRulesOf(orderDetail.order_source).refundKey ?? (key || (id ? undefined : 'reserve'))
        openPage('/plugins/pages/refund/logistics-num', { id: refundId, key: kind })
      },
    }

    return defineOrderPage({
      title: '订单售后',
      reload: 'show',
      async load() {
        const refund = await refundDetail(id ? { id } : { order_detail_id: orderId })
        return { ...refund, type: refund.type ?? status }
      },
      order: refundContent,
      panel: (refund) => h(RefundSteps, { refund }),
      buttons: (refund) => [
        ...(canWithdraw(refund) ? [withdraw] : []),
        ...(canSendBack(refund) ? [sendBack] : []),
        ...(canTakeDelivery(refund) ? [takeDelivery] : []),
      ],
    })
  },
)
