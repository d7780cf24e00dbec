import { onBeforeUnmount, onMounted, ref, type Ref } from 'vue'
import type { PageInstance } from './pageInstance'

interface Scrolled {
  scroller: Ref<HTMLElement | undefined>
  content: Ref<HTMLElement | undefined>
  /** Whether the page itself is there, not what stands in its place. */
  isDrawn: () => boolean
}

const nearEndPx = 80

/** Tells a page how far it is scrolled, and when its next rows are due. */
export function usePageScroll(page: PageInstance, { scroller, content, isDrawn }: Scrolled) {
  /** A bar over white cards needs an edge. */
  const isScrolled = ref(false)
  let wasNearEnd = false
  function followScroll() {
    const view = scroller.value
    if (!view || !page.state.visible) return
    isScrolled.value = view.scrollTop > 0
    page.call('scroll', view.scrollTop)
    const isNearEnd = view.scrollTop + view.clientHeight >= view.scrollHeight - nearEndPx
    if (isNearEnd && !wasNearEnd) page.call('reachBottom')
    wasNearEnd = isNearEnd
  }

  // Content that doesn't fill the page can't be scrolled to its end, yet its next rows are due.
  const growth = new ResizeObserver(() => {
    wasNearEnd = false
    if (isDrawn() && content.value && content.value.offsetHeight > 0) followScroll()
  })
  const room = new ResizeObserver(() => {
    scroller.value?.style.setProperty('--page-room', `${scroller.value.clientHeight}px`)
  })
  onMounted(() => {
    if (content.value) growth.observe(content.value)
    if (scroller.value) room.observe(scroller.value)
  })
  onBeforeUnmount(() => {
    growth.disconnect()
    room.disconnect()
  })

  return { isScrolled, followScroll }
}
