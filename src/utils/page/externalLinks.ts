import { decodeText } from '@/platform/decodeText'
import { openPage } from '@/platform/pages'

/** The pages that a link into the mall's own web pages may open in the app. */
const innerPaths = ['/plugins/pages/goods/detail']

/** The app's page that a link into the mall's web pages means; empty for any other link. */
export function getExternalInnerUrl(link: string) {
  const text = decodeText(link)
  const known = innerPaths.find((path) => text.includes(path))
  const start = text.includes('#/') ? text.indexOf('#/') + 1 : known ? text.indexOf(known) : text.length
  const [page = ''] = text.slice(start).split('#')
  return innerPaths.some((path) => page.startsWith(path)) ? page : ''
}

/** Opens a link in the app, as one of its pages or in the web view; an empty link opens nothing and answers false. */
export function jumpExternalLink(link: string) {
  if (!link) return false
  const page = getExternalInnerUrl(link)
  if (page) openPage(page)
  else openPage('/pages/index/webView', { url: link })
  return true
}
