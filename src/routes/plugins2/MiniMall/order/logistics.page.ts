import { defineParcelPage } from '@/modules/orders/defineParcelPage'
import { withQuery } from '@/utils/page/withQuery'
import { miniMallOrderApi } from '../orderApi'

/** Where the parcel is that the member has sent. */
export default withQuery({ order_id: 0 }, ({ order_id }) =>
  defineParcelPage(() => miniMallOrderApi.parcels({ order_id })),
)
