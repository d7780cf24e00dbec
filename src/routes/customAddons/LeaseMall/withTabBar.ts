import { tabBar } from '@/components/tabBar'
import { static_img_url } from '@/utils/mall/mall'

const folder = '/customAddons/LeaseMall'
const entry = (text: string, route: string, picture: string) => ({
  text,
  route,
  icon: static_img_url(`/addons/LeaseMall/${picture}_unselected.png`),
  chosenIcon: static_img_url(`/addons/LeaseMall/${picture}_selected.png`),
})

export const withTabBar = tabBar(() => [
  entry('选购', `${folder}/index`, 'choosebuy'),
  entry('活动', `${folder}/activity`, 'activity'),
  entry('我的', `${folder}/my`, 'my'),
])
