import { storedText } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { openWeChatBrowser, type WeChatConfig } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'
import type { JssdkConfig } from '@/utils/api/records/account'
import { buildConfig } from '@/utils/server/buildConfig'

/** The mall's official account, once it has been signed for. */
export const appIdEntry = storedText('getAppId')

/** The WeChat browser that shows this page; rejects when its script doesn't load. */
export const openWeChat = () => openWeChatBrowser(buildConfig.weixinScript)

/** The mall signs the page's address; without a signature there is no configuration. */
async function askForConfig() {
  const [url = ''] = location.href.split('#')
  const { code, msg, data } = await mallApi.user.jssdkConfig.reply({ url })
  if (code !== 0) {
    toast(msg)
    return undefined
  }
  appIdEntry.set(data.config.appId)
  return data.config
}

function signed({ appId, timestamp, nonceStr, signature, jsApiList = [] }: JssdkConfig): WeChatConfig {
  return { debug: false, appId, timestamp, nonceStr, signature, jsApiList }
}

/** Prepares the WeChat browser for the mall's own pages in it. */
export async function initJssdk(callback?: (config: JssdkConfig) => void) {
  const config = await askForConfig()
  if (!config) return
  try {
    const browser = await openWeChat()
    browser.config({ ...signed(config), debug: Boolean(config.debug) })
  } catch (error) {
    // The login, which follows, needs no more than the mall's id.
    console.info('WeChat not configured', error)
  }
  callback?.(config)
}

/**
 * Prepares the tag with which a page in the WeChat browser opens a mini program. Settles when the tag can be used, or
 * with who has refused it, which the person has been told.
 */
export async function initUnionPayOpenTag(
  callback?: (config: JssdkConfig) => void,
): Promise<'ready' | 'refused by the mall' | 'refused by WeChat'> {
  const config = await askForConfig()
  if (!config) return 'refused by the mall'
  try {
    const browser = await openWeChat()
    browser.config({ ...signed(config), openTagList: ['wx-open-launch-weapp'] })
    await new Promise<void>((resolve, reject) => {
      browser.ready(resolve)
      browser.error(reject)
    })
  } catch (failure) {
    console.info('云闪付开放标签配置失败', failure)
    toast('开放标签配置失败')
    return 'refused by WeChat'
  }
  callback?.(config)
  return 'ready'
}

/** The WeChat browser once it has taken the mall's signature for these calls; nothing when the mall refuses. */
export async function signedWeChat(jsApiList: string[]) {
  const config = await askForConfig()
  if (!config) return undefined
  const browser = await openWeChat()
  browser.config({ ...signed({ ...config, jsApiList }), debug: Boolean(config.debug) })
  await new Promise<void>((resolve, reject) => {
    browser.ready(resolve)
    browser.error(reject)
  })
  return browser
}
