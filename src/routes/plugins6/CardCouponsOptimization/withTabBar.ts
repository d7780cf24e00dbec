import { tabBar } from '@/components/tabBar'

const folder = '/plugins6/CardCouponsOptimization'

const leadingTo = (orders: string) =>
  tabBar(() => [
    { text: '兑换', icon: 'exchange', route: `${folder}/exchangeEntrance` },
    { text: '卡券', icon: 'coupon-o', chosenIcon: 'coupon', route: `${folder}/integralCard` },
    { text: '礼包', icon: 'gift-o', chosenIcon: 'gift', route: `${folder}/giftPackCard` },
    { text: '订单', icon: 'orders-o', route: `${folder}/${orders}` },
  ])

export const withTabBar = leadingTo('orderList')
/** The film orders take the place of the mall's own. */
export const withFilmTabBar = leadingTo('movieOrderList')
