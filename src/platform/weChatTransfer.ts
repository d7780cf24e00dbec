import { choose } from './choice'
import { playsWeChat, type WeChatBrowser } from './weChatBrowser'

/** A payment to a person that WeChat hands over once they accept it. */
interface Transfer {
  mchId: string
  appId: string
  package: string
}

/** How it went: "success", "fail" when the person declined, else `err_desc` may say why not. */
interface Receipt {
  result: string
  err_desc?: string
}

declare global {
  interface Window {
    WeixinJSBridge?: {
      invoke: (call: string, parameters: Transfer, callback: (receipt: Receipt) => void) => void
    }
  }
}

export const transferCall = 'requestMerchantTransfer'

async function standIn(): Promise<Receipt> {
  const accepted = await choose([{ text: '确认收款', value: 'success' }], { title: '微信转账' })
  return { result: accepted ?? 'fail' }
}

/** Shows WeChat's own page on which the person accepts a transfer; nothing when this WeChat is too old for it. */
export async function acceptTransfer(browser: WeChatBrowser, transfer: Transfer) {
  if (__IS_DEMO__ && playsWeChat.get() && !window.WeixinJSBridge) return standIn()
  const isOffered = await new Promise<boolean>((resolve) => {
    if (!browser.checkJsApi) return resolve(false)
    browser.checkJsApi({
      jsApiList: [transferCall],
      success: ({ checkResult }) => resolve(checkResult[transferCall] === true),
      fail: () => resolve(false),
    })
  })
  const bridge = window.WeixinJSBridge
  if (!isOffered || !bridge) return undefined
  return new Promise<Receipt>((resolve) => bridge.invoke(transferCall, transfer, resolve))
}
