/*
 * Runs a daily picture check-in with three time slots. The entries map holds one form per person,
 * day and slot; slotsOf combines it with the clock to give each slot its state, and both the day
 * view and the submit handler rely on that result. The month view reads the same map to mark whole
 * days.
 */
import {
  checkInApi,
  SlotState,
  type CheckInColumn,
  type CheckInSlot,
  type CheckInSubmission,
} from '@/routes/customAddons/ImgClokin/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText, hourMs } from '../../engine/format'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'

sample('/customAddons/ImgClokin/index', {}, { title: '图文打卡' })
sample('/customAddons/ImgClokin/checkInDetails/index', { time_id: 1 })

const columns: CheckInColumn[] = [
  { id: 1, form_components_code: 'form-title', title: '记录今天的好习惯' },
  { id: 2, form_components_code: 'form-input', title: '做了什么', tips: '早起、散步、读书……', required: 1 },
  { id: 3, form_components_code: 'form-img', title: '照片', required: 1, limit: 3 },
  { id: 4, form_components_code: 'form-input', title: '想说的话', tips: '选填' },
]

/** One can always check in: each slot begins when the one before ends. */
const hours = [0, 12, 18, 24]
/**
 * Slot id n runs from hours[n - 1] to hours[n], so hours must stay one longer than this list.
 */
const slotIds = [1, 2, 3]

type Entry = Required<Pick<CheckInSlot, 'userForm'>>['userForm']
/**
 * The day must be written exactly as dayText gives it, zeros included, or a stored entry won't be
 * found.
 */
const keyOf = (userId: number, day: string, slotId: number) => [userId, day, slotId].join('/')
/**
 * The fixed +08:00 offset keeps the slot borders the same whatever time zone the machine runs in.
 */
const midnightOf = (day: string) => new Date(`${day}T00:00:00+08:00`).getTime()

function entryOf(col_value: CheckInSubmission['col_value'], time: number): Entry {
  // Titles are matched by position, so the values must come in the order of columns. A value
  // beyond the last column gets no title.
  const answers = col_value.map((one, index) => ({ ...one, title: columns[index]?.title }))
  return { created_at: Math.floor(time / 1000), col_value: answers }
}

/** What people have handed in. The shopper has been at it for ten days, and has missed some. */
const entries = slice((mall) => {
  // On days 4 and 8 ago only slot 1 was done, which makes 26 entries in all. Each is dated five
  // hours into its slot: 05:00, 17:00 or 23:00.
  const habits = ['六点起床，沿着西湖走了一圈', '泡了一壶明前龙井', '读完了半本书']
  const past = Array.from({ length: 10 }, (_, index) => index + 1).flatMap((daysAgo) =>
    slotIds
      .filter((id) => daysAgo % 4 || id === 1)
      .map((id): [string, Entry] => {
        const day = mall.now() - daysAgo * dayMs
        const time = midnightOf(dayText(day)) + ((hours[id - 1] ?? 0) + 5) * hourMs
        const values = [
          { form_components_code: 'form-title', value: '记录今天的好习惯' },
          { form_components_code: 'form-input', value: habits[(daysAgo + id) % habits.length] ?? '' },
          { form_components_code: 'form-img', value: ['/static/goods/teapot-jade-scene.svg'] },
          { form_components_code: 'form-input', value: '' },
        ]
        return [keyOf(demoPeople.shopper.user_id, dayText(day), id), entryOf(values, time)]
      }),
  )
  return new Map(past)
})

const entryAt = (visit: Visit, day: string, slotId: number) =>
  visit.of(entries).get(keyOf(visit.user.user_id, day, slotId))

function slotsOf(day: string, visit: Visit): CheckInSlot[] {
  return slotIds.map((id, index) => {
    // Slot 2 of a day gives 12:00 and 18:00. The end belongs to the next slot, so end_time is sent
    // one second earlier, as 17:59:59.
    const [from = 0, to = 0] = hours.slice(index, index + 2).map((hour) => midnightOf(day) + hour * hourMs)
    const userForm = entryAt(visit, day, id)
    // This is what the slot is without a form; a form that was handed in takes precedence and
    // makes it done.
    const untouched = visit.now < from ? SlotState.early : visit.now < to ? SlotState.open : SlotState.missed
    return {
      id,
      start_time: from / 1000,
      end_time: to / 1000 - 1,
      is_can_sumbit: userForm ? SlotState.done : untouched,
      is_over: Boolean(userForm) || visit.now >= to,
      userForm,
    }
  })
}

answer(checkInApi.getConfig, () => ({ name: '好习惯打卡', is_enable: 1 }))

answer(checkInApi.getMonthData, ({ month }, visit) => {
  const [year = 0, number = 1] = month.split('-').map(Number)
  // Day 0 of the following month is the last day of this one. Months count from 0 in Date, so for
  // 2024-02 the call is new Date(2024, 2, 0), which gives 29.
  const count = new Date(year, number, 0).getDate()
  return Array.from({ length: count }, (_, index) => {
    const date = `${month}-${String(index + 1).padStart(2, '0')}`
    const isDone = slotIds.every((id) => entryAt(visit, date, id))
    // A day counts as done only with all three slots filled. Otherwise a past day gets 2, and
    // today or a later day 0. Comparing the texts works because year, month and day stand in that
    // order with leading zeros.
    return { date, is_over: isDone ? 1 : date < dayText(visit.now) ? 2 : 0 }
  })
})

answer(checkInApi.myUserForm, ({ day_time }, visit) => slotsOf(day_time, visit))

answer(checkInApi.getFormColumn, () => ({ id: 1, title: '好习惯打卡', columns }))

answer(checkInApi.setMyuserForm, ({ time_id, col_value }, visit) => {
  const day = dayText(visit.now)
  const slot = slotsOf(day, visit).find(({ id }) => id === Number(time_id)) ?? refuse('打卡时间不存在')
  // The day comes from the clock and not from the client, so nobody can fill in an earlier day. A
  // slot already done isn't open either, which keeps a second submission from replacing the first.
  if (slot.is_can_sumbit !== SlotState.open) refuse('当前时间段不能打卡')
  visit.of(entries).set(keyOf(visit.user.user_id, day, slot.id), entryOf(col_value, visit.now))
  return null
})
