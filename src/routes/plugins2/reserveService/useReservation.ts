import type { Appointment } from '@/modules/booking/bookableDays'
import { backBy, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { nearPlace } from '@/utils/place/nearPlace'
import { mayHaveArrived } from '@/utils/server/transport'
import { useSubmit } from '@/utils/session/useSubmit'
import { reserveApi, type choiceQuery } from './api'
import type { Provider } from './providers'

/** Hands back who was chosen and when, or books them: for an order, or with a service card. */
export function useReservation(opened: typeof choiceQuery) {
  const { order_id, secondary_card_id, service_type } = opened
  const page = usePage()

  const cardUse = ({ id, store_id }: Provider) => ({
    secondary_card_no: opened.order_no,
    ...nearPlace(),
    service_type: opened.reservation_service_type,
    store_id: (service_type === 1 ? id : store_id) || opened.store_id,
  })

  async function book(tech: Provider, { date, time }: Appointment) {
    const booking = { order_id, tech_id: tech.id, select_time: `${date} ${time}` }
    try {
      await reserveApi.reserve(
        { ...booking, ...(secondary_card_id && cardUse(tech)) },
        { showLoading: true, showDone: '预约成功' },
      )
    } catch (failure) {
      if (!mayHaveArrived(failure)) throw failure
      // It may have been booked: another try could take a second use of the card.
      toast('网络异常，预约可能已成功，请先查看订单，以免重复预约')
    }
    page.answer('refresh', undefined)
    // Past the page on which the way of the service was chosen.
    page.moveOnLater(1000, () => backBy(secondary_card_id && service_type !== 1 ? 2 : 1))
  }

  return useSubmit(async (selectedTech: Provider, selectedDate: Appointment) => {
    if (order_id || secondary_card_id) return book(selectedTech, selectedDate)
    page.answer('update', { selectedTech, selectedDate })
    page.back()
  })
}
