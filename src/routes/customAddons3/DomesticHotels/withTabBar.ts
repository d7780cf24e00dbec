/*
 * Builds the tab bar for the hotel list and the orders; the orders' route is a constant of its
 * own, so other code can lead there.
 */
import { tabBar } from '@/components/tabBar'
import { picture } from './pictures'

/** Where orders are found, paid or not. */
export const hotelOrders = '/customAddons3/DomesticHotels/order/index'

export const withTabBar = tabBar(() => [
  {
    text: '酒店列表',
    route: '/customAddons3/DomesticHotels/index',
    icon: picture('home_non'),
    chosenIcon: picture('home_sel'),
  },
  { text: '我的订单', route: hotelOrders, icon: picture('order_non'), chosenIcon: picture('order_sel') },
])
