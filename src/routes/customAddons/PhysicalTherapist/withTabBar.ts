import { tabBar } from '@/components/tabBar'
import { static_img_url } from '@/utils/mall/mall'
import { therapistTitle } from './therapistTitle'

const entry = (text: string, page: string, picture: string) => ({
  text,
  route: `/customAddons/PhysicalTherapist/${page}`,
  icon: static_img_url(`/addons/ScoreGame/${picture}.png`),
  chosenIcon: static_img_url(`/addons/ScoreGame/${picture}_fill.png`),
})

export const withTabBar = tabBar(() => [
  entry(therapistTitle(), 'index', 'physiotherapy'),
  entry('项目数据', 'projectData/index', 'ProjectData'),
])
