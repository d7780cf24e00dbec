import { defineComponent, h } from 'vue'
import type { Component } from 'vue'
import { usePage } from '@/platform/pages'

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
