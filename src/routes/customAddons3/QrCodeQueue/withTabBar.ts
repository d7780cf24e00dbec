import { defineComponent, h } from 'vue'
import type { Component } from 'vue'
import AddonTabBar from '@/components/AddonTabBar.vue'
import { static_img_url } from '@/utils/mall/mall'

const folder = '/customAddons3/QrCodeQueue'
const entry = (text: string, route: string, picture: string) => ({
  text,
  route: folder + route,
  icon: static_img_url(`/addons/QrCodeQueue/${picture}_non.png`),
  chosenIcon: static_img_url(`/addons/QrCodeQueue/${picture}_sel.png`),
})

/** One of the add-on's two main pages, with the bar that leads to the other. */
export const withTabBar = (content: Component) =>
  defineComponent({
    setup() {
      const entries = [entry('首页', '/index', 'home'), entry('个人', '/personal/index', 'personal')]
      return () => [h(content), h(AddonTabBar, { entries })]
    },
  })
