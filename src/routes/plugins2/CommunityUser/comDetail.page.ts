import { sellerGoods } from '@/modules/backOffice/sellerOrder'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { mallOrder } from '@/modules/orders/mallOrder'
import { withQuery } from '@/utils/page/withQuery'
import { communityApi } from './api'
import { communityButtons } from './communityOrder'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    load: () => communityApi.order({ order_id: id }),
    order: (order) => ({ ...mallOrder(order), goods: sellerGoods(order, order) }),
    buttons: (order) => communityButtons(order),
  }),
)
