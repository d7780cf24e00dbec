import { choose } from './choice'
import { askSigned, callWeChat, playsWeChat, type WeChatBrowser } from './weChatBrowser'

/** A payment to a person that WeChat hands over once they accept it. */
interface Transfer {
  mchId: string
  appId: string
  package: string
}

export const transferCall = 'requestMerchantTransfer'

async function standIn() {
  const accepted = await choose([{ text: '确认收款', value: 'ok' }], { title: '微信转账' })
  return accepted ?? 'cancel'
}

/**
 * Shows WeChat's own page on which the person accepts a transfer, and answers "ok", "cancel" or why not. Nothing when
 * this WeChat is too old for it.
 */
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
  return isOffered ? askSigned(() => callWeChat(transferCall, { ...transfer })) : undefined
}
