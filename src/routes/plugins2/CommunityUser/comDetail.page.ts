import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { mallOrder } from '@/modules/orders/mallOrder'
import { withQuery } from '@/utils/page/withQuery'
import { communityApi } from './api'
import { communityButtons, communityGoods } from './communityOrder'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    load: () => communityApi.order({ order_id: id }),
    order: (order) => ({ ...mallOrder(order), goods: communityGoods(order, order) }),
    buttons: (order) => communityButtons(order),
  }),
)
