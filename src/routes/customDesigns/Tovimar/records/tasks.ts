import type { Amount } from '@/utils/values/money'
import type { Diagnosis } from './prescriptions'
import type { PatientHead } from './registrations'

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
  order?: { detail?: PickupLine[]; extra_data?: { type?: string } }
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
  order_list?: PickupOrder[]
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

interface ServiceItem {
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
  detail?: { goods_name: string; num: Amount }[]
}

/** What a patient has said. */
export interface ClinicComment {
  id: number
  user?: { nickname: string }
  date: string
  content: string
  reply_content?: string
}
