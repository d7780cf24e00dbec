import { hasPhoneServices, phoneServices } from './phoneServices'
import type { PayOutcome } from './phonePlugin'
import { callWeChat, isInMiniProgram, isRealWeChat } from './weChatBrowser'

export type { PayOutcome }

/** WeChat takes payments for the web pages in its browser, but not for those that one of its mini programs shows. */
const paysInWeChat = () => isRealWeChat() && !isInMiniProgram()

/** Whether an outside channel can be paid here at all. */
export const hasPayment = () => hasPhoneServices() || paysInWeChat()

const weChatFields = ['appId', 'timeStamp', 'nonceStr', 'package', 'signType', 'paySign']

/** What WeChat's payment is started with, all of it text; nothing where the mall has sent something else. */
function weChatPayment(parameters: unknown, ownAppId: string) {
  const given: Record<string, unknown> = { appId: ownAppId, ...Object(parameters) }
  const fields = weChatFields.map((name) => [name, String(given[name] ?? '')] as const)
  return fields.every(([, text]) => text) ? Object.fromEntries(fields) : undefined
}

const weChatOutcomes: Record<string, PayOutcome> = { ok: 'paid', cancel: 'cancelled' }

/**
 * Hands the server's payment parameters to the payment app. What it reports isn't proof: the server has the last word.
 * `ownAppId` is the mall's account in WeChat, for a reply that names none.
 */
export async function payByPhone(parameters: unknown, payType: string, ownAppId = ''): Promise<PayOutcome> {
  const inWeChat = paysInWeChat() && weChatPayment(parameters, ownAppId)
  if (inWeChat) return weChatOutcomes[await callWeChat('getBrandWCPayRequest', inWeChat)] ?? 'failed'
  if (!hasPhoneServices()) return 'failed'
  try {
    return (await phoneServices.pay({ payType, parameters })).outcome
  } catch (error) {
    console.error('the payment app failed', error)
    return 'unknown'
  }
}
