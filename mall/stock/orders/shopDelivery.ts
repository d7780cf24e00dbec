import { ShippingType } from '@/utils/api/records/order'
import type { OrderData, OrderPreview } from '@/utils/api/records/checkout'
import type { Visit } from '../../engine'
import { addresses } from '../people/addresses'

/** Where buyers may collect what they order from a shop, which also brings it to them within its town. */
export interface Counter {
  address: string
  town: string
  /** The least that it delivers for, in yuan. */
  deliversFrom: number
}

const ways = [
  { id: ShippingType.local, name: '同城配送' },
  { id: ShippingType.pickup, name: '到店自提' },
]

/** An order's price at a shop with a counter. */
export function atCounter(
  shown: OrderPreview,
  data: OrderData,
  counter: Counter,
  visit: Visit,
): OrderPreview {
  const common = { ...shown, shipping_type_list: ways, store_address: counter.address }
  const book = visit.of(addresses).of(visit.user.user_id)
  if (data.shipping_type === ShippingType.pickup)
    return { ...common, is_address: 0, address_info: shown.address_info ?? book[0] ?? null }
  const address = book.find(({ id }) => id === data.address_id)
  return {
    ...common,
    out_of_range: address && address.city !== counter.town ? 1 : 0,
    initial_delivery_amount: counter.deliversFrom,
  }
}
