import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'

/** How somebody stands with one of a day's time slots. */
export const SlotState = { open: 1, done: 2, missed: 3, early: 4 } as const

export interface CheckInSetting {
  name?: string
  is_enable?: number | boolean
}

export interface CheckInDay {
  /** "2026-03-05" */
  date: string
  /** 1: over; 2: not over; any other: neither. */
  is_over: number
}

/** What was handed in for one column of the form. */
export interface CheckInAnswer {
  form_components_code: string
  /** The addresses of pictures, or a text. */
  value: string | string[]
}

export interface CheckInSlot {
  id: number
  start_time: Moment
  end_time: Moment
  /** `SlotState`. */
  is_can_sumbit: number
  /** What was handed in can be seen. */
  is_over: number | boolean
  userForm?: { created_at: Moment; col_value: (CheckInAnswer & { title?: string })[] }
}

export interface CheckInColumn {
  id: number
  /** "form-title", "form-input" or "form-img". */
  form_components_code: string
  title: string
  tips?: string
  required?: number | boolean
  default?: string
  /** The most pictures. */
  limit?: number
}

export interface CheckInForm {
  id: number
  title?: string
  columns: CheckInColumn[]
}

export interface CheckInSubmission {
  form_id: number
  time_id: string
  col_value: CheckInAnswer[]
}

export const checkInApi = coreApi('img-clockin/v1/default', {
  numbers: ['required'],
  getConfig: get<{}, CheckInSetting>('get-config'),
  getFormColumn: get<{}, CheckInForm>('get-form-column'),
  /** The days of "2026-03". */
  getMonthData: get<{ month: string }, CheckInDay[]>('get-month-data'),
  /** The time slots of "2026-03-05". */
  myUserForm: get<{ day_time: string }, CheckInSlot[]>('my-user-form'),
  setMyuserForm: post<CheckInSubmission, null>('set-myuser-form', { once: true }),
})
