import { tabBar } from '@/components/tabBar'
import { static_img_url } from '@/utils/mall/mall'

const folder = '/customAddons2/SuperOrder'
const picture = (name: string) => static_img_url(`addons/SuperOrder/${name}.png`)

export const withTabBar = tabBar(() => [
  {
    text: '报单区',
    route: `${folder}/index`,
    icon: picture('order-unselected'),
    chosenIcon: picture('order-selected'),
  },
  {
    text: '我的',
    route: `${folder}/My/index`,
    icon: picture('my-unselected'),
    // Spelt so on the mall's servers.
    chosenIcon: picture('my-seleted'),
  },
])
