import { nextTick, ref, type Ref } from 'vue'
import { gripOf, type Grip } from '@/components/pictures/placement'

/**
 * Two fingers enlarge what scrolls in `view`, whose content follows `scale`; what lies between them stays there. The rest
 * is the browser's own scrolling.
 */
export function usePinch(
  view: Readonly<Ref<HTMLElement | null>>,
  { least, most }: { least: number; most: number },
) {
  const scale = ref(1)
  let last: Grip | undefined

  async function zoom({ x, y }: Grip, by: number) {
    const box = view.value?.getBoundingClientRect()
    if (!view.value || !box) return
    const wanted = Math.min(Math.max(scale.value * by, least), most)
    const grown = wanted / scale.value
    const [left, top] = [x - box.left, y - box.top]
    const spot = { x: (view.value.scrollLeft + left) * grown, y: (view.value.scrollTop + top) * grown }
    scale.value = wanted
    await nextTick()
    view.value?.scrollTo(spot.x - left, spot.y - top)
  }

  const gripIn = ({ touches }: TouchEvent) =>
    touches.length > 1 ? gripOf([...touches].map(({ clientX: x, clientY: y }) => ({ x, y }))) : undefined

  return {
    scale,
    touchstart: (event: TouchEvent) => void (last = gripIn(event)),
    touchmove(event: TouchEvent) {
      const grip = gripIn(event)
      if (grip) event.preventDefault()
      if (grip && last) void zoom(grip, grip.spread / last.spread)
      last = grip
    },
    /** What a touchpad's two fingers send, and a mouse's wheel with the control key. */
    wheel(event: WheelEvent) {
      if (!event.ctrlKey) return
      event.preventDefault()
      void zoom({ x: event.clientX, y: event.clientY, spread: 1 }, Math.exp(-event.deltaY / 300))
    },
  }
}
