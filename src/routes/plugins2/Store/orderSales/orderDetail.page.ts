import { defineSellerOrder } from '@/modules/backOffice/defineSellerOrder'
import { sellerOrder } from '@/modules/backOffice/sellerOrder'
import { withQuery } from '@/utils/page/withQuery'
import { storeSalesApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineSellerOrder({
    load: async () => ({ ...(await storeSalesApi.order({ id })), order_source: 'Store' }),
    order: (order) => sellerOrder(order, '/plugins2/Store/orderSales/refundDetail'),
  }),
)
