import { tabBar } from '@/components/tabBar'
import { static_img_url } from '@/utils/mall/mall'

const picture = (name: string) => static_img_url(`/addons/LeaseMallGoods/${name}.png`)

/** Where instalment orders are found, paid or not. */
export const instalmentOrders = '/customAddons4/LeaseMallGoods/order/index'

export const withTabBar = tabBar(() => [
  {
    text: '商品',
    route: '/customAddons4/LeaseMallGoods/index',
    icon: picture('goods_non'),
    chosenIcon: picture('goods_sel'),
  },
  {
    text: '分期购记录',
    route: instalmentOrders,
    icon: picture('list_non'),
    chosenIcon: picture('list_sel'),
  },
])
