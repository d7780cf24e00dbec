import type { CardTrade } from '@/editions/serviceCards/useCardOrder'
import { storedText } from '@/platform/storage'

const entries = {
  id: storedText('secondaryCardTradeId', { personal: true }),
  no: storedText('secondaryCardTradeNo', { personal: true }),
}

/** The last card order, for the page that pays it. */
export const cardTrade = {
  get: (): CardTrade => ({ trade_id: Number(entries.id.get()), trade_no: entries.no.get() }),
  set({ trade_id, trade_no }: CardTrade) {
    entries.id.set(String(trade_id))
    entries.no.set(trade_no)
  },
}
