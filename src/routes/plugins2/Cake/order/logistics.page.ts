import { defineParcelPage } from '@/modules/orders/defineParcelPage'
import { withQuery } from '@/utils/page/withQuery'
import { cakeApi } from '../api'

export default withQuery({ order_id: 0 }, ({ order_id }) =>
  defineParcelPage(() => cakeApi.express({ order_id })),
)
