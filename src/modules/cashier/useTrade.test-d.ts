import { useTrade } from './useTrade'

// Read by the type check alone: an order without a trade's number has to say what is paid of it.

const payment = () => ({ total: 1 })
declare const buyTrade: () => Promise<{ trade_no: string }>
declare const buyTicket: () => Promise<{ ticket_id: number; transaction: { trade_no: string } }>

useTrade(buyTrade, { payment })
useTrade(buyTicket, { payment, tradeOf: ({ transaction }) => transaction })
// @ts-expect-error: a ticket is no trade
useTrade(buyTicket, { payment })
