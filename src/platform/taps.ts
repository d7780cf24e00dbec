import type { VNode } from 'vue'

let isTapped = false

/** Whether a tap, or a key, is dealt with at this moment: whatever is waited for, such as a reply, ends that. */
export const isDuringTap = () => isTapped

function beginTap() {
  isTapped = true
  setTimeout(() => (isTapped = false))
}

/** Once for the document: tests start the app in it again and again. */
export function followTaps() {
  for (const type of ['click', 'keydown']) window.addEventListener(type, beginTap, true)
}

const buttonByRole = '[role][tabindex="0"]:not(button, a, input, textarea, [role=dialog])'

/** Held down, Enter would also answer the question that it has led to: a dialog takes it for its "确定". */
function dropHeldEnter(event: KeyboardEvent) {
  const { key, repeat, target } = event
  const writes = target instanceof Element && target.matches('textarea, [contenteditable]')
  if (key !== 'Enter' || !repeat || writes) return
  event.preventDefault()
  event.stopImmediatePropagation()
}

/** Browsers press only their own buttons by key, not Vant's, nor a title that leads on. */
export function tapByKeys() {
  window.addEventListener('keydown', dropHeldEnter, true)
  document.addEventListener('keydown', (event) => {
    const { key, target, repeat } = event
    // Phones have keys, too, but only to type.
    if (key === 'Tab') document.documentElement.classList.add('by-keys')
    if (!['Enter', ' '].includes(key) || !(target instanceof HTMLElement) || !target.matches(buttonByRole))
      return
    event.preventDefault()
    if (!repeat) target.click()
  })
}

/** Taps this close together are one double or triple tap. */
const pauseMs = 350
const reachPx = 30

const layerOf = ({ target }: PointerEvent) =>
  target instanceof Element ? target.closest('.van-popup, .van-overlay, .page') : null

/**
 * What has just appeared under the finger doesn't take the rest of a double or triple tap: it was meant for the page or
 * popup that has gone, or lies below now.
 */
export function keepTapsTogether() {
  let last = { time: -Infinity, x: 0, y: 0, layer: null as Element | null }
  let isStray = false

  function begin(event: PointerEvent) {
    const { timeStamp: time, clientX: x, clientY: y } = event
    const layer = layerOf(event)
    const isNext = time - last.time < pauseMs && Math.hypot(x - last.x, y - last.y) < reachPx
    isStray = isNext && layer !== last.layer
    last = { time, x, y, layer: isStray ? last.layer : layer }
  }

  function stop(event: Event) {
    // What the app itself clicks is no tap.
    if (!isStray || !event.isTrusted) return
    event.stopImmediatePropagation()
    // Touches are heard passively, so that scrolling needn't wait for them; their click comes after them.
    if (event instanceof MouseEvent) event.preventDefault()
    if (event.type === 'click') isStray = false
  }

  window.addEventListener('pointerdown', begin, true)
  for (const type of ['pointerdown', 'touchstart', 'touchmove', 'touchend', 'mousedown', 'mouseup', 'click'])
    window.addEventListener(type, stop, { capture: true, passive: type.startsWith('touch') })
}

/**
 * Hears taps before what lies within: `@vue:mounted="hearFirst(keep, $event)"`. After a listener of Vue's own with
 * `.capture`, all others would ignore them once the phone's clock has been set back.
 */
export const hearFirst = (hear: (tap: MouseEvent) => unknown, { el }: VNode) =>
  el?.addEventListener('click', hear, true)
