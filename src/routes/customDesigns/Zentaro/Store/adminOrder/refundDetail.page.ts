import { defineSellerRefund } from '@/modules/backOffice/defineSellerRefund'
import { refundAnswers } from '@/modules/backOffice/refundAnswers'
import { withQuery } from '@/utils/page/withQuery'
import { officePage } from '../officePage'
import { clinicRefundApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  officePage(
    defineSellerRefund({
      load: () => clinicRefundApi.detail({ id }),
      buttons: refundAnswers(clinicRefundApi),
    }),
  ),
)
