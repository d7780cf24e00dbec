import { hasPhoneServices, phoneServices } from './phoneServices'
import type { MiniProgramTarget } from './phonePlugin'
import { toast } from './toast'
import { isWeChat } from './weChatBrowser'

/** A browser opens neither, whatever one tries. */
const tellWhere = () => toast(isWeChat() ? '请在 App 中打开' : '请在 App 或微信中打开')

/** Opens a mini program over the app; answers what it handed over once the person is back. */
export async function openMiniProgram(target: MiniProgramTarget): Promise<Record<string, unknown>> {
  if (!hasPhoneServices()) {
    tellWhere()
    return {}
  }
  try {
    if (target.appId) return (await phoneServices.openMiniProgram(target)).extraData ?? {}
  } catch (error) {
    console.error('the mini program failed to open', error)
  }
  toast('小程序暂时无法打开')
  return {}
}

/** Shows a page of a mini program's plugin over the app. */
export async function openPluginPage(url: string) {
  if (!hasPhoneServices()) return tellWhere()
  try {
    await phoneServices.openPluginPage({ url })
  } catch (error) {
    console.error('the page of a plugin failed to open', error)
    toast('页面暂时无法打开')
  }
}

async function attempt(step: () => Promise<void>) {
  try {
    await step()
    return true
  } catch (error) {
    console.info('there is nothing to go back to', error)
    return false
  }
}

/** These leave the app where it runs as a mini program; anywhere else they answer false. */
export const returnToMiniProgram = (extraData: object) =>
  attempt(() => phoneServices.returnToMiniProgram({ extraData }))
export const leaveMiniProgram = (extraData?: object) =>
  attempt(() => phoneServices.leaveMiniProgram({ extraData }))
export const returnToApp = (parameter: string) => attempt(() => phoneServices.returnToApp({ parameter }))
