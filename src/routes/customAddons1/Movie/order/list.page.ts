import { defineFilmOrders } from '@/editions/filmOrders/defineFilmOrders'

export default defineFilmOrders({ title: '我的电影票订单', type: 'CordwynMovie' })
