import { tabBar } from '@/components/tabBar'
import { cartPage } from './pages'

/** The local shops' own bar; their orders stand among the mall's. */
export const withTabBar = tabBar(() => [
  { text: '首页', route: '/pages/index/index', icon: 'wap-home-o', chosenIcon: 'wap-home' },
  { text: '购物车', route: cartPage, icon: 'shopping-cart-o', chosenIcon: 'shopping-cart' },
  { text: '订单', route: '/plugins/pages/order/list', icon: 'orders-o' },
])
