import { h } from 'vue'
import { askForm } from '@/modules/form/askForm'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { refundContent } from '@/modules/refunds/refundContent'
import RefundSteps from '@/modules/refunds/RefundSteps.vue'
import { askModal } from '@/platform/modal'
import { withQuery } from '@/utils/page/withQuery'
import { confirmed } from '@/utils/server/failure'
import { dollarsSymbol } from '@/utils/values/money'
import { sellerRefundApi } from '../adminOrder/api'
import type { SellerRefund } from '../adminOrder/api'

const refuse: OrderButton<SellerRefund> = {
  key: 'refuse',
  name: '拒绝申请',
  async act({ id }, { changed }) {
    const isRefused = await askForm({
      title: '拒绝申请',
      values: { reason: '' },
      fields: [
        { name: 'reason', kind: 'textarea', label: '拒绝原因', required: '请输入拒绝原因', maxlength: 200 },
      ],
      send: ({ reason }) => confirmed(sellerRefundApi.refuse.reply({ id, reason }, { showLoading: true })),
    })
    if (isRefused) await changed()
  },
}
const agree: OrderButton<SellerRefund> = {
  key: 'agree',
  name: '同意申请',
  look: 'main',
  async act({ id }, { settle }) {
    if (await askModal({ content: '确定同意该售后申请吗？' }))
      await settle(sellerRefundApi.agree.reply({ id }, { showLoading: true }))
  },
}
const takeBack: OrderButton<SellerRefund> = {
  key: 'takeBack',
  name: '确认收货',
  look: 'main',
  async act({ id }, { settle }) {
    if (await askModal({ content: '确认收到退回的商品了吗？' }))
      await settle(sellerRefundApi.takeBack.reply({ id }, { showLoading: true }))
  },
}

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    title: '订单售后',
    load: () => sellerRefundApi.detail({ id }),
    order: (refund) => refundContent(refund, dollarsSymbol('store')),
    panel: (refund) => h(RefundSteps, { refund }),
    buttons: ({ can_answer, can_take_back }) => [
      ...(can_answer === 1 ? [refuse, agree] : []),
      ...(can_take_back === 1 ? [takeBack] : []),
    ],
  }),
)
