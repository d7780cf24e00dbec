/*
 * Gives the add-on's two main pages a shared tab bar with font icons.
 */
import { tabBar } from '@/components/tabBar'

const folder = '/customAddons3/StarGroup'

export const withTabBar = tabBar(() => [
  { text: '活动中心', icon: 'icon-huodongzhongxin', route: `${folder}/activityCenter`, isOver: true },
  { text: '我的', icon: 'icon-wode1', route: `${folder}/starGroup`, isOver: true },
])
