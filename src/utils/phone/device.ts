import { getNetworkType, onNetworkChange } from '@/platform/network'
import { getSystemInfo } from '@/platform/systemInfo'
import { isWeChat } from '@/platform/weChatBrowser'

const barHeightPx = 44
const patienceMs = 10_000

/** Where a page's content begins below a bar that the page draws itself, in px. */
export function navBarHeight() {
  return getSystemInfo().statusBarHeight + barHeightPx
}

/** Phones whose lower edge belongs to the system need more space there. */
export function isIphoneX() {
  return getSystemInfo().safeAreaBottom > 0
}

export { isWeChat }
/** False in the app: what it guards belongs to the mall's web pages. */
export const isWebview = () => false

/** A new iPhone asks its owner whether the app may go online: waits for the answer, though not for ever. */
export async function waitForNetwork() {
  if (getSystemInfo().platform !== 'ios') return
  const type = await getNetworkType().catch(() => undefined)
  if (type !== 'none') return
  await new Promise<void>((resolve) => {
    const done = () => {
      clearTimeout(timer)
      stop()
      resolve()
    }
    const timer = setTimeout(done, patienceMs)
    const stop = onNetworkChange(({ isConnected, networkType }) => {
      if (isConnected && ['wifi', '4g', '5g'].includes(networkType)) done()
    })
  })
}
