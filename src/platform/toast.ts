import { showToast } from 'vant'

/** Above the loading indicator, which would hide its words. */
const zIndex = 3001

/** Phones that read aloud speak it at once. */
const spoken = { role: 'alert' }

/** When the last notice has been read. */
let readAt = 0

/** A short notice, with a picture over it where one is given; an empty text shows nothing. */
export function toast(text: unknown, duration = 2000, picture?: string) {
  const message = text === undefined || text === null ? '' : String(text)
  if (!message) return
  readAt = Date.now() + duration
  showToast({ ...spoken, message, duration, icon: picture, wordBreak: 'break-word', zIndex })
}

/** How long somebody still reads what their tap has done. */
export const readingMs = () => Math.max(0, readAt - Date.now())

/** For an app that has ended: nobody reads its notices any more. */
export function endReading() {
  readAt = 0
}
