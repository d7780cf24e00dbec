import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import type { ScheduleSlot, Technician } from './clinics'

/** The kinds of medical history; the first is shown unless somebody chooses another. */
export const currentMedicalHistoryType = [
  { key: 10, label: '现病史' },
  { key: 20, label: '既往史' },
  { key: 30, label: '过敏史' },
  { key: 40, label: '个人史' },
  { key: 50, label: '家族史' },
  { key: 60, label: '婚育史' },
  { key: 70, label: '月经史' },
  { key: 80, label: '体格检查' },
  { key: 90, label: '辅助检查' },
  { key: 100, label: '医疗意见' },
] as const

/** One kind's text, by its key. */
export interface HistoryEntry {
  key: number
  value: string
}

/** What the clinic's lists of goods are asked for. */
export const PrescriptionKind = { chinese: 1, western: 70, project: 3 } as const

/** Packs that have to be used soon. */
interface ExpiringBatch {
  batch_no: string
  days: number
}

/** A medicine, a herb or a treatment that can be prescribed. */
export interface ClinicGoods {
  id: number
  goods_name: string
  cover_pic?: string
  price: Amount
  stock?: Amount
  unit?: string
  expire_warn_batches?: ExpiringBatch[]
}

/** Herbs that are taken together. */
export interface HerbalFormula {
  id: number
  prescription_name: string
  goods: MedicineLine[]
  /** The place of its name among the use methods. */
  prescription_use_method: number
  total_price: Amount
  /** Of one dose. */
  price: Amount
  unit: string
}

/** How prescribed medicine reaches the patient. */
export const MedicineShipping = { courier: '1', clinic: '2' } as const

export interface MedicineLine extends ClinicGoods {
  num: Amount
  /** The place of its name among the use methods. */
  use_method?: Amount
  dosage?: Amount
  dosage_unit?: string
  frequency?: string
  frequency_unit?: string
  days?: Amount
  days_unit?: string
  /** 0: at any time, 1: before meals, 2: after them. */
  meal_time?: number
  /** `MedicineShipping` */
  shipping_type?: string
}

export interface TreatmentLine {
  goods: ClinicGoods
  /** Empty until one is chosen. */
  tech: Partial<Technician>
  select_time?: Partial<ScheduleSlot>
  num: Amount
  /** On the patient's side. */
  price?: Amount
}

interface PrescriptionBase {
  prescription_name: string
  total_price: Amount
  usage_instructions?: string
}

export interface WesternPrescription extends PrescriptionBase {
  type: 'western'
  medicine_list: MedicineLine[]
  meal_time?: number
}

/** A herbal one: what is counted are its doses. */
export interface HerbalPrescription extends PrescriptionBase {
  type: 'chinese'
  /** Of the formula. */
  id: number
  medicine_list: MedicineLine[]
  /** Of one dose. */
  unit_price: Amount
  unit: string
  prescription_use_method: Amount
  prescription_amount: Amount
  /** In how many takings one dose is used. */
  prescription_use_amount: Amount
  /** `MedicineShipping`, for all of it. */
  shipping_type?: string
}

export interface TreatmentPrescription extends PrescriptionBase {
  type: 'project'
  medicine_list: TreatmentLine[]
  address: string
  address_detail: string
  lng: Amount
  lat: Amount
}

export type Prescription = WesternPrescription | HerbalPrescription | TreatmentPrescription

type WithGaps<One extends Prescription> = Omit<One, 'medicine_list'> & {
  medicine_list?: Partial<One['medicine_list'][number]>[]
}
/** One to read, of which the mall may have left parts out. */
export type ReadPrescription =
  WithGaps<WesternPrescription> | WithGaps<HerbalPrescription> | WithGaps<TreatmentPrescription>

/** A diagnosis with what was prescribed for it. */
export interface Diagnosis {
  id?: number
  /** In seconds. */
  created_at?: Amount
  chief_complaint: string
  medical_history: string
  /** By kind, also as JSON text; a plain text is the first kind's. */
  current_medical_history?: HistoryEntry[] | string
  precautions: string
  is_revisit: number
  /** A date with its time, or seconds. */
  next_visit_time?: Amount
  content?: Prescription[]
}

/** One visit as its patient reads it. */
export interface MedicalRecord extends Diagnosis {
  order_no: string
  pay_money: Amount
  content: Prescription[]
  medical_no: string
  date?: string
  store?: { store_name: string }
  patient?: { name: string; avatar_url?: string }
  doctor?: { account: string }
  album?: string[]
}

export interface MedicalRecordRow {
  id: number
  main_order_id: number
  created_at: Moment
  patient?: { name: string }
  store?: { store_name: string }
  doctor?: { account: string }
}

/** When a doctor sees patients again: hours and minutes in one number, 830 is half past eight. */
export interface RevisitDay {
  date: string
  week?: string
  start_time: number
  end_time: number
}
