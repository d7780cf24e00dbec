import { useTrade } from '@/modules/cashier/useTrade'
import { addonCalls } from '@/utils/api/addons'
import type { ReservationRequest } from '@/utils/api/records/subscription'
import { useSubmit } from '@/utils/server/useSubmit'

/** Reserves a service and takes the money for it; who leaves it unpaid stays on the page. */
export function useReservation() {
  const { pay } = useTrade(
    (wanted: ReservationRequest) => addonCalls.subscribe.payNum(wanted, { showLoading: true }),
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
