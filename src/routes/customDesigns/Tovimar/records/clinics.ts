import type { Amount } from '@/utils/values/money'

/** What somebody does in a store, by `position_id`. */
export const StaffPosition = { doctor: 1, nurse: 2, pharmacist: 3, technician: 5 } as const

/** A clinic or a pharmacy. The server calls it a store. */
export interface Institution {
  id: number
  store_name: string
  store_desc?: string
  logo_img?: string
  /** From where the patient is, as text. */
  distance?: string
  address?: string
  latitude?: Amount
  longitude?: Amount
}

export interface Department {
  id: number
  name: string
  intro?: string
}

/** Some hours of somebody's day that can be booked. */
export interface ScheduleSlot {
  id: number
  date: string
  /** The weekday. */
  week: string
  /** "上午" */
  schedule_name: string
  start_time: string
  end_time: string
  /** Places left; none or 0: it is full. */
  quantity?: number
}

export interface Doctor {
  /** Sent as `doctor_id`. */
  user_id: number
  /** The name. */
  account: string
  avatar_url?: string
  job_title?: string
  /** In the list of a department. */
  position?: { name: string }
  schedules?: ScheduleSlot[]
  /** In the preview of a registration. */
  department?: string
  intro?: string
  registration_fee?: Amount
}

/** Treats patients. */
export interface Technician {
  id: number
  account: string
  schedule_list?: ScheduleSlot[]
}

/** Somebody who looks after a patient. */
export interface TeamMember {
  tech?: { account?: string; department?: { name: string }; position?: { name: string } }
}

/** Who looks after a member in one institution. */
export interface ButlerEntry {
  store_id: number
  /** `username` is the phone number. */
  housekeeper?: { account: string; username?: Amount }
  web_service_url?: string
  tech?: { account: string }
}
