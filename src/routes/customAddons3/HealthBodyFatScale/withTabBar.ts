/*
 * Builds the add-on's tab bar from two routes, home and personal centre. `icons` derives both
 * pictures of a tab from one name: "home" gives `home_non.png` and `home_selected.png`.
 */
import { tabBar } from '@/components/tabBar'
import { static_img_url } from '@/utils/mall/mall'

const folder = '/customAddons3/HealthBodyFatScale'
const icons = (name: string) => ({
  icon: static_img_url(`addons/HealthBodyFatScale/${name}_non.png`),
  chosenIcon: static_img_url(`addons/HealthBodyFatScale/${name}_selected.png`),
})

/** The weigh button lies between the two. */
export const withTabBar = tabBar(() => [
  { text: '首页', route: `${folder}/index`, ...icons('home') },
  { text: '个人中心', route: `${folder}/person/index`, ...icons('personal') },
])
