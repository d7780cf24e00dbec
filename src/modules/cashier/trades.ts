import { mallApi } from '@/utils/api'
import { OrderStatus, type OrderRecord } from '@/utils/api/records/order'
import type { PayOrder } from '@/utils/api/records/payment'
import { hasMoney, paymentApi } from '@/utils/phone/pay'
import { answered, given, recordOf, Refusal } from '@/utils/server/failure'
import { exactAdd } from '@/utils/values/exact'

/** Whether a trade is paid, or its order is: by another trade, such as on another phone. */
export async function isTradePaid({ trade_id, isPaid }: Pick<PayOrder, 'trade_id' | 'isPaid'> = {}) {
  if (trade_id && (await hasMoney(trade_id))) return true
  // The mall may have forgotten an order that nobody has paid.
  const { code, data } = await answered(isPaid?.() ?? Promise.resolve(false))
  return code === 0 && data
}

type Priced = Pick<PayOrder, 'amount' | 'trade_id' | 'rand_rule' | 'is_enable_rand_fee'>

/** Nothing where the mall doesn't tell. A random reduction comes off later, as the page says. */
async function feeOf({ trade_id, rand_rule, is_enable_rand_fee }: Priced) {
  if (!trade_id || rand_rule?.length || is_enable_rand_fee === 1) return undefined
  const reply = await paymentApi.trade.reply({ trade_id }).catch(() => undefined)
  return reply?.code === 0 ? reply.data?.pay_fee : undefined
}

/** What a trade comes to by now, as its order says, else by itself. Nobody pays while neither can be asked. */
export async function tradeAmount(trade: Priced = {}) {
  if (!trade.amount) return feeOf(trade)
  try {
    return await trade.amount()
  } catch (failure) {
    const fee = await feeOf(trade)
    if (fee === undefined && !(failure instanceof Refusal)) throw failure
    return fee
  }
}

/** A trade with the call that has brought it: a second try to pay needs a fresh one. */
export async function renewable<Trade extends object>(renew: () => Promise<Trade>) {
  return { ...(await recordOf(renew())), renew }
}

const paidStates: number[] = [
  OrderStatus.paid,
  OrderStatus.shipped,
  OrderStatus.received,
  OrderStatus.completed,
  OrderStatus.awaitingPickup,
  OrderStatus.awaitingComment,
]

/** The mall has the money of this order. */
export const isPaidOrder = ({ order_status, pay_status }: OrderRecord) =>
  pay_status === 1 || paidStates.includes(order_status)

/** What orders are known by on each page that takes money for them. A deposit isn't what is paid later. */
export const payKey = (order_ids: number[], button = 'pay') =>
  order_ids.map((id) => `${button} ${id}`).join() || undefined

/** For orders that the mall itself numbers. Add-ons with numbers of their own have a call of their own. */
export function mallOrders(order_ids: number[]) {
  const read = () => Promise.all(order_ids.map((order_id) => given(mallApi.order.detail({ order_id }))))
  return {
    order_ids,
    orderKey: payKey(order_ids),
    renew: () => mallApi.order.toPay({ id: order_ids }, { showLoading: true }),
    amount: async () => (await read()).reduce((sum, { pay_money }) => exactAdd(sum, pay_money), 0),
    isPaid: async () => (await read()).every(isPaidOrder),
  }
}

/** What the cashier needs to take the money for orders that exist. */
export async function mallTrade(order_ids: number[]) {
  const orders = mallOrders(order_ids)
  return { ...(await renewable(orders.renew)), ...orders }
}
