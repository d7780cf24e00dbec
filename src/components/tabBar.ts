import { defineComponent, h, type Component } from 'vue'
import AddonTabBar from './AddonTabBar.vue'

export interface TabEntry {
  text: string
  route: string
  icon: string
  /** While its page is open. */
  chosenIcon?: string
  count?: number
  /** It opens over the page, to come back to, not in its place. */
  isOver?: boolean
}

export interface TabBarOptions<Entry> {
  /** Answers false to stay. */
  mayOpen?: (entry: Entry) => boolean | Promise<boolean>
}

/**
 * Puts an add-on's bar under its main pages: `const withTabBar = tabBar(() => [{ text, route, icon }])`, then
 * `export default withTabBar(defineLedger({ … }))`. The entries are read anew when a count in them changes; without
 * any there is no bar.
 */
export function tabBar<Entry extends TabEntry>(entries: () => Entry[], options: TabBarOptions<Entry> = {}) {
  return (content: Component) =>
    defineComponent({
      name: 'PageWithTabBar',
      render: () => [h(content), h(AddonTabBar<Entry>, { entries: entries(), ...options })],
    })
}
