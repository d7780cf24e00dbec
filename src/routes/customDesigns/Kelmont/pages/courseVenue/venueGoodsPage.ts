import { formatAddress } from '@/platform/pages'

/** The mall's page of a goods as it is sold at a course's venue: with the cart of that venue. */
export const venueGoodsPage = (proId: number, meetingplace_id: number) =>
  formatAddress({
    route: '/plugins/pages/goods/detail',
    query: { proId, marketing_type: 'Kelmont', meetingplace_id },
  })
