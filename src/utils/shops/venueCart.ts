import { formatAddress } from '@/platform/pages'
import { venueCartApi } from '@/utils/api/cart'
import type { CartGroup, CartPieces } from '@/utils/api/records/cart'
import type { CallOptions } from '@/utils/server/contract'

/** The cart of one course's venue, for all pages that fill, count or empty it. */
export function venueCart(meetingplace_id: number) {
  return {
    async list(): Promise<CartGroup[]> {
      const [venue] = (meetingplace_id && (await venueCartApi.list({ meetingplace_id }))) || []
      return venue ? [{ list: venue.list.map((line) => ({ ...line, attr: '', is_on_sale: 1 })) }] : []
    },
    add: (line: CartPieces, options?: CallOptions) => venueCartApi.add({ ...line, meetingplace_id }, options),
    update: ({ goods_id, attr_id, num }: CartPieces, options?: CallOptions) =>
      venueCartApi.update({ goods_id, attr_id, num, meetingplace_id }, options),
  }
}

export const venueCartPage = (meetingplace_id: number) =>
  formatAddress({ route: '/customDesigns/Kelmont/pages/courseVenue/cart', query: { meetingplace_id } })
