import { tabBar } from '@/components/tabBar'
import { static_img_url } from '@/utils/mall/mall'

export const folder = '/customAddons2/DecorationHousekeeper'
export const picture = (name: string) => static_img_url(`DecorationHousekeeper/${name}.png`)

export const withTabBar = tabBar(() => [
  { text: '装修管家', route: `${folder}/housekeeper-list`, icon: 'shop-o', chosenIcon: 'shop' },
  { text: '师傅', route: `${folder}/master-list`, icon: 'friends-o', chosenIcon: 'friends' },
  { text: '我的', route: `${folder}/my`, icon: 'user-o', chosenIcon: 'manager' },
])
