import { showToast } from 'vant'

/** A short notice without an icon; an empty text shows nothing. */
export function toast(text: unknown, duration = 2000) {
  const message = text === undefined || text === null ? '' : String(text)
  if (message) showToast({ message, duration, wordBreak: 'break-word' })
}
