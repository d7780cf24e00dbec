import { tabBar } from '@/components/tabBar'

/** Stands under the four main pages of the pet mall: `export default withNewTabbar(PetHome)`. */
export const withNewTabbar = tabBar(() => [
  { text: '首页', route: '/plugins4/LoveMall/index', icon: 'wap-home-o' },
  { text: '流通池', route: '/plugins4/LoveMall/pool', icon: 'exchange' },
  { text: '通证中心', route: '/plugins4/LoveMall/trading-center', icon: 'shop-o' },
  { text: '权益', route: '/plugins4/LoveMall/rights', icon: 'user-o' },
])
