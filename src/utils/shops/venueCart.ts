import { formatAddress } from '@/platform/pages'
import { venueCartApi, type VenueCartLine } from '@/utils/api/cart'
import type { CartGroup, CartPieces } from '@/utils/api/records/cart'
import type { CallOptions } from '@/utils/server/contract'
import { exactToFixed } from '@/utils/values/money'

/** The cart of one course's venue, for all pages that fill, count or empty it. */
export function venueCart(meetingplace_id: number) {
  return {
    async list(): Promise<CartGroup[]> {
      const [venue] = (meetingplace_id && (await venueCartApi.list({ meetingplace_id }))) || []
      if (!venue) return []
      // The venue reckons in whole cents, piece by piece.
      const asItem = (line: VenueCartLine) => ({
        ...line,
        price: exactToFixed(line.price),
        attr: '',
        is_on_sale: 1,
      })
      return [{ list: venue.list.map(asItem) }]
    },
    add: (line: CartPieces, options?: CallOptions) => venueCartApi.add({ ...line, meetingplace_id }, options),
    update: ({ goods_id, attr_id, num }: CartPieces, options?: CallOptions) =>
      venueCartApi.update({ goods_id, attr_id, num, meetingplace_id }, options),
  }
}

export const venueCartPage = (meetingplace_id: number) =>
  formatAddress({ route: '/customDesigns/Kelmont/pages/courseVenue/cart', query: { meetingplace_id } })
