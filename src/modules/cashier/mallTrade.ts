import { mallApi } from '@/utils/api'
import type { PayOrder } from '@/utils/api/records/payment'

/** For orders that the mall itself numbers. Add-ons with numbers of their own have a call of their own. */
export const mallOrders = (order_ids: number[]) => ({
  order_ids,
  renew: () => mallApi.order.toPay({ id: order_ids }, { showLoading: true }),
})

/** What the cashier needs to take the money for orders that exist. */
export async function mallTrade(order_ids: number[]): Promise<PayOrder> {
  const orders = mallOrders(order_ids)
  return { ...(await orders.renew()), ...orders }
}
