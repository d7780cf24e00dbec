import { defineComponent, h, type Component } from 'vue'
import { usePage, useQuery } from '@/platform/pages'
import DatingTabBar from './DatingTabBar.vue'

/** For pages that are components: `usePage({ title, accent: datingAccent })`. */
export const datingAccent = '#FF588C'

/** Gives a defined page the community's colour: `export default datingPage(defineLedger({ … }))`. */
export const datingPage = (content: Component) =>
  defineComponent({
    name: 'DatingPage',
    setup() {
      usePage({ accent: datingAccent })
      return () => h(content)
    },
  })

/** The same with the community's tab bar, unless a link opens the page with `isTab` 0 to come back from. */
export const datingTab = (content: Component) =>
  defineComponent({
    name: 'DatingTab',
    setup() {
      const isTab = useQuery({ isTab: '1' }).isTab === '1'
      usePage({ accent: datingAccent, back: !isTab })
      return () => [h(content), isTab && h(DatingTabBar)]
    },
  })
