/*
 * Puts the home and profile tabs of health training on a page.
 */
import { tabBar } from '@/components/tabBar'

const folder = '/customAddons3/HealthTraining'

export const withTabBar = tabBar(() => [
  { text: '首页', icon: 'wap-home-o', route: `${folder}/index` },
  { text: '个人中心', icon: 'user-o', route: `${folder}/profile` },
])
