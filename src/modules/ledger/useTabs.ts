import { computed, ref, watch } from 'vue'
import type { AnyLedgerTab } from './types'

/** What a tab sends, and where to. */
function sentBy({ own, query }: AnyLedgerTab) {
  const url: unknown = own && Reflect.get(own.list, 'url')
  return JSON.stringify([url, own?.query, query])
}

interface TabsOptions {
  /** The place of the tab that the page opens on. */
  first: () => number
  /** Until the summary has told which tabs there are, none is taken as chosen. */
  isSettled: () => boolean
}

/** The chosen tab, which stays chosen when a reply renames or moves it. */
export function useTabs(tabs: () => readonly AnyLedgerTab[], { first, isSettled }: TabsOptions) {
  const keys = computed(() => {
    const sent = tabs().map(sentBy)
    // Those that send the same are told apart by their order.
    return sent.map((key, place) => `${key} ${sent.slice(0, place).filter((other) => other === key).length}`)
  })
  const chosen = ref<string>()
  const current = computed(() => {
    const place = chosen.value === undefined ? first() : keys.value.indexOf(chosen.value)
    return keys.value[place] === undefined ? 0 : place
  })
  const tabKey = computed(() => keys.value[current.value] ?? '')
  /**
   * What the chosen tab asks for: where the next one asks for the same, its records are there already. What a list asks
   * for that is no single call only itself knows.
   */
  const sentKey = computed(() => {
    const tab = tabs()[current.value] ?? {}
    return tab.own && !('url' in tab.own.list) ? tabKey.value : sentBy(tab)
  })
  watch(
    [keys, isSettled],
    () => {
      if (isSettled()) chosen.value = keys.value[current.value]
    },
    { flush: 'sync' },
  )
  const chooseTab = (place: number) => (chosen.value = keys.value[place])
  return { current, tabKey, sentKey, chooseTab }
}
