import type { ShallowRef } from 'vue'
import { onPageScroll } from '@/platform/pages'

/** Leads to the parts of a page, the children of one element; `scrolled` hears of all other scrolling. */
export function usePageParts(
  parent: Readonly<ShallowRef<HTMLElement | null>>,
  scrolled: (parts: Element[], top: number) => void,
) {
  let isLeading = false
  const parts = () => [...(parent.value?.children ?? [])]
  onPageScroll((top) => {
    if (!isLeading) scrolled(parts(), top)
    isLeading = false
  })
  return (index: number) => {
    isLeading = true
    parts()[index]?.scrollIntoView()
  }
}
