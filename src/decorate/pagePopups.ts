import { inject, provide, watch, type InjectionKey } from 'vue'
import { whenIdle } from '@/platform/idle'
import { pageKey } from '@/platform/pages'
import { failureText } from '@/utils/server/failure'

/**
 * Finds out whether there is something to tell, and settles when that has been shown and closed. After a call it waits
 * `untilSeen`, as the person may have gone on to another page meanwhile.
 */
export type PagePopup = (untilSeen: () => Promise<void>) => Promise<unknown>

export interface PagePopups {
  /** The popup's turn comes when those before it are closed and the page is seen. */
  add(popup: PagePopup): void
}

const popupsKey: InjectionKey<PagePopups> = Symbol('popups')

function createQueue(): PagePopups {
  const state = inject(pageKey)?.state
  const untilSeen = () =>
    new Promise<void>((resolve) => {
      const stop = watch(
        () => state?.visible !== false,
        (isSeen) => {
          if (!isSeen) return
          resolve()
          queueMicrotask(() => stop())
        },
        { immediate: true },
      )
    })
  // The page itself comes first.
  let turn = whenIdle()
  return {
    add(popup) {
      turn = turn
        .then(untilSeen)
        .then(() => popup(untilSeen))
        .then(
          () => {},
          // Nobody has asked for it: a lost reply or a refusal is no news to the person.
          (error: unknown) =>
            console[failureText(error) === undefined ? 'error' : 'info']('popup left out', error),
        )
    },
  }
}

/** The popups of the page that the component stands on: one is open at a time. */
export function usePagePopups() {
  const known = inject(popupsKey, undefined)
  if (known) return known
  const queue = createQueue()
  provide(popupsKey, queue)
  return queue
}
