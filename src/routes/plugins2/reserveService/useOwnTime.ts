import { computed, shallowRef, watch } from 'vue'
import { askAppointment } from '@/modules/booking'
import { bookableDays, type Appointment } from '@/modules/booking/bookableDays'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useSubmit } from '@/utils/session/useSubmit'
import { dayText } from '@/utils/values/dates'
import { reserveApi, type OwnServiceDay, type ServiceSku } from './api'
import type { ServiceGoods } from './useServiceGoods'

const asDays = (days: readonly OwnServiceDay[]) =>
  bookableDays(
    days.map(({ reserve_time: date, week_day, specs }) => ({
      date,
      week_day,
      time_list: specs.map(({ spec_time: time, is_reserve }) => ({ time, is_reserve })),
    })),
  )

/** One of a service's own times, for which nobody is booked by name: the earliest until another is chosen. */
export function useOwnTime(service: () => ServiceGoods, sku: () => ServiceSku | undefined) {
  const page = usePage()
  const chosen = shallowRef<ServiceSku['lately_time']>()
  const ownTime = computed(() => chosen.value ?? sku()?.lately_time)
  let taken: Appointment | undefined
  watch(
    () => sku()?.id,
    () => (chosen.value = taken = undefined),
  )
  // Nobody is served on a day that has gone by while the page lay there.
  watch(service, () => {
    if (taken && taken.date < dayText(new Date())) chosen.value = taken = undefined
  })

  async function choose(): Promise<void> {
    const { goods, storeId } = service()
    const sku_id = sku()?.id
    if (!sku_id) return
    const query = { goods_id: goods.id, sku_id, store_id: storeId || undefined }
    const days = (await reserveApi.ownTimes(query, { showLoading: true })) ?? []
    if (page.isLeaving()) return
    // Another specification has been taken meanwhile, with times of its own.
    if (sku()?.id !== sku_id) return choose()
    if (!days.length) return toast('暂无可预约的时间')
    taken = (await askAppointment(asDays(days), taken)) ?? taken
    const day = days.find(({ reserve_time }) => reserve_time === taken?.date)
    const spec = day?.specs.find(({ spec_time }) => spec_time === taken?.time)
    if (!day || !spec) return
    chosen.value = {
      time: `${day.reserve_time}(${day.week_day}) ${spec.spec_time}`,
      time_id: spec.reserve_time_id,
      time_spec_id: spec.time_spec_id,
    }
  }
  const { submit: chooseOwnTime } = useSubmit(choose)
  return { ownTime, chooseOwnTime }
}
