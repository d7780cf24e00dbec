import { showToast } from 'vant'

/** A short notice, with a picture over it where one is given; an empty text shows nothing. */
export function toast(text: unknown, duration = 2000, picture?: string) {
  const message = text === undefined || text === null ? '' : String(text)
  if (message) showToast({ message, duration, icon: picture, wordBreak: 'break-word' })
}
