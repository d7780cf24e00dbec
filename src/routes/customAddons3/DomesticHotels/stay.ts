import { ref } from 'vue'
import { chooseDateRange, type DateRange } from '@/components/calendar'
import { onPageShowAgain, onReturn } from '@/platform/pages'
import { dayAhead, dayMs, readDate, type Moment } from '@/utils/values/dates'

export const tonight = (): DateRange => ({ startDate: dayAhead(0), endDate: dayAhead(1) })

/** Nights that a link leaves out, or that have gone by while the page lay there, give way to tonight. */
function fromToday(stay: DateRange): DateRange {
  const { startDate, endDate } = tonight()
  if (stay.startDate >= startDate) return stay
  return { startDate, endDate: stay.endDate > startDate ? stay.endDate : endDate }
}

/** When the guests of a page's hotels come and go. */
export function useStay(opened = tonight()) {
  const stay = ref(fromToday(opened))
  const follow = () => void (stay.value = fromToday(stay.value))
  onPageShowAgain(follow)
  onReturn(follow)
  return stay
}

/** 0 where a day isn't known. */
export function nightsOf(checkIn: Moment = '', checkOut: Moment = '') {
  const ms = readDate(checkOut).getTime() - readDate(checkIn).getTime()
  return Math.abs(Math.round(ms / dayMs)) || 0
}

export const stayText = (from = '', to = '', nights = nightsOf(from, to)) =>
  `${from || '--'} 至 ${to || '--'} 共${nights}晚`

export const stayDates = ({ startDate, endDate }: DateRange) => ({
  checkInDate: startDate,
  checkOutDate: endDate,
})

/** Answers nothing when the calendar was closed. */
export const chooseStay = (chosen: DateRange) =>
  chooseDateRange(chosen, {
    title: '请选择入住和离店日期',
    minDate: dayAhead(0),
    maxDate: '2226-01-01',
    ends: ['入住', '离店'],
    isNeeded: true,
    refuse: ({ startDate, endDate }) => (startDate === endDate ? '入住和离店日期不能选择同一天' : undefined),
  })
