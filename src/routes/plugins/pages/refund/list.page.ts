import { defineOrderList } from '@/modules/orders/defineOrderList'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { refundApi } from '@/modules/refunds/refundApi'
import { refundCard } from '@/modules/refunds/refundContent'
import { canWithdraw } from '@/modules/refunds/refundRules'
import { askModal } from '@/platform/modal'
import { formatAddress, openPage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import type { RefundRecord } from '@/utils/api/records/refund'

const detail = ({ id, type }: RefundRecord) =>
  formatAddress({ route: '/plugins/pages/refund/detail', query: { id, status: type } })

const withdraw: OrderButton<RefundRecord> = {
  key: 'withdraw',
  name: '撤销售后',
  async act({ id }, { settle }) {
    const question = { title: '确定撤销售后申请吗?', content: '撤销售后申请，还可以再申请售后额' }
    if (await askModal(question))
      await settle(mallApi.order.refundCancel.reply({ id }, { showLoading: true }))
  },
}
const open: OrderButton<RefundRecord> = {
  key: 'open',
  name: '查看详情',
  act: (refund) => openPage(detail(refund)),
}

export default defineOrderList({
  title: '我的订单',
  list: refundApi.list,
  order: (refund, { refund_status_text, mall_name }) => refundCard(refund, refund_status_text, mall_name),
  buttons: (refund) => (canWithdraw(refund) ? [withdraw, open] : [open]),
  link: detail,
})
