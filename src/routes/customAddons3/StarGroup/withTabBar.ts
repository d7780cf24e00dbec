import { defineComponent, h } from 'vue'
import type { Component } from 'vue'
import AddonTabBar from '@/components/AddonTabBar.vue'

const entries = [
  { text: '活动中心', icon: 'icon-huodongzhongxin', route: '/customAddons3/StarGroup/activityCenter' },
  { text: '我的', icon: 'icon-wode1', route: '/customAddons3/StarGroup/starGroup' },
].map((entry) => ({ ...entry, isOver: true }))

/** One of the add-on's two main pages, with the bar that leads to the other. */
export const withTabBar = (content: Component) =>
  defineComponent({ render: () => [h(content), h(AddonTabBar, { entries })] })
