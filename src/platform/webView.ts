import { storedText } from './storage'

/** What an outside web page may use of the phone. */
export type PhoneRight = 'camera' | 'microphone'

interface OutsidePage {
  url: string
  title: string
  rights: readonly PhoneRight[]
  /** What the page tells the app, as it came. */
  heard: (told: unknown) => void
  /** It was closed there, by the person or by itself. */
  closed: () => void
}

/** What the web view gives each page in it. */
export interface WebViewShell {
  postMessage: (message: { detail: object }) => void
  close: () => void
}

declare global {
  interface Window {
    mobileApp?: WebViewShell
  }
}

/**
 * Runs within the outside page, so it may use nothing from here. The page speaks to the app as it would from a frame, and
 * uses of the phone what it is lent: the web view itself lends all that the app may use.
 */
export function connect(rights: readonly PhoneRight[]) {
  if (document.documentElement.dataset.connected) return
  document.documentElement.dataset.connected = 'yes'
  window.addEventListener('message', ({ source, data }) => {
    if (source === window) window.mobileApp?.postMessage({ detail: { told: data } })
  })
  Object.defineProperty(navigator, 'geolocation', { value: undefined })
  const devices = navigator.mediaDevices
  const lend = devices?.getUserMedia.bind(devices)
  if (lend)
    devices.getUserMedia = async (wanted = {}) => {
      const isLent =
        (!wanted.video || rights.includes('camera')) && (!wanted.audio || rights.includes('microphone'))
      if (!isLent) throw new DOMException('not allowed', 'NotAllowedError')
      return lend(wanted)
    }
}

/** Goes when the person signs out: the next one isn't let in by the cookies of this one. */
const cookiesEntry = storedText('webViewCookies', { personal: true })

/**
 * Shows a page of a service that the mall works with over the app, in a web view of its own: there a service can log people
 * in, and none refuses to be shown. Answers what closes it.
 */
export async function openWebView({ url, title, rights, heard, closed }: OutsidePage) {
  const { BackgroundColor, InAppBrowser } = await import('@capgo/capacitor-inappbrowser')
  let view: string | undefined
  /** The one before may still be closing, and windows that the page opens have events of their own. */
  const isOurs = ({ id }: { id?: string }) => view !== undefined && (id ?? view) === view
  const join = ({ id }: { id?: string }) => {
    InAppBrowser.executeScript({ id, code: `(${connect})(${JSON.stringify(rights)})` }).catch(
      (error: unknown) => console.info('the page has gone', error),
    )
  }
  const listeners = await Promise.all([
    // The first is early, the second certain.
    InAppBrowser.addListener('urlChangeEvent', join),
    InAppBrowser.addListener('browserPageLoaded', join),
    InAppBrowser.addListener('messageFromWebview', (event) => {
      if (isOurs(event) && event.detail && 'told' in event.detail) heard(event.detail.told)
    }),
    InAppBrowser.addListener('closeEvent', (event) => {
      if (!isOurs(event)) return
      stopListening()
      closed()
    }),
  ])
  const stopListening = () => listeners.forEach((listener) => void listener.remove())
  try {
    const { id } = await InAppBrowser.openWebView({
      url,
      title,
      backgroundColor: BackgroundColor.WHITE,
      showReloadButton: true,
      // Android's own button goes back within the page first.
      activeNativeNavigationForWebview: true,
      enabledSafeBottomMargin: true,
      openBlankTargetInWebView: true,
      clearCookiesOnOpen: !cookiesEntry.get(),
    })
    view = id
    cookiesEntry.set('1')
  } catch (error) {
    stopListening()
    throw error
  }
  return () => {
    stopListening()
    return InAppBrowser.close({ id: view })
  }
}

/**
 * Shows any other web page over the app, in the phone's browser: there it asks the person for what it wants to use, and
 * they see whose page it is.
 */
export async function openBrowserSheet(url: string) {
  const { InAppBrowser } = await import('@capgo/capacitor-inappbrowser')
  await InAppBrowser.open({ url })
}
