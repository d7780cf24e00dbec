import { formalAppointment, type Appointment } from '@/modules/booking/bookableDays'
import { serviceOrderApi } from '@/modules/booking/orderApi'
import { mayBuy } from '@/components/referralCode'
import { openDialog } from '@/platform/dialogs'
import { startLoading } from '@/platform/loading'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import type { OrderData } from '@/utils/api/records/checkout'
import { nearPlace } from '@/utils/place/nearPlace'
import { accepted, orSay, Refusal, reportFailure } from '@/utils/server/failure'
import { useSubmit } from '@/utils/session/useSubmit'
import { backEnd, type ServiceSku } from './api'
import OrderNotice from './OrderNotice.vue'
import type { Provider } from './providers'
import type { ServiceGoods } from './useServiceGoods'

export interface Booking extends ServiceGoods {
  sku?: ServiceSku
  provider?: Provider
  appointment?: Appointment
  ownTime?: ServiceSku['lately_time']
  couponId: number
}

/** What is ordered, as the servers of the mall and of its stores price it. */
export function orderOf({ goods, storeId, sku, couponId, ...booked }: Booking): OrderData {
  const { reserve_type, service_type = 1 } = goods.reserve ?? {}
  const { provider, appointment, ownTime } = booked
  return {
    num: 1,
    attr_id: sku?.id ?? 0,
    location_style: useRootStore().globalLocationStyle || 1,
    ...nearPlace(),
    order_source: 'Reserve',
    service_type: service_type === 3 ? 1 : service_type,
    tech_id: provider?.id,
    select_time: appointment ? `${appointment.date} ${appointment.time}` : '',
    ...(storeId && { store_id: storeId, marketing_type: 'Store' }),
    ...(couponId && { user_coupon_ids: [couponId] }),
    ...(reserve_type !== 1 && {
      time_id: ownTime?.time_id ?? 0,
      time_spec_id: ownTime?.time_spec_id ?? 0,
    }),
  }
}

/** What was chosen when the button was tapped is what is ordered: it can't be changed meanwhile. */
async function whileLocked<Reply>(reply: Promise<Reply>) {
  const unlock = startLoading(undefined, { locks: true })
  try {
    return await reply
  } finally {
    unlock()
  }
}

/** The way from a service's page to its order: login, notice, a first price. `changed`: it was refused there. */
export function useBooking(booking: () => Booking | undefined, changed: () => void) {
  const page = usePage()

  async function agreesToNotice({ goods, storeId }: Booking) {
    if (goods.reserve?.agreement_confirmation !== 1) return true
    const { reserveDetail } = backEnd(storeId ? 1 : 0)
    const reply = reserveDetail.reply({ goods_id: goods.id })
    const notice = await whileLocked(accepted(orSay(reply, '获取订购须知失败')))
    if (page.isLeaving()) return false
    const { ordering_information, information_detail: html } = notice ?? {}
    return openDialog<true>(OrderNotice, { title: ordering_information || '订购须知', html })
  }

  const { submit: book } = useSubmit(async (): Promise<void> => {
    const booked = booking()
    if (!booked || !(await mayBuy(booked.goods, { afterLogin: book }))) return
    const { goods, sku, storeId, appointment, ownTime } = booked
    if (!sku) return toast('请先选择完整的规格')
    if (goods.reserve?.reserve_type === 1 && !appointment) return toast('请选择预约时间')
    if (!(await agreesToNotice(booked))) return
    const type = 'reserve_now'
    const { preview } = serviceOrderApi[storeId ? 'store' : 'mall']
    const price = (data: OrderData) =>
      whileLocked(accepted(orSay(preview.reply({ data, type }), '订单预览失败')))
    let data = orderOf(booked)
    try {
      await price(data)
    } catch (refusal) {
      if (!booked.couponId || !(refusal instanceof Refusal)) throw refusal
      // The coupon that led here may be used up by now.
      data = orderOf({ ...booked, couponId: 0 })
      await price(data)
      reportFailure(refusal)
    }
    const order = {
      key: storeId ? 'Store' : undefined,
      type,
      params: data,
      formatTime: appointment ? formalAppointment(appointment) : ownTime?.time,
      good_id: goods.id,
    }
    page.open('/plugins4/Housekeeping/order/submit', order, { on: { refresh: changed } })
  })
  return book
}
