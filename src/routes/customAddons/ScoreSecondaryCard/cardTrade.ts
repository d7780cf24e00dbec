import { storedText } from '@/platform/storage'
import type { TradeReply } from '@/utils/api/records/payment'
import type { Amount } from '@/utils/values/money'

const entries = {
  id: storedText('secondaryCardTradeId', { personal: true }),
  no: storedText('secondaryCardTradeNo', { personal: true }),
  price: storedText('secondaryCardTradePrice', { personal: true }),
}

/** The last card order, for the page that pays it. */
export const cardTrade = {
  get: (): TradeReply => ({ trade_id: Number(entries.id.get()), trade_no: entries.no.get() }),
  /** What it was ordered for. */
  price: entries.price.get,
  set({ trade_id, trade_no }: TradeReply, price: Amount) {
    entries.price.set(String(price))
    entries.id.set(String(trade_id))
    entries.no.set(trade_no)
  },
}
