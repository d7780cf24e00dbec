import { addonApi, coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { CartGroup, CartItem, CartPieces } from './records/cart'

/** Changes of the mall's cart; its list and quantities have entries in the endpoint table. */
export const cartApi = coreApi('v1/goods/cart', {
  add: post<CartPieces, null>('add'),
  /** What lies in it, for pages that count it. */
  held: get<{}, CartGroup[]>('index'),
  batchAdd: post<{ goods_list: CartPieces[] }, null>('batch-add'),
  remove: post<{ list: { attr_id: number }[] }, null>('del'),
})

interface StoreLine {
  store_id: number
  attr_id: number
}

/** The cart of the mall's stores; what goes into it has an entry in the endpoint table. */
export const storeCartApi = coreApi('store/v1/cart', {
  /** Of one store, or of all. */
  list: get<{ store_id?: number | string }, CartGroup[]>('list'),
  update: post<CartPieces & { store_id: number }, null>('update'),
  remove: post<{ list: StoreLine[] }, null>('del'),
})

/** The cart of purchasers; its list and what goes into it have entries in the endpoint table. */
export const purchaserCartApi = coreApi('purchase/v1/default', {
  update: post<CartPieces, null>('update-cart'),
  remove: post<{ list: { attr_id: number }[] }, null>('del-cart'),
})

interface Venue {
  meetingplace_id: number
}

/** What somebody has put aside at a course's venue; all of it can be bought. */
export type VenueCartLine = CartPieces & Pick<CartItem, 'goods_name' | 'cover_pic' | 'price'>

export const venueCartApi = addonApi('kelmont/v1/cart', {
  list: get<Venue, { list: VenueCartLine[] }[] | null>('index'),
  add: post<CartPieces & Venue, null>('add'),
  update: post<CartPieces & Venue, null>('update'),
  remove: post<Venue & { list: { attr_id: number }[] }, null>('del'),
})
