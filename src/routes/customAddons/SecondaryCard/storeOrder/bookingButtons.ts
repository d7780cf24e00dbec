import { askAcceptance } from '@/modules/booking'
import { ServiceStatus } from '@/modules/booking/orderApi'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { scanTicket } from '@/modules/writeOff/scanTicket'
import { openPage, pageInFront } from '@/platform/pages'
import { storeBookingApi, type StoreBooking } from '../api'

const writeOffPage = '/customAddons/SecondaryCard/writeoffDetail'

const answer: OrderButton<StoreBooking> = {
  key: 'answer',
  name: '确认订单',
  look: 'main',
  act: ({ id }, { settle }) =>
    askAcceptance((given) => {
      const sent = given.isAccepted
        ? { id, is_accept: 1 as const }
        : { id, is_accept: 0 as const, refuse_reason: given.reason }
      return settle(storeBookingApi.answer.reply(sent))
    }),
}
const scan: OrderButton<StoreBooking> = {
  key: 'scan',
  name: '扫码核销',
  look: 'main',
  async act() {
    const page = pageInFront()
    const clerk_code = await scanTicket()
    if (clerk_code) page.open(writeOffPage, { clerk_code })
  },
}
const record: OrderButton<StoreBooking> = {
  key: 'record',
  name: '核销详情',
  act: ({ id }) => openPage(writeOffPage, { id }),
}

const byStatus: Record<number, OrderButton<StoreBooking>[]> = {
  [ServiceStatus.paid]: [answer],
  [ServiceStatus.booked]: [scan],
  [ServiceStatus.served]: [record],
  [ServiceStatus.accepted]: [record],
}

/** What a store can do with a booking. */
export const bookingButtons = ({ status }: StoreBooking) => byStatus[status] ?? []
