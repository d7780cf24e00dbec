const openers = new WeakMap<Element, Element | null>()

function enter(popup: HTMLElement) {
  const focused = document.activeElement
  popup.ariaModal = 'true'
  // Test documents have no `innerText`.
  const { innerText = '' } = popup as Partial<HTMLElement>
  popup.ariaLabel = innerText.trim().split(/\n+/, 2).join(' ')
  const ground = popup.previousElementSibling
  if (ground?.matches('.van-overlay[role=button]')) ground.ariaLabel = '关闭弹窗'
  if (popup.contains(focused)) return
  openers.set(popup, focused)
  popup.focus({ preventScroll: true })
}

function leave(popup: HTMLElement) {
  const focused = document.activeElement
  const opener = openers.get(popup)
  if (focused !== document.body && !popup.contains(focused)) return
  if (opener instanceof HTMLElement && !opener.matches('input, textarea'))
    opener.focus({ preventScroll: true })
}

function follow({ target: popup }: Event) {
  if (!(popup instanceof HTMLElement) || !popup.matches('.van-popup[role=dialog]')) return
  if (popup.className.includes('-enter-')) enter(popup)
  if (popup.className.includes('-leave-')) leave(popup)
}

/**
 * Phones that read aloud stay where the focus is: a popup takes it while it is open, and gives it back. All popups are heard
 * here as they begin to move, however a page draws them.
 */
export function leadReaders() {
  for (const type of ['transitionrun', 'animationstart']) document.addEventListener(type, follow)
}

/** For a dialog that is there at once, without moving. */
export function enterDialog() {
  const popup = [...document.querySelectorAll<HTMLElement>('.app > .van-popup[role=dialog]')].at(-1)
  if (popup) enter(popup)
}
