import { defineStore } from 'pinia'
import { shallowRef } from 'vue'
import { storedText } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { addressToSign, openWeChatBrowser, type WeChatBrowser } from '@/platform/weChatBrowser'
import { transferCall } from '@/platform/weChatTransfer'
import { mallApi } from '@/utils/api'
import type { JssdkConfig } from '@/utils/api/records/account'
import { buildConfig } from '@/utils/server/buildConfig'
import { answered } from '@/utils/server/failure'

/** The mall's official account, once it has been signed for. */
export const appIdEntry = storedText('getAppId')

/** The WeChat browser that shows this page; rejects when its script doesn't load. */
export const openWeChat = () => openWeChatBrowser(buildConfig.weixinScript)

/** All that the app asks WeChat for: one signature allows it, whichever page comes first. */
const calls = ['updateAppMessageShareData', 'updateTimelineShareData', transferCall]
const openTagList = ['wx-open-launch-weapp']

async function configure({ appId, timestamp, nonceStr, signature, jsApiList = [], debug }: JssdkConfig) {
  const browser = await openWeChat()
  browser.config({
    debug: Boolean(debug),
    appId,
    timestamp,
    nonceStr,
    signature,
    jsApiList: [...new Set([...calls, ...jsApiList])],
    openTagList: [...openTagList],
  })
  await new Promise<void>((resolve, reject) => {
    browser.error(reject)
    browser.ready(resolve)
  })
  return browser
}

interface Signed {
  url: string
  config: Promise<JssdkConfig>
  /** Once it has taken the signature. */
  browser: Promise<WeChatBrowser>
}

/** The present address, as the mall has signed it. */
const useSignature = defineStore('weChatSignature', () => ({ last: shallowRef<Signed>() }))

function sign() {
  const signature = useSignature()
  const url = addressToSign()
  if (signature.last?.url === url) return signature.last
  const config = mallApi.user.jssdkConfig({ url }).then((reply) => {
    appIdEntry.set(reply.config.appId)
    return reply.config
  })
  const asked = { url, config, browser: config.then(configure) }
  signature.last = asked
  // The next one who needs it asks again.
  asked.browser.catch(() => {
    if (signature.last === asked) signature.last = undefined
  })
  return asked
}

/** The WeChat browser, in which this page may do all that the app asks for; rejects where the mall or WeChat refuses. */
export const signedWeChat = () => sign().browser

/** Learns the mall's account in WeChat; where the mall has none it says why. */
export async function initJssdk(callback?: (config: JssdkConfig) => void) {
  const { code, msg, data } = await answered(sign().config)
  if (code === 0) callback?.(data)
  else toast(msg)
}

/**
 * Prepares the tag with which a page in the WeChat browser opens a mini program. Settles when the tag can be used, or
 * with who has refused it, which the person has been told.
 */
export async function initUnionPayOpenTag(
  callback?: (config: JssdkConfig) => void,
): Promise<'ready' | 'refused by the mall' | 'refused by WeChat'> {
  const { config, browser } = sign()
  const { code, msg, data } = await answered(config)
  if (code !== 0) {
    toast(msg)
    return 'refused by the mall'
  }
  try {
    await browser
  } catch (failure) {
    console.info('云闪付开放标签配置失败', failure)
    toast('开放标签配置失败')
    return 'refused by WeChat'
  }
  callback?.(data)
  return 'ready'
}
