import { inject, provide, shallowReactive } from 'vue'
import type { Component, InjectionKey } from 'vue'

/**
 * A popup decides by itself whether it has something to show, and says `done` when it was closed or has nothing:
 * then the next one's turn comes.
 */
export interface PagePopup {
  component: Component
  props?: Record<string, unknown>
}

function createQueue() {
  const waiting = shallowReactive<PagePopup[]>([])
  return {
    waiting,
    /** Lets the popup wait for its turn; one that waits already isn't added again. */
    add(popup: PagePopup) {
      if (!waiting.some(({ component }) => component === popup.component)) waiting.push(popup)
    },
    done: () => void waiting.shift(),
  }
}

export type PagePopups = ReturnType<typeof createQueue>

const popupsKey: InjectionKey<PagePopups> = Symbol('popups')

/** The popups of the page that the component stands on: one is open at a time. */
export function usePagePopups() {
  const known = inject(popupsKey, undefined)
  if (known) return known
  const queue = createQueue()
  provide(popupsKey, queue)
  return queue
}
