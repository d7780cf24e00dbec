import { defineFilmOrders } from '@/editions/filmOrders/defineFilmOrders'
import { orderLists } from './orderLists'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineFilmOrders({ title: '电影订单', type: 'film', lists: orderLists }),
  'movieOrderList',
)
