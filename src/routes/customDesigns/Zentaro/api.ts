import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import { zentaroStaff } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'
import type { PatientRecord } from './store'

/** What stands in a patient's form, for somebody new without an id. */
export interface PatientEntry {
  patient_id?: number
  name: string
  mobile: string
  idCardNo: string
  age: Amount
  gender: number
}

/** What the clinics know of somebody's health. What nobody has asked for yet is left out. */
export interface HealthRecord {
  blood_type?: string
  /** In cm and kg. */
  height?: Amount
  weight?: Amount
  allergyDetail?: string
  medical_history?: string
  family_history?: string
  /** How many there are of each. */
  inspect_num: number
  rp_num: number
}

type Patient = Pick<PatientRecord, 'patient_id'>

export const patientApi = coreApi('zentaro/v1/user', {
  texts: ['blood_type'],
  list: get<{}, { list: PatientRecord[] }>('patient-list', { showLoading: true }),
  save: post<PatientEntry, null>('patient-save'),
  remove: post<Patient, null>('patient-del'),
  health: get<Patient, HealthRecord>('health-record'),
})

/** Papers of the last year, or of the days from `start` to `end`. */
export interface PaperQuery extends PageQuery, Patient {
  /** "1" or "0" */
  one_year?: string
  start?: string
  end?: string
}

export interface InspectReportRow {
  shop?: string
  patient_name: string
  recordDate: Amount
  /** The address of the document. */
  reportUrl: string
}

export const inspectApi = coreApi('zentaro/v1/inspect', {
  list: get<PaperQuery & { shop?: string }, PageList<InspectReportRow>>('list', { showLoading: true }),
})

export interface PrescriptionDrug {
  id: number
  medicineName: string
  pic_url?: string
  /** The specification that is sold. */
  goodsAttr?: { price: Amount }
  /** So many milligrams, so many times a day, for so many days. */
  takeDose: Amount
  takeFrequency: Amount
  /** "口服" */
  takeDirection: string
  medicationDays: Amount
  medicineAmount: Amount
}

export interface PrescriptionRow {
  id: number
  name: string
  /** What has become of it: see `isUnpaid`, `isOrdered`. */
  rp_status: number
  /** Its number. */
  prefixKey: string
  /** The department. */
  sectionName: string
  doctorName: string
  created_at: Amount
}

export interface PrescriptionRecord extends PrescriptionRow {
  /** For whom it is. */
  patientInfo?: PatientRecord
  /** The clinic's licence. */
  practiceCode: string
  total_price: Amount
  primaryDiagnosis?: string
  allergyDetail?: string
  drugs: PrescriptionDrug[]
  /** Of the examination that it follows from, where there was one. */
  reportUrl?: string
  /** Once it has been ordered. */
  order_id?: number
}

const prescription = get<{ id: number }, PrescriptionRecord>('detail')

export const prescriptionApi = coreApi('zentaro/v1/rp', {
  list: get<PaperQuery, PageList<PrescriptionRow>>('list', { showLoading: true }),
  detail: prescription,
})

/** The same as staff may read it, whoever the patient is. */
export const staffPrescriptionApi = zentaroStaff.api('zentaro/v2/rp', { detail: prescription })

/** One of the chain's clinics. */
export interface ClinicStore {
  id: number
  store_name?: string
  logo_img?: string
  /** In kilometres. */
  distance?: Amount
  address?: string
  latitude?: Amount
  longitude?: Amount
  /** The phone. */
  shop_mobile?: Amount
  business_time_start?: string
  business_time_end?: string
}

export const clinicStoreApi = coreApi('zentaro/v1/store', {
  list: get<PageQuery & { longitude: Amount; latitude: Amount }, PageList<ClinicStore>>('list'),
})
