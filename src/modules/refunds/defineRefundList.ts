import { askModal } from '@/platform/modal'
import { formatAddress, openPage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import type { PageQuery } from '@/utils/api/records/page'
import type { RefundRecord } from '@/utils/api/records/refund'
import { defineOrderList } from '../orders/defineOrderList'
import type { OrderButton } from '../orders/orderButtons'
import type { OrderListFrame } from '../orders/types'
import type { RefundList } from './refundApi'
import { refundCard } from './refundContent'
import { canWithdraw } from './refundRules'

const withdraw: OrderButton<RefundRecord> = {
  key: 'withdraw',
  name: '撤销售后',
  async act({ id }, { settle }) {
    const question = { title: '确定撤销售后申请吗?', content: '撤销售后申请，还可以再申请售后额' }
    if (await askModal(question))
      await settle(mallApi.order.refundCancel.reply({ id }, { showLoading: true }))
  },
}

/** What somebody has asked back, each on a page `./detail`. */
export function defineRefundList({
  title,
  list,
}: Pick<OrderListFrame<PageQuery, RefundList>, 'title' | 'list'>) {
  const detail = ({ id, type, orderDetail }: RefundRecord) =>
    formatAddress({ route: './detail', query: { id, status: orderDetail?.order_refund?.type ?? type } })
  const open: OrderButton<RefundRecord> = {
    key: 'open',
    name: '查看详情',
    act: (refund) => openPage(detail(refund)),
  }
  return defineOrderList({
    title,
    list,
    order: (refund, { refund_status_text, mall_name }) => refundCard(refund, refund_status_text, mall_name),
    buttons: (refund) => (canWithdraw(refund) ? [withdraw, open] : [open]),
    link: detail,
  })
}
