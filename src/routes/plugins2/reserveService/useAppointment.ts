import { computed, ref, shallowRef, watch } from 'vue'
import { bookableDays, comingDays, freeAppointment, type Appointment } from '@/modules/booking/bookableDays'
import { onPageShow, onReturn } from '@/platform/pages'
import { nearPlace } from '@/utils/place/nearPlace'
import { reportFailure } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { dayText } from '@/utils/values/dates'
import {
  backEnd,
  reserveApi,
  type bookingQuery,
  type ProviderChoice,
  type ServiceSku,
  type TechnicianQuery,
} from './api'
import { readProvider, shortList, storeAssignment, withChosen, type Provider } from './providers'
import type { ServiceGoods } from './useServiceGoods'

/** Who can be chosen beside the service itself. */
async function askTeam(
  { goods, storeId, selection }: ServiceGoods,
  sku_id: number,
  { technicianId, technicianUserId }: typeof bookingQuery,
) {
  if (storeId) {
    const query = { sku_id, id: technicianUserId || undefined }
    const { list = [], store_data } = (await reserveApi.storeTeam(query)) ?? {}
    const people = list.map((row) => readProvider(row, true))
    const entry = storeAssignment(store_data?.logo_img, store_data?.store_id ?? storeId)
    return technicianId ? people : shortList(people, entry, selection)
  }
  const { latitude: lat, longitude: lng } = nearPlace()
  // 0: nobody in particular.
  const query = { id: technicianUserId, goods_id: goods.id, sku_id, lat, lng }
  const people = await mallTeam(query, technicianUserId ? 0 : technicianId)
  return shortList(people, storeAssignment(goods.mall_logo), selection)
}

/** The first of the mall's people; who was chosen by their number, which the search doesn't take, may come later. */
async function mallTeam(query: Omit<TechnicianQuery, 'page'>, wantedId: number) {
  async function ask(page: number) {
    const found = await reserveApi.platform.technicianList({ ...query, page, limit: 8 })
    return {
      people: (found?.list ?? []).map((row) => readProvider(row, false)),
      pages: found?.page_count ?? 1,
    }
  }
  const isWanted = ({ id }: Provider) => id === wantedId
  const { people, pages } = await ask(1)
  for (let page = 2; wantedId && page <= pages && !people.some(isWanted); page += 1)
    people.unshift(...(await ask(page)).people.filter(isWanted))
  return people
}

/** Somebody's own diary, the hours of a store that sends somebody, or any time where the mall does. */
async function askDays(
  { goods, storeId }: ServiceGoods,
  sku_id: number,
  { user_id: id }: Provider,
  date?: string,
) {
  const query = { sku_id, store_id: storeId }
  if (id) return bookableDays(await backEnd(storeId ? 1 : 0).serviceTimeList({ ...query, id }))
  if (storeId) return bookableDays(await reserveApi.storeTimes({ ...query, date }))
  return comingDays(goods.reserve?.days || undefined)
}

/** Nobody wishes for a day that has gone by while the page lay there. */
const stillWished = (wish: Partial<Appointment>) => (wish.date && wish.date < dayText(new Date()) ? {} : wish)

/** Who serves and when. Another provider or specification asks for the times anew: none is kept that isn't free. */
export function useAppointment(
  service: () => ServiceGoods,
  sku: () => ServiceSku | undefined,
  opened: typeof bookingQuery,
) {
  /** Who is offered here, out of all who serve. */
  const shown = shallowRef<Provider[]>([])
  const provider = shallowRef<Provider>()
  const appointment = shallowRef<Appointment>()
  /** The day that was handed back from the page of all providers counts for others, too. */
  let handedDate: string | undefined
  let wish: Partial<Appointment> = {}

  const team = useLoad(
    async () => {
      const { id } = sku() ?? {}
      return id ? askTeam(service(), id, opened) : []
    },
    { immediate: false },
  )
  const times = useLoad(
    async () => {
      const { id } = sku() ?? {}
      return id && provider.value ? askDays(service(), id, provider.value, stillWished(wish).date) : []
    },
    { immediate: false },
  )
  /** What nobody has asked for: once its day is full, the first free time of all takes its place. */
  let offered: Partial<Appointment> | undefined
  watch(
    () => times.data,
    (days) => {
      if (!days) return
      const before = appointment.value ?? wish
      const wished = stillWished(before)
      const isOffer = before === offered || !wished.date
      appointment.value = freeAppointment(days, wished) ?? (isOffer ? freeAppointment(days) : undefined)
      if (isOffer) offered = appointment.value ?? wish
    },
  )
  // What was free may have been booked on another page, or by others meanwhile.
  function refresh() {
    if (times.data) void times.load()
  }
  onPageShow(refresh)
  onReturn(refresh)

  function askTimes(wished: Partial<Appointment>) {
    wish = wished
    appointment.value = undefined
    times.data = undefined
    void times.load()
  }

  function choose(one: Provider, wished: Partial<Appointment> = { date: handedDate }) {
    provider.value = one
    askTimes(wished)
  }

  function take({ selectedTech, selectedDate }: ProviderChoice) {
    handedDate = selectedDate.date
    shown.value = withChosen(shown.value, selectedTech, service().storeId > 0)
    choose(selectedTech, selectedDate)
  }

  watch(
    service,
    () => {
      if (service().goods.reserve?.reserve_type === 1) void team.load()
    },
    { immediate: true },
  )
  watch(
    () => team.data,
    (people = []) => {
      const { technicianId, technicianUserId } = opened
      const wanted = people.find(({ id, user_id }) =>
        technicianUserId ? user_id === technicianUserId : id && id === technicianId,
      )
      const first = provider.value ?? wanted ?? people.find(({ isStore }) => isStore) ?? people[0]
      shown.value = first ? withChosen(people, first, service().storeId > 0) : []
      if (first) choose(first, appointment.value ?? wish)
    },
  )
  watch(
    () => sku()?.id,
    () => provider.value && askTimes(appointment.value ?? wish),
  )

  const isFull = ref(false)
  watch([appointment, () => sku()?.id], async ([moment, goods_reserve_sku_id], _, onCleanup) => {
    isFull.value = false
    let isOver = false
    onCleanup(() => (isOver = true))
    if (!moment || !goods_reserve_sku_id) return
    const date = `${moment.date} ${moment.time}`
    try {
      const query = { goods_reserve_sku_id, store_id: service().storeId, date }
      const found = await reserveApi.checkReserveFull(query)
      if (!isOver) isFull.value = Boolean(Number(found?.is_full))
    } catch (failure) {
      if (!isOver) reportFailure(failure)
    }
  })

  /** Nothing can be had before it. */
  const isEarliest = computed(() => {
    const first = freeAppointment((times.data ?? []).slice(0, 1))
    const { date, time } = appointment.value ?? {}
    return first !== undefined && first.date === date && first.time === time
  })

  return { team, shown, provider, times, appointment, isEarliest, isFull, choose, take }
}
