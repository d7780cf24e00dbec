import { storedText } from '@/platform/storage'

const tradeNo = storedText('rechargeTradeNo', { personal: true })
const filled = storedText('rechargeAccount', { personal: true })

/** The last recharge that was handed to the cashier; it outlives the page, as a payment app may outlast it. */
export const rememberedTrade = {
  /** `account` is what it fills: each page asks only after its own. */
  keep(account: string, trade_no: string) {
    filled.set(account)
    tradeNo.set(trade_no)
  },
  of: (account: string) => (filled.get() === account ? tradeNo.get() : ''),
  forget: tradeNo.remove,
}
