import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import type { ReserveInfo } from '../../store'
import type { ClinicStore, PaperQuery } from '../../api'
import type { Reservation, ReservationRow } from '../../reservations'

export interface ScheduleDate {
  week_day: string
  /** "2027-01-05" */
  date: string
}

export interface StoreSort {
  /** Nothing: the server's own order. */
  sortType: '' | 'reservation_num' | 'distance'
  sortOrder: 'asc' | 'desc'
}

interface Here {
  longitude: Amount
  latitude: Amount
}

interface StoreQuery extends PageQuery, StoreSort, Here {
  date: string
  keyword: string
}

/** A clinic on one day. */
export interface StoreScheduleRow extends ClinicStore {
  scheduling_id: number
  /** How many have booked, and how many still can. */
  reservation_count: Amount
  surplus_source: Amount
}

export interface Receptionist {
  id: number
  account: string
}

export interface TimeSlot {
  /** "09:30" */
  time: string
  /** 1: it is over or taken. */
  is_expire?: number
}

/** What can still be booked at a clinic on one day. */
export interface ScheduleDetail {
  store: ClinicStore
  date: string
  receptionists: Receptionist[]
  /** 1: that half of the day can be booked. */
  am_status?: number
  pm_status?: number
  am_surplus_source?: Amount
  pm_surplus_source?: Amount
  am_list?: TimeSlot[]
  pm_list?: TimeSlot[]
}

export interface ReservationAddBody extends Pick<
  ReserveInfo,
  'patient_id' | 'store_admin_id' | 'scheduling_id' | 'time_type'
> {
  /** "09:30" */
  time: string
}

export const reservationApi = coreApi('zentaro/v1/reservation', {
  texts: ['week_day'],
  days: get<{}, { list: ScheduleDate[] }>('date-list'),
  stores: get<StoreQuery, PageList<StoreScheduleRow>>('store-list'),
  schedule: getRecord<{ scheduling_id: number }, ScheduleDetail>('schedule'),
  add: post<ReservationAddBody, { id: number }>('add', { showLoading: true }),
  list: get<PaperQuery & Here, PageList<ReservationRow>>('list', { showLoading: true }),
  detail: get<{ reservation_id: number }, Reservation>('detail'),
  cancel: post<{ reservation_id: number }, null>('cancel', { showLoading: true }),
})
