import { OrderStatus } from '@/utils/api/records/order'
import type { Moment } from '@/utils/values/dates'
import { safeParseJSON } from '@/utils/values/data'
import type { Amount } from '@/utils/values/money'

/** What somebody does in a store, by `position_id`. */
export const StaffPosition = { doctor: 1, nurse: 2, pharmacist: 3, technician: 5 } as const

// --- where patients go, and to whom ---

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

// --- patients ---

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

// --- registrations ---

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

// --- orders ---

/** An order's `order_source`; all others are for medicine. */
export const OrderSource = { registration: 'Registration', treatment: 'ReserveTovimarRe' } as const

/** Codes by which orders are listed, and which none of them has. */
export const OrderFilter = { all: 999, toSend: 1000, toFetch: 1001, treatments: 1002 } as const

/** The words for the states of registrations, unless a reply brings its own. */
export const registrationStates: Record<string, string> = {
  [OrderStatus.unpaid]: '待付款',
  [OrderStatus.paid]: '待发货',
  [OrderStatus.shipped]: '已发货',
  [OrderStatus.received]: '已收货',
  [OrderStatus.completed]: '已完成',
  [OrderStatus.awaitingPickup]: '待报到',
  [OrderStatus.awaitingComment]: '自提成功',
  9: '待审核',
  [OrderStatus.closed]: '已关闭',
  [OrderFilter.all]: '全部',
}
export const visitStates: Record<string, string> = {
  ...registrationStates,
  [OrderStatus.awaitingPickup]: '待核销',
}

/** A registration, or what a visit has led to: medicine or a treatment. */
export interface ClinicOrder {
  id: number
  order_no: string
  /** `OrderStatus`, where "awaitingPickup" waits to be written off and "awaitingComment" has been. */
  order_status: number
  /** In place of the state's word and its hint. */
  status_text?: { title: string; desc?: string }
  /** `OrderSource` */
  order_source: string
  is_comment: number
  pay_money: Amount
  original_goods_price?: Amount
  created_at: Moment
  pay_time?: Moment
  consign_time?: Moment
  sign_time?: Moment
  /** Its name stands in the clinic's setting. */
  shipping_type?: Amount
  region_name?: string
  address?: string
  remark?: string
  /** Minutes until an unpaid order closes. */
  payment_expire_time?: number
  /** Days after which a parcel counts as received. */
  auto_receiving_time?: number
  /** What the staff scan. */
  clerk_code?: string
  /** JSON text. */
  extra_info?: string
  registration?: {
    department?: { name: string }
    doctor?: { account: string }
    patient?: { name: string; medical_no?: string }
    date?: string
  }
  extra_data?: {
    /** "project": a treatment. */
    type?: string
    patient?: { name: string }
    prescription_name?: string
    /** Where somebody is treated, and in which room. */
    address?: string
    address_detail?: string
  }
  /** How many medicines. */
  detail_cnt?: number
  /** Minutes of a treatment. */
  service_min?: number
  /** 0: not treated yet. */
  service_status?: number
  store?: { logo_img?: string }
  product_id?: number
  /** One more line of its row. */
  attr?: string
}

/** The clinic's setting, kept whole. */
export interface ClinicSetting {
  goods_store?: { express_title_arr?: string | Record<string, string> }
}

/** The names of the ways of delivery, by `shipping_type`. */
export function expressTitles({ goods_store }: ClinicSetting): Record<string, string> {
  const titles = goods_store?.express_title_arr
  return (typeof titles === 'string' ? safeParseJSON<Record<string, string>>(titles) : titles) ?? {}
}

