import { mallApi } from '@/utils/api'

/** A trade with the call that has brought it: a second try to pay needs a fresh one. */
export async function renewable<Trade extends object>(renew: () => Promise<Trade>) {
  return { ...(await renew()), renew }
}

/** For orders that the mall itself numbers. Add-ons with numbers of their own have a call of their own. */
export const mallOrders = (order_ids: number[]) => ({
  order_ids,
  renew: () => mallApi.order.toPay({ id: order_ids }, { showLoading: true }),
})

/** What the cashier needs to take the money for orders that exist. */
export async function mallTrade(order_ids: number[]) {
  return { ...(await renewable(mallOrders(order_ids).renew)), order_ids }
}
