import { onBeforeUnmount, watch, type Ref } from 'vue'
import { onPullDown } from '@/platform/pages'

const pullPx = 60

/**
 * Leads on from category to category: back where the page is pulled down, on where its list is pulled further up at its
 * end. `end` is what stands there; `touch` and `release` hear of the fingers on the list.
 */
export function usePullOn(
  end: Readonly<Ref<HTMLElement | null>>,
  { back, on }: { back: () => void; on: () => void },
) {
  onPullDown(back)

  let isAtEnd = false
  const sight = new IntersectionObserver(
    ([entry]) => (isAtEnd = entry !== undefined && entry.intersectionRatio > 0.9),
    { threshold: [0, 0.95] },
  )
  watch(end, (line) => {
    sight.disconnect()
    isAtEnd = false
    if (line) sight.observe(line)
  })
  onBeforeUnmount(() => sight.disconnect())

  let pulledFrom: number | undefined
  function touch({ touches }: TouchEvent) {
    pulledFrom = isAtEnd ? touches[0]?.clientY : undefined
  }
  function release({ changedTouches }: TouchEvent) {
    const to = changedTouches[0]?.clientY
    if (pulledFrom !== undefined && to !== undefined && pulledFrom - to > pullPx) on()
  }
  return { touch, release }
}
