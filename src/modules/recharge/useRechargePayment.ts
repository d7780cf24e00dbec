import { rememberedTrade } from './rememberedTrade'
import { useTradeOnPage } from '../cashier/useTrade'

type TradeOnPage = Parameters<typeof useTradeOnPage>

/** Pays a recharge at the page's cashier, which asks for it again when the person comes back from a payment app. */
export function useRechargePayment(
  cashier: TradeOnPage[0],
  { account, wish, create }: TradeOnPage[1] & { account: string },
) {
  return useTradeOnPage(cashier, {
    wish,
    async create() {
      const trade = await create()
      rememberedTrade.keep(account, trade.trade_no)
      return trade
    },
  })
}
