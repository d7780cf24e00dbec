import { Capacitor } from '@capacitor/core'
import { isDuringTap } from './taps'
import { toast } from './toast'

/** The address when it is one of the web; links of merchants and scanned codes may hold anything. */
export function webAddress(text: string) {
  try {
    const address = new URL(text.trim())
    return ['http:', 'https:'].includes(address.protocol) ? address.href : undefined
  } catch {
    return undefined
  }
}

/** Whether a page of the app can show an address within it: one that came encrypted shows no other kind. */
export const canFrame = (address: string) => address.startsWith('https:') || location.protocol === 'http:'

/**
 * Leaves the app's own web page for another one, such as a payment's, that is no less encrypted; the way back leads here.
 * The phone app opens it beside itself.
 */
export function leaveForWebPage(text: string) {
  const address = webAddress(text)
  if (!address || !canFrame(address)) return void toast('链接无法打开')
  if (Capacitor.isNativePlatform()) openBrowser(address)
  else window.open(address, '_self')
}

/**
 * Hands an address to the phone's own apps, also long after the tap: an iPhone's web view opens a window only during it.
 * Answers whether one of them took it.
 */
export async function openOnPhone(url: string) {
  const { AppLauncher } = await import('@capacitor/app-launcher')
  try {
    return (await AppLauncher.openUrl({ url })).completed
  } catch (error) {
    console.info('no app for the address', error)
    return false
  }
}

/** Opens a web address outside the app. */
export function openBrowser(text: string) {
  const address = webAddress(text)
  if (!address) {
    toast('链接无法打开')
    return false
  }
  if (Capacitor.isNativePlatform())
    void openOnPhone(address).then((isOpen) => isOpen || toast('链接无法打开'))
  else if (isDuringTap()) window.open(address, '_blank', 'noopener,noreferrer')
  // iPhones open no window after a reply, and don't say so: the page gives way, and the way back leads here.
  else window.open(address, '_self')
  return true
}
