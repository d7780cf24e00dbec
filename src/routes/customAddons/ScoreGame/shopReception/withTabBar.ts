import { tabBar } from '@/components/tabBar'
import { static_img_url } from '@/utils/mall/mall'

const entry = (text: string, page: string, picture: string) => ({
  text,
  route: `/customAddons/ScoreGame/shopReception/${page}`,
  icon: static_img_url(`/addons/ScoreGame/${picture}-logo.png`),
  chosenIcon: static_img_url(`/addons/ScoreGame/${picture}-logo-select.png`),
})

export const withTabBar = tabBar(() => [
  entry('数据统计', 'index', 'statistics'),
  entry('订单', 'orderList', 'order'),
])
