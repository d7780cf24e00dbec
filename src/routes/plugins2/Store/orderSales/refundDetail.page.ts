import { defineSellerRefund } from '@/modules/backOffice/defineSellerRefund'
import { withQuery } from '@/utils/page/withQuery'
import { storeSalesApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineSellerRefund({ load: () => storeSalesApi.refund({ id }) }),
)
