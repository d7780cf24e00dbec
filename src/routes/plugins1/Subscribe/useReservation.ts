import { useTrade } from '@/modules/cashier/useTrade'
import { useSubmit } from '@/utils/session/useSubmit'
import { subscribeApi, type ReservationRequest } from './api'

/** Reserves a service and takes the money for it; who leaves it unpaid stays on the page. */
export function useReservation() {
  const { pay } = useTrade(
    (wanted: ReservationRequest) => subscribeApi.payNum(wanted, { showLoading: true }),
    {
      tradeOf: ({ trade }) => trade,
      payment: ({ money: total }) => ({
        total,
        successPage: '/plugins1/Subscribe/payResult',
        failPage: '/plugins1/Subscribe/index',
      }),
    },
  )
  return useSubmit(pay)
}
