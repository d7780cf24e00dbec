import { defineParcelPage } from '@/modules/orders/defineParcelPage'
import { parcelApi } from '@/modules/orders/parcelApi'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ order_id: 0 }, ({ order_id }) =>
  defineParcelPage(() => parcelApi.search({ order_id }), { inParts: true }),
)
