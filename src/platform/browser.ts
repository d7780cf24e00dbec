import { Capacitor } from '@capacitor/core'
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

/** Opens a web address outside the app. */
export function openBrowser(text: string) {
  const address = webAddress(text)
  if (!address) {
    toast('链接无法打开')
    return false
  }
  const open = () => window.open(address, '_blank', 'noopener,noreferrer')
  // Browsers block a window that opens long after the tap, as where a reply took its time: then there is a button for it.
  const isBlocked = !Capacitor.isNativePlatform() && navigator.userActivation?.isActive === false
  if (isBlocked) void openByTap(open)
  else open()
  return true
}

async function openByTap(open: () => unknown) {
  const { askModal } = await import('./modal')
  if (await askModal({ content: '页面已准备好', confirmText: '打开', showCancel: false })) open()
}
