import { defineComponent, h } from 'vue'
import type { Component } from 'vue'
import AddonTabBar from '@/components/AddonTabBar.vue'
import { usePage } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'

const folder = '/customAddons2/SuperOrder'
const picture = (name: string) => static_img_url(`addons/SuperOrder/${name}.png`)

/** One of the add-on's two main pages, with the bar that leads to the other. */
export const withTabBar = (content: Component) =>
  defineComponent({
    setup() {
      const page = usePage()
      const entries = [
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
      ]
      const onAgain = () => page.redirect(page.route)
      return () => [h(content), h(AddonTabBar, { entries, onAgain })]
    },
  })
