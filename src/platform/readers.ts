import type { VNode } from 'vue'

const dialog = '.van-popup[role=dialog]'
/** What was tapped last. iPhones leave the focus elsewhere. */
let tapped: HTMLElement | null = null
const openers = new WeakMap<HTMLElement, HTMLElement | null>()

/** The words of a place without those of its `parts`. Test documents have no `innerText`. */
function linesOf(place: HTMLElement, parts = '') {
  const read = ({ innerText }: Partial<HTMLElement>) => innerText?.trim().split(/\s*\n\s*/) ?? []
  const others = parts ? [...place.querySelectorAll<HTMLElement>(parts)].flatMap(read) : []
  return read(place).filter((line) => line && !others.includes(line))
}

/** By its heading or its first words. False as long as only buttons are there. */
function name(place: HTMLElement) {
  const heading = place.querySelector('h1, h2, h3')?.textContent?.trim()
  const words = heading || linesOf(place, 'button, .van-loading').slice(0, 2).join(' ')
  place.ariaLabel = words || linesOf(place).slice(0, 2).join(' ')
  return words !== ''
}

/** Phones speak the name of what gets the focus. Where its words come with a reply, they are spoken then. */
function enter(place: HTMLElement) {
  const isNamed = name(place)
  if (!place.contains(document.activeElement)) place.focus({ preventScroll: true })
  if (isNamed) return
  let given = place.ariaLabel
  const words = new MutationObserver(() => {
    const isLeft = document.activeElement !== place
    // A page may have got its title meanwhile.
    const isTitled = place.ariaLabel !== given
    if (!isLeft && !isTitled && !name(place)) return void (given = place.ariaLabel)
    words.disconnect()
    if (isLeft) return
    place.blur()
    place.focus({ preventScroll: true })
  })
  words.observe(place, { childList: true, subtree: true, characterData: true })
}

function enterPopup(popup: HTMLElement) {
  // It is heard of more than once.
  if (openers.has(popup) && popup.contains(document.activeElement)) return
  openers.set(popup, tapped)
  popup.ariaModal = 'true'
  popup.querySelector(':scope > .van-popup__close-icon')?.setAttribute('aria-label', '关闭')
  const ground = popup.previousElementSibling
  if (ground?.matches('.van-overlay[role=button]')) ground.ariaLabel = '关闭弹窗'
  enter(popup)
}

function leavePopup(popup: HTMLElement) {
  const ways = [openers.get(popup), document.querySelector<HTMLElement>('.page:not([hidden])')]
  openers.delete(popup)
  // A button that has asked is locked until the answer is there.
  setTimeout(() => {
    for (const way of ways) {
      const { activeElement: focused, body } = document
      if (focused === body || popup.contains(focused)) way?.focus({ preventScroll: true })
    }
  })
}

function follow({ target: popup }: Event) {
  if (!(popup instanceof HTMLElement) || !popup.matches(dialog)) return
  if (popup.className.includes('-enter-')) enterPopup(popup)
  if (popup.className.includes('-leave-')) leavePopup(popup)
}

function keepTapped({ target }: Event) {
  tapped = target instanceof Element ? target.closest<HTMLElement>('button, a, [tabindex]') : null
}

/** A page without a title goes by its heading. */
function enterPage({ target }: Event) {
  if (target instanceof HTMLElement && target.matches('.page[aria-label=""]')) enter(target)
}

/**
 * Phones that read aloud stay where the focus is: a popup takes it while it is open, and gives it back. All popups are heard
 * here as they begin to move, however a page draws them.
 *
 * Once for the document: tests start the app in it again and again.
 */
export function leadReaders() {
  for (const type of ['transitionrun', 'animationstart']) document.addEventListener(type, follow)
  document.addEventListener('click', keepTapped, true)
  document.addEventListener('focusin', enterPage)
}

/** What a dialog draws may begin with the ground beside its popup. */
function popupOf({ el }: VNode) {
  for (let at = el as Node | null; at; at = at.nextSibling) {
    if (at instanceof HTMLElement && at.matches(dialog)) return at
  }
  return undefined
}

/** For a dialog that is there at once, without moving. */
export function enterDialog(drawn: VNode) {
  const popup = popupOf(drawn)
  if (popup) enterPopup(popup)
}

/** For one that goes at once, as it does when somebody goes back. */
export function leaveDialog(drawn: VNode) {
  const popup = popupOf(drawn)
  if (popup && openers.has(popup)) leavePopup(popup)
}
