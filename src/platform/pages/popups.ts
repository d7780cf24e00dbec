const isOpen = (popup: HTMLElement) =>
  popup.style.display !== 'none' && !/-leave-(from|active|to)/.test(popup.className)

const height = (popup: HTMLElement) => Number(popup.style.zIndex)

const crosses = '[aria-label=关闭], [data-closes], .van-popup__close-icon, .van-action-sheet__close'

/** A popup's cross, or what is marked as one, else the ground beside it where a tap there closes it. */
function wayOut(popup: HTMLElement) {
  const buttons = [...popup.querySelectorAll<HTMLElement>('button, [role=button]')].filter(
    (button) => button.closest('.van-popup') === popup,
  )
  const ground = popup.previousElementSibling
  return (
    buttons.find((button) => button.matches(crosses)) ??
    (ground instanceof HTMLElement && ground.matches('.van-overlay[role=button]') ? ground : undefined)
  )
}

/**
 * What a tap closes the topmost popup of the seen page with. Pages draw their popups as they like; read from what is
 * drawn, going back closes each of them in its own way.
 */
export function wayOutOfPopup() {
  return [...document.querySelectorAll<HTMLElement>('.page:not([hidden]) .van-popup')]
    .filter(isOpen)
    .sort((one, other) => height(other) - height(one))
    .map(wayOut)
    .find(Boolean)
}
