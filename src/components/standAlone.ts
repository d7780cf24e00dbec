import type { VNode } from 'vue'

/**
 * For the page's own button beside a search field, `@vue:mounted="standAlone"`: Vant makes a button of what stands around
 * it, too, which phones that read aloud would tap in its place.
 */
export function standAlone({ el }: VNode) {
  for (const name of ['role', 'tabindex']) el?.parentElement.removeAttribute(name)
}
