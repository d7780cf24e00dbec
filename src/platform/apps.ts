import { Capacitor } from '@capacitor/core'
import { openBrowser, openOnPhone, webAddress } from './browser'
import { choose } from './choice'
import { pause } from './pause'
import { hasPhoneServices } from './phoneServices'

/** The payment apps that the mall's servers send people to. Any other address could do anything on the phone. */
const known: Record<string, string> = {
  'alipays:': '支付宝',
  'alipay:': '支付宝',
  'weixin:': '微信',
  'upwrp:': '云闪付',
}

const patienceMs = 2500

/** A browser doesn't tell whether an app has opened: the page is then hidden behind it. */
async function leaveFor(address: string) {
  location.href = address
  await pause(patienceMs)
  return document.hidden
}

/** Opens an address in another app of the phone; answers whether that app is there. */
export async function openOtherApp(address: string) {
  if (webAddress(address)) return openBrowser(address)
  const name = known[/^[a-z]+:/.exec(address)?.[0] ?? '']
  if (!name) return false
  if (!hasPhoneServices()) return leaveFor(address)
  if (!Capacitor.isNativePlatform()) {
    const opened = await choose([{ text: `打开${name}`, value: true }], { cancelText: `没有安装${name}` })
    return opened === true
  }
  return openOnPhone(address)
}