// --- what doctors write ---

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
export interface ExpiringBatch {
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

// --- handing out and treating ---

/** One line that a pharmacist hands out. */
export interface PickupLine {
  id: number
  /** A record's lines may belong to several orders. */
  order_id: number
  goods_name: string
  num?: Amount
  unit?: string
  extra_data?: {
    /** "chinese": its count are the doses. */
    type?: string
    prescription_amount?: Amount
    /** Of one dose. */
    goods?: { goods_name: string; num?: Amount; unit?: string }[]
  }
}

export interface PickupOrder {
  order: { detail: PickupLine[]; extra_data?: { type?: string } }
  /** What has been handed out, by line. */
  pick_num?: Record<string, Amount>
  is_pick_finish?: number | boolean
  /** 2: the patient comes for it. */
  shipping_type: Amount
}

/** A medical record with the medicine that it leads to. */
export interface PickupRecord extends PatientHead {
  medical_record_id: number
  order_id?: number
  id?: number
  created_at: string
  order_list: PickupOrder[]
}

/** What is handed out now, by order and line. */
export type PickupCounts = Record<string, Record<string, number>>

/** A record as the pharmacist reads it. */
export interface PharmacyRecord extends Diagnosis {
  order?: { receiver_name?: string; mobile?: string; region_name?: string; address?: string }
  doctor?: { account: string }
}

/** How far a treatment is. */
export const ServiceStatus = { waiting: 0, running: 1, finished: 100 } as const

export interface ServiceItem {
  goods_attr_id: number
  pic_url?: string
  goods_name: string
  /** Times left. */
  num: number
  unit?: string
  /** `ServiceStatus` */
  service_status: number
}

export interface ServiceRecord extends PatientHead {
  list: ServiceItem[]
}

export interface ServiceRow extends PatientHead {
  id: number
  detail: { goods_name: string; num: Amount }[]
}

/** What a patient has said. */
export interface ClinicComment {
  id: number
  user?: { nickname: string }
  date: string
  content: string
  reply_content?: string
}

// --- health data ---

/** Where examinations come from. */
export const ExaminationSource = { watch: 0, cabin: 1, elsewhere: 2 } as const

/** A value of a report. */
export interface ExaminationItem {
  Code: string
  Name: string
  RESULT: string
  UNITS: string
  /** Typed as one text; it comes back as a list. */
  NORMAL_RANGE: string | string[]
  /** 1: not as it should be. */
  ABNORMAL_INDICATOR: number
  INSTRUMENTID: string
  DATERESULT: string
}

/** A report of another institution, as it is typed. */
export interface ExaminationForm {
  medical_no: string
  store_name: string
  department: string
  /** The id of its kind. */
  type: number
  /** "2027-01-05" */
  ExamDate: string
  files: string[]
  remark: string
  /** Only the first counts. */
  record: { items: ExaminationItem[] }[]
}

/** The same as it comes back. */
export interface ExaminationRecord extends Omit<Partial<ExaminationForm>, 'type'> {
  id: number
  type?: { id: number; name: string }
  created_at?: string
  patient?: { name: string }
}

/** A value in the course of a day. */
export interface HealthPoint {
  /** When. */
  t: string
  RESULT: Amount
  Name: string
}

/** The measurements of watch or cabin, by project. */
export interface HealthData<Entry> {
  types: Record<string, { id: number; name: string }>
  list: Entry[]
}

export interface WatchEntry {
  ProjectCode: string
  items?: HealthPoint[]
  /** Of sleep, in hours. */
  extra?: { deep: number; light: number }
}

export interface CabinItem {
  Name: string
  Code: string
  /** A unit, or what `RESULT` is: "image", "html". */
  UNITS?: string
  /** A text, an address, HTML, JSON as text or read. */
  RESULT?: unknown
}

export interface CabinEntry {
  ProjectCode: string
  date?: string
  items?: CabinItem[]
}

/** The figures of one metric; each has some of them. */
export interface MetricSummary {
  /** Whose day it is. */
  ExamDate?: string
  unit?: string
  avg?: Amount
  low?: Amount
  high?: Amount
  range?: string
  deep?: Amount
  light?: Amount
  total_step?: Amount
  total_distance?: Amount
  total_calories?: Amount
  hours?: Amount
  minutes?: Amount
  /** The reading, and how it is called. */
  last?: Amount
  value?: string
}

/** What one metric's chart is drawn from: points, two lists of them for blood pressure, or a night of sleep. */
export interface MetricEntry {
  items?: HealthPoint[]
  sbp?: HealthPoint[]
  dbp?: HealthPoint[]
  week?: string
  date?: string
  light?: number
  deep?: number
}

export interface MetricDetail {
  type?: { id: number; name: string }
  extra: MetricSummary | null
  list: MetricEntry[]
}

// --- institutions that want to join ---

export interface EntryForm {
  id: number | ''
  store_name: string
  shop_owner: string
  shop_mobile: string
  vcode: string
  c_id: number | ''
  province_id: number | ''
  province: string
  city_id: number | ''
  city: string
  district_id: number | ''
  district: string
  address: string
  latitude: string
  longitude: string
  store_desc: string
  logo_img: string
  license_img: string
  head_img: string
  medical_license_images: string[]
}

export interface EntryState {
  /** `ApplyStep` */
  apply_step: number
  categorys?: { id: number; name: string }[]
  /** What was sent before, and why it was refused. */
  store?: EntryForm & { check_remark?: string }
  /** Of an approved one. */
  store_account?: { account: string }
}
