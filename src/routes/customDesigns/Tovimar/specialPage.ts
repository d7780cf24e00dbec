import { defineComponent, h, type Component } from 'vue'
import SpecialInfo from '@/components/SpecialInfo.vue'

/** A page that is blank while the mall has to hide what it says. */
export const specialPage = (page: Component) =>
  defineComponent({ name: 'SpecialPage', render: () => h(SpecialInfo, () => h(page)) })
