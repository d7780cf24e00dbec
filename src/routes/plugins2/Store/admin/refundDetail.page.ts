import { defineSellerRefund } from '@/modules/backOffice/defineSellerRefund'
import { refundAnswers } from '@/modules/backOffice/refundAnswers'
import { withQuery } from '@/utils/page/withQuery'
import { sellerRefundApi } from '../adminOrder/api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineSellerRefund({ load: () => sellerRefundApi.detail({ id }), buttons: refundAnswers(sellerRefundApi) }),
)
