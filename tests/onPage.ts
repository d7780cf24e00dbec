import { defineComponent, type VNodeChild } from 'vue'
import { openApp } from './kit'

type Options = Exclude<Parameters<typeof openApp>[1], undefined>

/** Opens the app on a page `/piece` that shows just this. */
export function onPage(draw: () => VNodeChild, options: Options = {}) {
  const pages = {
    '/piece': async () => ({ default: defineComponent({ setup: () => draw }) }),
    ...options.pages,
  }
  return openApp('/piece', { ...options, pages })
}
