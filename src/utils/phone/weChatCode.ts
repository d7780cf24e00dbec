import { formatAddress, usePage, useQuery } from '@/platform/pages'
import { storedText } from '@/platform/storage'
import { isWeChat } from '@/platform/weChatBrowser'
import { signEntry } from '@/utils/server/buildConfig'
import { Refusal } from '@/utils/server/failure'
import { randomText } from '@/utils/values/random'
import { appIdEntry, initJssdk } from './wechatJsSdk'

const authorizeUrl = 'https://open.weixin.qq.com/connect/oauth2/authorize'

/** What this phone has sent to WeChat with its question: a link may bring the code of somebody else's account. */
const askedEntry = storedText('weChatLoginState')

const failed = (msg: string) => new Refusal({ code: -1, msg, data: null })

/** WeChat tells who a visitor of the mall's web pages is by a code: it sends them back with it to the page that asks. */
export function useWeChatCode() {
  const page = usePage()
  const { code, state } = useQuery({ code: '', state: '' })
  const query = { ...page.query, code: undefined, state: undefined }
  const address = formatAddress({ route: page.route, query })
  // The code serves once: no way back and no reload may send it again.
  if (code || state) page.reloadAs(address)
  let isAnswer = Boolean(code || state)

  async function askWeChat() {
    if (!appIdEntry.get()) await initJssdk()
    if (!appIdEntry.get()) throw failed('商城还没有开通微信登录')
    const asked = signEntry.get() + randomText()
    askedEntry.set(asked)
    const back = new URL(address, location.origin)
    // The demo mall's WeChat agrees at once.
    if (__IS_DEMO__) {
      back.searchParams.set('code', 'demo')
      back.searchParams.set('state', asked)
      return location.replace(back.href)
    }
    const question = new URLSearchParams({
      appid: appIdEntry.get(),
      connect_redirect: '1',
      redirect_uri: back.href,
      response_type: 'code',
      scope: 'snsapi_userinfo',
      state: asked,
    })
    location.replace(`${authorizeUrl}?${question}#wechat_redirect`)
  }

  /** Answers nothing to who is on the way to WeChat. Each code comes once; the next call asks for another. */
  async function getWxCode() {
    const asked = askedEntry.get()
    // Whoever is back without an answer would only be sent there again.
    if (isAnswer || asked) {
      isAnswer = false
      askedEntry.remove()
      if (!code || !asked || state !== asked) throw failed('微信授权未完成，请重新登录')
      return code
    }
    if (isWeChat()) return askWeChat()
    if (__IS_DEMO__) return 'demo'
    throw failed('请在微信中打开')
  }

  return { getWxCode }
}
