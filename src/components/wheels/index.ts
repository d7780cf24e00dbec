import type { PickerFieldNames } from 'vant'
import { loadDialog } from '@/platform/dialogs'

interface WheelOptions {
  title?: string
  /** Names of the options' fields when they aren't `text`, `value` and `children`. */
  fields?: PickerFieldNames
  /** The value of each wheel to start from. */
  selected?: readonly (string | number)[]
}

/**
 * Lets the person choose at the bottom of the screen and answers the chosen option of each wheel, or nothing.
 * Options with children open a further wheel; turning one wheel starts those right of it anew.
 */
export async function chooseOnWheels<Option extends object>(
  options: readonly Option[],
  settings: WheelOptions = {},
) {
  return loadDialog<Option[]>(() => import('./LinkedWheels.vue'), { options, ...settings })
}

interface MomentOptions {
  title?: string
  /** Dates such as "1950-01-01". */
  minDate?: string
  maxDate?: string
  /** What the wheels start from while nothing is chosen: today, if left out. */
  start?: string
}

/** Birthdays lie decades back: who starts from today has many years to turn, and may take it by mistake. */
export const usualBirthday = '1985-01-01'

async function openMomentWheels(kind: 'day' | 'month' | 'time', chosen: string, options: MomentOptions) {
  return loadDialog<string>(() => import('./MomentWheels.vue'), { kind, chosen, ...options })
}

/** Year, month and day on wheels, for days far from today such as a birthday: "2027-01-05". */
export function chooseDay(day = '', options: MomentOptions = {}) {
  return openMomentWheels('day', day, { title: '选择日期', ...options })
}

/** "2027-01" */
export function chooseMonth(month = '', options: MomentOptions = {}) {
  return openMomentWheels('month', month, { title: '选择月份', ...options })
}

/** "09:30" */
export function chooseTime(time = '', options: { title?: string } = {}) {
  return openMomentWheels('time', time, { title: '选择时间', ...options })
}

/** Two times of a day, such as ["09:00", "18:30"]. */
export async function chooseTimeRange(times: readonly string[] = [], { title = '选择时间段' } = {}) {
  return loadDialog<[start: string, end: string]>(() => import('./TimeRangeWheels.vue'), { title, times })
}

interface AppointmentOptions {
  /** What the wheels start from, unless it has gone by. */
  chosen?: string
  /** Answers "2027-01-05 09:30:00". */
  seconds?: boolean
}

/** A day from now on, for as long as a year ahead, and a time of it: "2027-01-05 09:30". */
export async function chooseAppointment(title = '预约时间', options: AppointmentOptions = {}) {
  return loadDialog<string>(() => import('./AppointmentWheels.vue'), { title, ...options })
}
