import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { cakeApi } from '../api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({ load: () => cakeApi.order({ order_id: id }) }),
)
