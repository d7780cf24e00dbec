import { isPaid } from '@/utils/phone/pay'

export interface CardTrade {
  trade_id: number
  trade_no: string
}

/** Orders a card once, however often its payment is begun; what has been paid meanwhile is ordered anew. */
export function useCardOrder<Order>(create: (order: Order) => Promise<CardTrade>) {
  let made: { wish: string; trade: CardTrade } | undefined
  return async (order: Order) => {
    const wish = JSON.stringify(order)
    if (made?.wish !== wish || (await isPaid(made.trade.trade_id)))
      made = { wish, trade: await create(order) }
    return made.trade
  }
}
