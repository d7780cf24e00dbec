import type { Reservation, ReservationRow } from '@/routes/customDesigns/Zentaro/reservations'
import type { Mall } from '../../engine'
import { dayText, timeText } from '../../engine/format'
import { clinicsNear } from './clinics'
import { outpatients } from './patients'
import { reservationCode, statusTexts, type BookedExamination } from './reservations'

export function reservationRow(
  one: BookedExamination,
  mall: Mall,
  here: Parameters<typeof clinicsNear>[1] = {},
): ReservationRow {
  const { id: _, ...clinic } = clinicsNear(mall, here).find(({ id }) => id === one.clinicId) ?? { id: 0 }
  return {
    ...clinic,
    id: one.id,
    reservation_status: one.status,
    reservation_status_text: statusTexts[one.status] ?? '',
    reservation_time: dayText(one.at),
    clerk_code: reservationCode(one),
  }
}

export function reservationRecord(one: BookedExamination, mall: Mall): Reservation {
  const { name: patient_name, idCardNo } = mall.of(outpatients).find(one.patientId)
  const told = { time_str: one.time, created_at: timeText(one.createdAt), account: one.receptionist }
  return { ...reservationRow(one, mall), ...told, patient_name, idCardNo }
}
