import { watch } from 'vue'
import { OrderStatus } from '@/utils/api/records/order'
import { Refusal } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import type { MallOrder } from './types'
import { writeOffApi } from './writeOffApi'

const waiting: number[] = [OrderStatus.paid, OrderStatus.shipped, OrderStatus.awaitingPickup]
const handedOut: number[] = [OrderStatus.received, OrderStatus.completed, OrderStatus.awaitingComment]

export const isWaiting = ({ order_status }: MallOrder) => waiting.includes(order_status)

/** A neighbour hands it out for a code, which stands behind the order's own button. */
export const isAtNeighbour = ({ pickup_info }: MallOrder) => pickup_info?.is_enable_write_off === 1

/** Its own code, or the place of a neighbour who wants none. */
const saysItself = ({ clerk_code, pickup_info }: MallOrder) => Boolean(clerk_code || pickup_info)

/** Where an order is fetched, and with which code, as far as the order doesn't say so itself. */
export function usePickupPlace(fetched: () => MallOrder | undefined) {
  let known: Awaited<ReturnType<typeof writeOffApi.code>> | undefined
  async function findPlace() {
    const order = fetched()
    if (!order || (saysItself(order) && !isAtNeighbour(order))) return undefined
    if (!isWaiting(order) && !handedOut.includes(order.order_status)) return undefined
    try {
      known = await writeOffApi.code({ order_id: order.id })
    } catch (failure) {
      // Once the code has done its work, the mall may no longer tell of it.
      if (!(failure instanceof Refusal) || (isWaiting(order) && !isAtNeighbour(order))) throw failure
    }
    return known
  }
  const place = useLoad(findPlace, { immediate: false })
  watch(fetched, (order) => order && place.load())
  return place
}
