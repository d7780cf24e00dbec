import { tabBar } from '@/components/tabBar'
import { toast } from '@/platform/toast'
import { storeListEntry } from './storage'

/** The stores lead back to the chain and city that were last chosen for pick-up. */
export const withTabBar = tabBar(
  () => [
    { text: '门店列表', route: storeListEntry.get(), icon: 'shop-o' },
    { text: '我的订单', route: '/customAddons3/BigBrandOrdering/orderList', icon: 'orders-o' },
  ],
  {
    mayOpen({ route }) {
      if (!route) toast('请先选择品牌和收货地址')
      return Boolean(route)
    },
  },
)
