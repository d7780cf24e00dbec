import { defineComponent, h } from 'vue'
import type { GroupPageOptions } from './groupPage'
import GroupPage from './GroupPage.vue'

/** The page of people who buy together: who they are, how many are missing, and how to invite them. */
export function defineGroupPage(page: GroupPageOptions) {
  return defineComponent({ name: 'GroupPage', render: () => h(GroupPage, { page }) })
}
