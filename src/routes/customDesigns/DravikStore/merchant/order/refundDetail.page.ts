import { defineSellerRefund } from '@/modules/backOffice/defineSellerRefund'
import { arrival, withdrawal } from '@/modules/refunds/refundButtons'
import { canWithdraw } from '@/modules/refunds/refundRules'
import { RefundStatus } from '@/utils/api/records/refund'
import { withQuery } from '@/utils/page/withQuery'
import { merchantOrderApi, merchantRefundApi } from '../api'

const onTheirWayBack: number[] = [RefundStatus.returning, RefundStatus.returned]

export default withQuery({ id: 0 }, ({ id }) => {
  const named = { id, order_detail_id: 0 }
  return defineSellerRefund({
    reload: 'show',
    async load() {
      const { refund, ...texts } = await merchantOrderApi.refund({ id }, { showLoading: true })
      return { ...refund, ...texts }
    },
    buttons: (refund) => [
      ...(canWithdraw(refund) ? [withdrawal(named, merchantRefundApi)] : []),
      ...(onTheirWayBack.includes(refund.refund_status) ? [arrival(named, merchantRefundApi)] : []),
    ],
  })
})
