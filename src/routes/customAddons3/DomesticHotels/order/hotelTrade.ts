import { isSameAmount } from '@/utils/values/money'
import {
  domesticHotelsApi,
  HotelOrderFilter,
  type BookedPlan,
  type GuestInfo,
  type HotelPreview,
} from '../api'
import { nightsOf } from '../stay'

/** What the cashier takes the money for, and the page that the server names for afterwards. */
export async function tradeOf(id: number) {
  const { pay_success_page, ...trade } = await domesticHotelsApi.toPay({ id })
  return { trade: { ...trade, renew: () => domesticHotelsApi.toPay({ id }) }, pay_success_page }
}

interface Booking extends Pick<BookedPlan, 'hotelCode' | 'checkInDate' | 'checkOutDate'> {
  guests: GuestInfo[]
}

const namesOf = (guests: GuestInfo[] = []) => guests.map(({ guestName }) => guestName).join()

/** The order that a booking without a reply has made, if it has. */
export async function findUnpaid(
  { roomName, total_pay_money }: HotelPreview,
  { hotelCode, checkInDate, checkOutDate, guests }: Booking,
) {
  const unpaid = { page: 1, limit: 10, keyword: '', status: HotelOrderFilter.unpaid }
  const { list } = await domesticHotelsApi.getOrderList(unpaid, { showLoading: true })
  const order = list.find(
    (one) =>
      one.params?.hotelCode === hotelCode &&
      one.room_name === roomName &&
      // The phone's midnight may be some hours from the server's.
      !nightsOf(one.checkInDate, checkInDate) &&
      !nightsOf(one.checkOutDate, checkOutDate) &&
      isSameAmount(one.total_pay_money, total_pay_money) &&
      namesOf(one.guest_info) === namesOf(guests),
  )
  if (!order) return undefined
  return { order_ids: [order.id], trade: async () => (await tradeOf(order.id)).trade }
}
