/*
 * Gives pages of this add-on a tab bar with two entries. Each entry's two icons differ in the
 * suffix alone: `_non` and `_sel`.
 */
import { tabBar } from '@/components/tabBar'
import { static_img_url } from '@/utils/mall/mall'

const folder = '/customAddons3/QrCodeQueue'
const entry = (text: string, route: string, picture: string) => ({
  text,
  route,
  icon: static_img_url(`/addons/QrCodeQueue/${picture}_non.png`),
  chosenIcon: static_img_url(`/addons/QrCodeQueue/${picture}_sel.png`),
})

export const withTabBar = tabBar(() => [
  entry('首页', `${folder}/index`, 'home'),
  entry('个人', `${folder}/personal/index`, 'personal'),
])
