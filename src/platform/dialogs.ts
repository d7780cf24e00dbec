import { markRaw, shallowReactive, type Component } from 'vue'
import { isServerThere } from './network'
import { toast } from './toast'

interface OpenDialog {
  key: number
  component: Component
  props: Record<string, unknown>
  answer: (answer: unknown) => void
  finish: (answer: unknown) => void
}

/** Drawn by the root component, over whatever page asked. */
export const openDialogs = shallowReactive<OpenDialog[]>([])

let nextKey = 1

/**
 * Shows a dialog of one's own and answers what it emits with `finish`; nothing when it was closed without an answer.
 * The component draws its own popup and is removed as soon as it has finished. What is to open, copy or ask for a file is
 * emitted with `answer` at the tap itself, before the popup has gone: iPhones allow that only then.
 */
export function openDialog<Answer>(component: Component, props: Record<string, unknown> = {}) {
  return new Promise<Answer | undefined>((resolve) => {
    const key = nextKey++
    const finish = (answer: unknown) => {
      const index = openDialogs.findIndex((dialog) => dialog.key === key)
      if (index >= 0) openDialogs.splice(index, 1)
      resolve(answer as Answer | undefined)
    }
    const answer = (given: unknown) => resolve(given as Answer | undefined)
    openDialogs.push({ key, component: markRaw(component), props, answer, finish })
  })
}

/** Grows with each change of the page in front: what one was about to ask is no business of the next. */
let pageChanges = 0

/**
 * The same for a component whose code is loaded only now: `loadDialog(() => import('./MyDialog.vue'), props)`. Who has
 * gone on to another page by then isn't asked; who can't get the code is told why.
 */
export async function loadDialog<Answer>(
  load: () => Promise<{ default: Component }>,
  props?: Record<string, unknown>,
) {
  const askedOn = pageChanges
  try {
    const { default: component } = await load()
    if (askedOn === pageChanges) return await openDialog<Answer>(component, props)
  } catch (error) {
    console.error(error)
    toast((await isServerThere()) ? '页面已更新，请刷新后重试' : '网络不给力，请稍后重试')
  }
  return undefined
}

/** They belong to the page that asked, which gives way to another. */
export function closeDialogs() {
  pageChanges += 1
  while (closeDialog());
}

/** Closes the newest dialog without an answer; false when the page lies open. */
export function closeDialog() {
  const newest = openDialogs.at(-1)
  newest?.finish(undefined)
  return newest !== undefined
}
