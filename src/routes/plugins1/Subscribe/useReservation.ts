import { askPayment } from '@/modules/cashier/askPayment'
import { usePage } from '@/platform/pages'
import { addonCalls } from '@/utils/api/addons'
import type { ReservationRequest } from '@/utils/api/records/subscription'
import { useSubmit } from '@/utils/server/useSubmit'

/** Reserves a service and takes the money for it; who leaves it unpaid stays on the page. */
export function useReservation() {
  const page = usePage()
  return useSubmit(async (wanted: ReservationRequest) => {
    const { trade, money: total } = await addonCalls.subscribe.payNum(wanted, { showLoading: true })
    const pages = { successPage: '/plugins1/Subscribe/payResult', failPage: '/plugins1/Subscribe/index' }
    await askPayment(trade, { page, total, ...pages })
  })
}
