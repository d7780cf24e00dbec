import { mallApi } from '@/utils/api'
import { exactAdd } from '@/utils/values/exact'

/** A trade with the call that has brought it: a second try to pay needs a fresh one. */
export async function renewable<Trade extends object>(renew: () => Promise<Trade>) {
  return { ...(await renew()), renew }
}

/** For orders that the mall itself numbers. Add-ons with numbers of their own have a call of their own. */
export const mallOrders = (order_ids: number[]) => ({
  order_ids,
  renew: () => mallApi.order.toPay({ id: order_ids }, { showLoading: true }),
  async amount() {
    const orders = await Promise.all(order_ids.map((order_id) => mallApi.order.detail({ order_id })))
    return orders.reduce((sum, { pay_money }) => exactAdd(sum, pay_money), 0)
  },
})

/** What the cashier needs to take the money for orders that exist. */
export async function mallTrade(order_ids: number[]) {
  const orders = mallOrders(order_ids)
  return { ...(await orders.renew()), ...orders }
}
