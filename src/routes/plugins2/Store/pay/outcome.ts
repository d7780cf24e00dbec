import { tradeAmount } from '@/modules/cashier/trades'
import { paymentApi } from '@/utils/phone/pay'
import { logInFirst } from '@/utils/server/failure'

/** 1: paid; -1: not; 0: the mall hasn't got the money, though the link may say so. Without an answer the link counts. */
export async function outcomeOf(payCode: number, trade_id: string) {
  if (payCode !== 1 || !trade_id) return payCode
  const known = await paymentApi.verify.reply({ trade_id }).catch(() => undefined)
  if (!known || known.code === 0 || known.code === logInFirst) return payCode
  // Nobody pays the trade of an order that costs nothing.
  return Number(await tradeAmount({ trade_id: Number(trade_id) })) === 0 ? payCode : 0
}
