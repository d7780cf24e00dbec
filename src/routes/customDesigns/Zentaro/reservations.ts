import { dayText, getWeek, handleTime, type Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import type { ReserveInfo } from './store'
import type { ClinicStore } from './api'
import { IdCardMask } from './IdCardMask'

/** Further states have only the server's words. */
export const ReservationStatus = { cancelled: 0, reserved: 1 } as const

/** An examination that was booked, with the clinic where it takes place. */
export interface ReservationRow extends Omit<ClinicStore, 'id'> {
  id: number
  reservation_status: number
  reservation_status_text: string
  /** The day of the visit. */
  reservation_time: Amount
  /** What the clinic's staff scan. */
  clerk_code?: Amount
}

type Booked = Pick<ReserveInfo, 'time_str' | 'created_at' | 'account' | 'patient_name' | 'idCardNo'>
export type Reservation = ReservationRow & Booked

/** What is told of a visit, also before it has been booked. */
export type Visit = Partial<Omit<ClinicStore, 'id'> & Booked & Pick<ReservationRow, 'reservation_time'>>

const titles: Record<number, string | undefined> = {
  [ReservationStatus.cancelled]: '预约已取消',
  [ReservationStatus.reserved]: '预约成功',
}
export const statusTitle = ({ reservation_status, reservation_status_text }: ReservationRow) =>
  titles[reservation_status] ?? reservation_status_text

/** "2024年05月06日 下午 周一"; the hour that begins at noon still counts as morning. */
export function visitText(day: Moment | undefined, time = '') {
  if (!day) return ''
  const half = Number.parseInt(time) > 12 ? '下午' : '上午'
  return `${handleTime(day, 'YYYY年MM月DD日')} ${half} ${getWeek(dayText(day))}`
}

/** Clinics tell the day alone, or the time as well. */
export const visitTime = (moment: Moment | undefined) => handleTime(moment).replace(' 00:00:00', '')

export const bookingTime = (moment: Moment | undefined) => handleTime(moment, 'YYYY年MM月DD日 HH:mm:ss')

/** Below the clinic's address. */
export const visitLines = (visit: Visit) => ({
  门诊时间: visitText(visit.reservation_time, visit.time_str),
  候诊时间: visit.time_str || '-',
  预约时间: bookingTime(visit.created_at),
  预约接待人: visit.account || '-',
  就诊人: visit.patient_name || '-',
  身份证号码: IdCardMask(visit.idCardNo),
})
