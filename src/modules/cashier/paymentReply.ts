import { formatAddress } from '@/platform/pages'
import type { PaymentReply, PaymentRequest } from '@/utils/api/records/payment'
import type { ApiReply } from '@/utils/server/contract'

/** The page that goes on to Alipay's own, where the app runs in a browser. */
export function alipayPage(reply: PaymentReply | null, { trade_id }: PaymentRequest) {
  if (typeof reply !== 'object' || !reply?.zfbUrl) return undefined
  const { zfbUrl, orderId } = reply
  // Add-ons number their orders themselves: only the server can say which of the mall's this is.
  const query = { zfbUrl: JSON.stringify(zfbUrl), orderId, trade_id }
  return formatAddress({ route: '/plugins/pages/order/zfbPayGuide', query })
}

/** Of a large amount, which the person transfers at the bank later: nothing has been paid yet. */
export const transferIdentifier = (reply: PaymentReply | null) =>
  typeof reply === 'object' ? reply?.account_tis : undefined

/** A card may have expired as well, or a way to pay be closed: those leave the trade as it is. */
const closedWords = /(订单|交易|支付单)[^，,。]*(关闭|失效|过期|取消)/
/** Of what the person pays with, or of a payment that has arrived. */
const otherWords = /密码|余额|卡|支付方式|登录|已支付/

/**
 * What a refused payment means for its trade. "closed": nobody can pay it any more. "refused": in another way it may go,
 * but who gives up on it wants another trade.
 */
export function refusalOf({ code, msg }: ApiReply) {
  if (code !== 0 && closedWords.test(msg)) return 'closed'
  return code === 0 || otherWords.test(msg) ? undefined : 'refused'
}
