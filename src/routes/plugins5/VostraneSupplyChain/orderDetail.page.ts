import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { supplyApi } from './api'
import { orderContent, orderPageButtons } from './supplyOrder'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    title: '订单详情',
    load: () => supplyApi.order({ order_id: id }),
    order: orderContent,
    buttons: orderPageButtons,
  }),
)
