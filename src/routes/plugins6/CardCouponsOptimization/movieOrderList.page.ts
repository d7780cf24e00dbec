import { defineFilmOrders } from '@/editions/filmOrders/defineFilmOrders'
import { orderLists } from './orderLists'
import { withFilmTabBar } from './withTabBar'

export default withFilmTabBar(defineFilmOrders({ title: '电影订单', type: 'film', lists: orderLists }))
