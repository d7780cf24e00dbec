import { h, ref } from 'vue'
import type { DateRange } from '@/components/calendar'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { useMall } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { staffPatientApi } from '../api'
import { calendarDays } from '../recordDays'
import { StaffPosition } from '../records/clinics'
import BookedPatient from './BookedPatient.vue'
import PatientQueue from './PatientQueue.vue'
import { patientSearch } from './patientSearch'

/** `tabIndex` of the links that open the list: today's patients, or those who wait. */
const opensOn = { today: 1, queue: 9 }
/** What is sent as `type`. */
const listType = { all: 5, today: 1, queue: 2 } as const
/** Goes out also where nobody can choose: the queue has no days, and filters may be hidden. */
const everybody = { keyword: '', start_date: '', end_date: '' }

const days = {
  kind: 'period',
  options: [
    { name: '全部', query: { type: listType.all } },
    { name: '今日', query: { type: listType.today } },
  ],
  own: '自定义日期',
  ...calendarDays,
  query: (chosen: DateRange) => ({ type: listType.all, ...calendarDays.query(chosen) }),
} as const

export default withQuery({ position_id: 0, tabIndex: 0 }, ({ position_id, tabIndex }) => {
  const mall = useMall()
  const isDoctor = position_id === StaffPosition.doctor
  const isQueue = tabIndex === opensOn.queue
  const isToday = tabIndex === opensOn.today
  const frame = { title: '我的患者', reload: 'list', limit: 10 } as const

  // Without a position nothing is asked.
  if (!position_id) return defineLedger({ ...frame, list: async () => ({ list: [] }), row: () => ({}) })
  if (isQueue && isDoctor) {
    // Kept here, as a search draws the queue anew.
    const isSorting = ref(false)
    const sort = (to: boolean) => (isSorting.value = to)
    return defineLedger({
      ...frame,
      list: staffPatientApi.ofDoctor,
      query: { ...everybody, type: listType.queue },
      filters: () => (mall.hiddenSpecialInfo ? [] : [patientSearch]),
      key: ({ id }) => id,
      rows: (rows) => h(PatientQueue, { rows, isSorting: isSorting.value, 'onUpdate:isSorting': sort }),
    })
  }
  return defineLedger({
    ...frame,
    list: isDoctor ? staffPatientApi.ofDoctor : staffPatientApi.ofNurse,
    query: {
      ...everybody,
      type: isQueue || isToday ? listType.today : listType.all,
      ...(isQueue && { report: 1 }),
    },
    filters() {
      if (mall.hiddenSpecialInfo) return []
      return isQueue ? [patientSearch] : [patientSearch, { ...days, initial: isToday ? 1 : 0 }]
    },
    key: ({ id }) => id,
    row: (row) => h(BookedPatient, { row, position: position_id }),
  })
})
