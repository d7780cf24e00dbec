import { App } from '@capacitor/app'
import { Capacitor } from '@capacitor/core'
import { webAddress } from './browser'
import { closeDialog } from './dialogs'
import { openPage, pageNamedBy } from './pages'
import { wayOutOfPopup } from './pages/popups'

/** The page that a link into the mall means; empty for what else comes here, such as the way back from a payment. */
function linkedPage(link: string, appId: string) {
  const address = webAddress(link.replace(new RegExp(`^${appId}:/*`, 'i'), 'https://mall/'))
  if (!address) return ''
  const page = pageNamedBy(new URL(address))
  return page.startsWith('/?') || page === '/' ? '' : page
}

/** For Android's own button: back in the app, and out of it from the first page. */
function goBack(canGoBack: boolean) {
  if (canGoBack) return history.back()
  if (closeDialog()) return
  const way = wayOutOfPopup()
  if (way) way.click()
  else void App.minimizeApp()
}

/** Follows what the phone asks of the app: to open a link, to go back. */
export async function followPhone() {
  if (Capacitor.getPlatform() === 'android') await import('./android.css')
  await App.addListener('backButton', ({ canGoBack }) => goBack(canGoBack))
  const { id } = await App.getInfo()
  // The link with which the app was started waits for this.
  await App.addListener('appUrlOpen', ({ url }) => {
    const page = linkedPage(url, id)
    if (page) openPage(page)
  })
}
