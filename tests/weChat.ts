import { vi } from 'vitest'
import type { MenuShare } from '@/platform/weChatBrowser'
import { whenTestEnds } from './endings'

const agents = {
  android: 'Mozilla/5.0 (Linux; Android 14; Pixel 7) MicroMessenger/8.0.50',
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) MicroMessenger/8.0.50',
}

type Call = 'getBrandWCPayRequest' | 'requestMerchantTransfer' | 'updateAppMessageShareData'

/**
 * Plays WeChat's browser around the next app. A call's `answers` come one after the other, the last for ever; "nothing"
 * is none. `asked` lists what the app wanted of it.
 */
export function playWeChat(phone: keyof typeof agents, answers: Partial<Record<Call, string[]>> = {}) {
  const asked: [call: string, given: object][] = []
  const answer = (call: string, given: object) => {
    asked.push([call, given])
    const known = answers[call as Call] ?? ['ok']
    return `${call}:${known.length > 1 ? known.shift() : known[0]}`
  }
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agents[phone])
  vi.stubGlobal('wx', {
    config: (config: object) => answer('config', config),
    ready: (listener: () => void) => listener(),
    error: () => {},
    checkJsApi: ({ jsApiList, success }: { jsApiList: string[]; success: (found: object) => void }) =>
      success({ checkResult: Object.fromEntries(jsApiList.map((call) => [call, true])) }),
    updateAppMessageShareData({
      success,
      fail,
      ...content
    }: MenuShare & Record<'success' | 'fail', Function>) {
      const errMsg = answer('updateAppMessageShareData', content)
      if (errMsg.endsWith(':ok')) success()
      else fail({ errMsg })
    },
  })
  vi.stubGlobal('WeixinJSBridge', {
    invoke(call: string, given: object, tell: (answer: { err_msg: string }) => void) {
      const err_msg = answer(call, given)
      if (!err_msg.endsWith(':nothing')) tell({ err_msg })
    },
  })
  whenTestEnds(() => vi.unstubAllGlobals())
  return {
    asked,
    /** What a call was given, each time. */
    given: (call: string) => asked.filter(([name]) => name === call).map(([, given]) => given),
  }
}
