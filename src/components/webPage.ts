import { handOver, openPage } from '@/platform/pages'
import type { PhoneRight } from '@/platform/webView'

/** As it is handed over to the page that shows it. */
export interface WebPage {
  url: string
  rights?: readonly PhoneRight[]
}

/** Shows an outside page in the app and lets it use the phone: for services of the mall, such as a face check. */
export function openWebPage(page: WebPage, title?: string) {
  openPage('/pages/index/webView', { name: handOver(page), title })
}

const closing = 'close-web-page'

/** For a page of the mall's own that the app shows as an outside one: it has done its work. False where nothing shows it so. */
export function closeWebPage() {
  if (window.parent !== window) window.parent.postMessage(closing, '*')
  else if (window.mobileApp) window.mobileApp.close()
  else return false
  return true
}

export const isClosing = ({ data }: MessageEvent) => data === closing
