import { tabBar } from '@/components/tabBar'
import { static_img_url } from '@/utils/mall/mall'

const icons = (name: string) => ({
  icon: static_img_url(`addons/CloudClinic/${name}_unselected.png`),
  chosenIcon: static_img_url(`addons/CloudClinic/${name}_selected.png`),
})

export const withTabBar = tabBar(() => [
  { text: '立即检测', route: '/customAddons/CloudClinic/index', ...icons('detection') },
  { text: '查看报告', route: '/customAddons/CloudClinic/report', ...icons('report') },
])
