import { ReservationStatus } from '@/routes/customDesigns/Zentaro/reservations'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, dayText, midnightOf, minuteMs } from '../../engine/format'
import { clinicById } from './clinics'
import { inDays } from './papers'
import { outpatients } from './patients'

export interface BookedExamination {
  id: number
  patientId: number
  clinicId: number
  /** When the visit begins. */
  at: number
  /** "09:30" */
  time: string
  receptionist: string
  status: number
  createdAt: number
  changedAt: number
}

/** Of an examination that has taken place. */
export const visited = 2
export const statusTexts: Record<number, string> = {
  [ReservationStatus.cancelled]: '已取消',
  [ReservationStatus.reserved]: '待就诊',
  [visited]: '已就诊',
}

const halves = {
  am: ['08:30', '09:00', '09:30', '10:00', '10:30', '11:00', '12:30'],
  pm: ['13:30', '14:00', '14:30', '15:00', '15:30', '16:00'],
}
type Half = keyof typeof halves

/** Days are counted from 1970 on the mall's own clock; a clinic's day is known by both. */
const firstDay = midnightOf(0)
const daysFrom = (at: number) => Math.round((midnightOf(at) - firstDay) / dayMs)
const scheduleId = (day: number, clinicId: number) => day * 100 + clinicId

function visitAt(day: number, time: string) {
  const [hour = 0, minute = 0] = time.split(':').map(Number)
  return firstDay + day * dayMs + (hour * 60 + minute) * minuteMs
}

/** Examinations at the outpatient clinics, the newest first. */
class Reservations {
  readonly all: BookedExamination[]

  constructor(private readonly mall: Mall) {
    const today = daysFrom(mall.now())
    const { reserved, cancelled } = ReservationStatus
    const examples: [patientId: number, clinicId: number, ahead: number, time: string, status: number][] = [
      [1, 1, 1, '09:30', reserved],
      [2, 1, 2, '14:00', reserved],
      [1, 2, 3, '12:30', cancelled],
      [1, 1, -30, '10:00', visited],
      [3, 1, 1, '10:30', reserved],
      [4, 1, -9, '15:00', visited],
    ]
    this.all = examples.map(([patientId, clinicId, ahead, time, status], index) => {
      const at = visitAt(today + ahead, time)
      const createdAt = Math.min(at, mall.now()) - 2 * dayMs
      const changedAt = status === visited ? at : createdAt + dayMs
      return {
        id: 8 - index,
        patientId,
        clinicId,
        at,
        time,
        status,
        createdAt,
        changedAt,
        receptionist: '导诊台',
      }
    })
  }

  /** The coming week. */
  days() {
    const today = daysFrom(this.mall.now())
    return Array.from({ length: 7 }, (_, ahead) => dayText(visitAt(today + ahead, '12:00')))
  }

  /** A clinic on a day; the third one is closed in the afternoon. */
  schedule(schedulingId: number | string) {
    const [day, clinicId] = [Math.floor(Number(schedulingId) / 100), Number(schedulingId) % 100]
    const clinic = clinicById(this.mall, clinicId)
    const booked = this.all.filter(
      ({ at, status, ...one }) =>
        one.clinicId === clinicId && daysFrom(at) === day && status !== ReservationStatus.cancelled,
    )
    const slots = (half: Half) =>
      half === 'pm' && clinicId === 3
        ? []
        : halves[half].map((time) => ({
            time,
            isFree: visitAt(day, time) > this.mall.now() && booked.every((one) => one.time !== time),
          }))
    const receptionists = ['导诊台', '沈知夏'].map((account, place) => ({
      id: clinicId * 10 + place,
      account,
    }))
    return { day, clinic, booked, am: slots('am'), pm: slots('pm'), receptionists }
  }

  scheduleOf(date: string, clinicId: number) {
    return scheduleId(daysFrom(Date.parse(`${date}T12:00:00+08:00`)), clinicId)
  }

  book(patientId: number, schedulingId: number | string, time: string, receptionistId: number | string) {
    const { day, clinic, am, pm, receptionists } = this.schedule(schedulingId)
    const receptionist =
      receptionists.find(({ id }) => id === Number(receptionistId)) ?? refuse('请选择接待人')
    if (![...am, ...pm].some((slot) => slot.time === time && slot.isFree)) refuse('该时段已约满，请重新选择')
    const made: BookedExamination = {
      id: this.mall.nextId(),
      patientId,
      clinicId: clinic.id,
      at: visitAt(day, time),
      time,
      receptionist: receptionist.account,
      status: ReservationStatus.reserved,
      createdAt: this.mall.now(),
      changedAt: this.mall.now(),
    }
    this.all.unshift(made)
    return made
  }

  /** Made for a patient in the last year, or in the days that are asked for. */
  madeFor(patientId: number, query: Parameters<typeof inDays>[1]) {
    const own = this.all.filter((one) => one.patientId === patientId)
    return inDays(
      own.map((one) => ({ one, at: one.createdAt })),
      query,
      this.mall.now(),
    ).map(({ one }) => one)
  }

  find(id: number | string) {
    return this.all.find((one) => one.id === Number(id)) ?? refuse('预约不存在')
  }

  /** Nobody else's is there for a member. */
  own(userId: number, id: number | string) {
    const found = this.find(id)
    this.mall.of(outpatients).own(userId, found.patientId)
    return found
  }

  /** It is cancelled, or the patient has come. */
  end(one: BookedExamination, status: number) {
    if (one.status !== ReservationStatus.reserved) refuse(`该预约${statusTexts[one.status]}`)
    Object.assign(one, { status, changedAt: this.mall.now() })
  }
}

export const reservations = slice((mall) => new Reservations(mall))

export const reservationCode = ({ id }: BookedExamination) => 19_000_000 + id
