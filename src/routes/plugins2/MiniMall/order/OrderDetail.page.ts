import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { buyerButtons } from '../buyerButtons'
import { miniMallOrderApi } from '../orderApi'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    load: () => miniMallOrderApi.purchase({ order_id: id }),
    buttons: (order) => buyerButtons(order, false),
    refundPage: '/plugins2/MiniMall/refund/refundSubmit',
  }),
)
