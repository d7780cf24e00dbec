import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'
import { zentaroStaff } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'
import type { PatientRecord } from '../../store'
import type { HealthRecord, InspectReportRow, PaperQuery, PrescriptionRow } from '../../api'
import type { ReservationRow } from '../../reservations'

export interface Customer {
  id: number
  nickname: string
  avatar_url?: string
  created_at: Amount
  /** 1: the clinic looks after them, since `bind_time`. */
  is_bind?: number
  bind_time?: Amount
  /** What the clinic's staff have labelled them with, and what the mall has. */
  tag?: { userLabel?: { name: string } }[]
  user_member_label?: { name: string }[]
}

export interface CustomerLabel {
  id: number
  name: string
  /** 1: the customer has it. */
  is_select?: number
}

interface CustomerQuery extends PageQuery {
  is_bind?: number
  keyword?: string
}

export const customerApi = zentaroStaff.api('zentaro/v2/user', {
  list: get<CustomerQuery, PageList<Customer>>('list'),
  patients: get<{ user_id: number }, { list: PatientRecord[] }>('patient-list'),
  labels: get<{ user_id: number }, { list: CustomerLabel[] }>('label-list'),
  saveLabels: post<{ user_id: number; label_ids: number[] }, null>('label-save', {
    showLoading: true,
    once: false,
  }),
})

/** What the clinics know of a customer's patients. */
export const customerRecordApi = zentaroStaff.api('zentaro/v2/patient', {
  texts: ['blood_type'],
  inspects: get<PaperQuery, PageList<InspectReportRow>>('inspect-list'),
  prescriptions: get<PaperQuery, PageList<PrescriptionRow>>('rp-list'),
  reservations: get<PaperQuery, PageList<ReservationRow>>('reservation-list'),
  /** Nothing of whom nobody has been asked yet. */
  health: get<{ patient_id: number }, HealthRecord | null>('health-record'),
})
