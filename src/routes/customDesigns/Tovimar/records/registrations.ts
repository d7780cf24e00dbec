import type { Amount } from '@/utils/values/money'
import type { Doctor, Institution, ScheduleSlot } from './clinics'

/** Somebody for whom a member registers. */
export interface Patient {
  id: number
  name: string
  mobile: string
  id_no: string
  age: number
  /** 1: male, 0: female. */
  gender: number
  /** "体检号" */
  medical_no: string
}

/** A patient as the staff's lists show them: who registered them, and who sees them. */
export interface PatientHead {
  user?: { id?: number; avatar_url?: string }
  patient?: Pick<Patient, 'name' | 'age' | 'gender' | 'medical_no'>
  doctor?: { account: string }
}

/** What is chosen from page to page; 0: not yet. */
export interface RegistrationSelection {
  patient_id: number
  store_id: number
  doctor_id: number
  department_id: number
  time_id: number
  /** The patient's own words. */
  illness?: string
}

/** What was chosen, before it is booked. */
export interface RegistrationPreview {
  doctor: Doctor
  patient: Patient
  selected_time: ScheduleSlot
  store: Institution
}

/** A patient with a doctor, in the lists of both. */
export interface RegistrationRow extends PatientHead {
  id: number
  /** The visit: all else is asked by it. */
  main_order_id: number
  /** The newest medical record; none yet. */
  record_id?: number
  medical_record_id: number
  medical_no: string
  reserve_date_time: string
  /** 6: not here yet; 7 without a nurse: never came. */
  order_status: number
  /** Who has checked the patient in; 0: nobody. */
  nurse_id: number
  /** 1: what was prescribed is paid. */
  is_pay: number
}

/** A registration as the staff open it. */
export interface RegistrationDetail {
  main_order_id: number
  /** In seconds. */
  reserve_date_time: Amount
  patient?: Pick<Patient, 'name' | 'mobile' | 'gender' | 'age'> & { avatar_url?: string }
  doctor?: { account: string }
  department?: { name: string }
  registration?: { illness: string }
  album?: string[]
}
