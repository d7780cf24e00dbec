import { passwordCalls } from '@/modules/backOffice/defineStaffPassword'
import { noLogin } from '@/modules/backOffice/rememberedLogin'
import type { NewComment } from '@/modules/goods/commentApi'
import { storedRecord } from '@/platform/storage'
import type { CreatedOrder } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { TradeReply } from '@/utils/api/records/payment'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import { tovimarStaff } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'
import type { ButlerEntry, Department, Doctor, Institution, Technician, TeamMember } from './records/clinics'
import type { EntryForm, EntryState } from './records/entry'
import type {
  CabinEntry,
  ExaminationForm,
  ExaminationRecord,
  HealthData,
  MetricDetail,
  WatchEntry,
} from './records/health'
import type { ClinicOrder, ClinicSetting } from './records/orders'
import type {
  ClinicGoods,
  Diagnosis,
  HerbalFormula,
  HistoryEntry,
  MedicalRecord,
  MedicalRecordRow,
  Prescription,
  RevisitDay,
} from './records/prescriptions'
import type {
  Patient,
  RegistrationDetail,
  RegistrationPreview,
  RegistrationRow,
  RegistrationSelection,
} from './records/registrations'
import type {
  ClinicComment,
  PharmacyRecord,
  PickupCounts,
  PickupRecord,
  ServiceRecord,
  ServiceRow,
} from './records/tasks'

/** What a list of records is narrowed to: the last days by their code, or two dates. */
interface DaysQuery extends PageQuery {
  day?: string
  start_date?: string
  end_date?: string
}
type OrderStates = { order_status_text?: Record<string, string> }

export const patientApi = coreApi('tovimar/v1/patient', {
  list: get<{}, Patient[]>('index'),
  create: post<Omit<Patient, 'id' | 'medical_no' | 'age'> & { age: Amount }, null>('create'),
  /** Who looks after a patient, or after all patients of a member in one institution. */
  team: get<PageQuery & ({ medical_no: string } | { store_id: number }), PageList<TeamMember>>(
    'medical-team',
  ),
})

/** All who look after a member, with the clinic's own line. */
export const butlerApi = coreApi('tovimar/v1/medical-team', {
  list: get<
    PageQuery,
    PageList<ButlerEntry> & { platform?: { contact_phone?: Amount; web_service_url?: string } }
  >('index'),
})

export const registrationApi = coreApi('tovimar/v1/registration', {
  institutions: get<
    PageQuery & { keyword: string; patient_id: number; lat: Amount; lng: Amount },
    PageList<Institution>
  >('index'),
  departments: get<
    { keyword: string; patient_id: number; store_id: number },
    { list: Department[]; patient?: { id: number }; store?: { id: number } }
  >('department-list'),
  doctors: get<{ patient_id: number; store_id: number; department_id: number }, { list: Doctor[] }>(
    'doctor-list',
  ),
  preview: getRecord<RegistrationSelection, RegistrationPreview>('preview'),
})

/**
 * The orders of patients. The mall's own calls pay, close and receive them: `mallApi.order.toPay` (registrations alone)
 * and `updateOrder`.
 */
export const clinicOrderApi = coreApi('tovimar/v1/order', {
  numbers: ['detail_cnt'],
  texts: ['type'],
  /** Code -201: the member has to prove first who they are. */
  create: post<{ data: RegistrationSelection; type: 'registration_now' }, CreatedOrder>('create'),
  /** Registrations by their source; without one all that visits have led to. */
  list: get<
    PageQuery & { order_status: number; keyword?: string; order_source?: string },
    PageList<ClinicOrder> & OrderStates
  >('list'),
  detail: get<{ order_id: number }, ClinicOrder & OrderStates>('detail'),
  /** Gives the money for a registration or a treatment back that hasn't been written off. */
  refund: post<{ order_id: number }, null>('refund'),
  /** Rates a registration's doctor, or what a visit has led to. */
  comment: post<{ order_id: number; comments: NewComment[] }, null>('comment'),
})

export const medicalRecordApi = coreApi('tovimar/v1/medical-record', {
  numbers: ['meal_time'],
  texts: ['num', 'shipping_type', 'stock'],
  list: get<PageQuery & { keyword: string }, PageList<MedicalRecordRow>>('index'),
  /** By the visit, with a `record_id` where it has several, or by an order that it has led to. */
  detail: get<{ order_id: number; record_id?: number }, MedicalRecord>('detail'),
  /** The same, with prescriptions that go back as they came. */
  unpaid: get<{ order_id: number }, Pick<MedicalRecord, 'order_no' | 'pay_money'> & { content: object[] }>(
    'detail',
    { numbers: ['order_id'], texts: ['order_no'], asSent: 'others' },
  ),
  /** Keeps what is to be sent by courier. */
  setExpress: post<{ order_no: string; content: Prescription[] }, null>('set-express'),
  getPay: post<{ order_no: string; address_id: number }, TradeReply>('get-pay'),
})

const settingCalls = { config: get<{}, { config?: ClinicSetting }>('config') }
/** The same for patients and staff, each in their own name. */
export const clinicSettingApi = coreApi('tovimar/v1/setting', settingCalls)
export const staffSettingApi = tovimarStaff.api('tovimar/v1/setting', settingCalls)
export const clinicSetting = storedRecord('tovimarConfig', (): ClinicSetting => ({}))

/** Asks for the clinic's settings and keeps them for the pages that come after. */
export async function loadClinicSetting(api: typeof clinicSettingApi) {
  const { config = {} } = (await api.config()) ?? {}
  clinicSetting.set(config)
  return config
}

const healthCalls = {
  /** `source` 0: what watches have measured. */
  watch: getRecord<{ source: 0 } & OfPatient, HealthData<WatchEntry>>('health', {
    numbers: ['deep', 'light', 'source'],
  }),
  /** `source` 1: what a health cabin has found. */
  cabin: getRecord<{ source: 1 } & OfPatient, HealthData<CabinEntry>>('health', { numbers: ['source'] }),
  metric: getRecord<
    { type: number; source: 0; day_type: 1 | 2; day: string; medical_no?: string; user_id?: Amount },
    MetricDetail
  >('data-detail', { numbers: ['deep', 'light', 'source'], texts: ['range', 'day'] }),
}
/** Whose data staff ask for; members get their own without it. */
interface OfPatient {
  medical_no?: string
  user_id?: Amount
  is_manager?: 1
}
/** For members; staff ask for a patient's data in their own name. */
export const healthApi = coreApi('tovimar/v1/examination', healthCalls)
export const staffHealthApi = tovimarStaff.api('tovimar/v1/examination', healthCalls)

export const examinationApi = coreApi('tovimar/v1/examination', {
  numbers: ['ABNORMAL_INDICATOR'],
  list: get<DaysQuery & { source: 2; medical_no?: string }, PageList<ExaminationRecord>>('index', {
    numbers: ['source'],
    texts: ['day'],
  }),
  types: get<{}, { id: number; name: string }[]>('type'),
  create: post<ExaminationForm, null>('create'),
  detail: get<{ id: number }, ExaminationRecord>('detail'),
  /** What a watch has given of one kind, as it came. */
  uploadWatch: post<{ type: number; record: unknown[] }, null>('create-watch', { once: false }),
})

/** An institution that wants to join. */
export const entryApi = coreApi('tovimar/v1/store-dow-center', {
  texts: ['latitude', 'longitude'],
  state: get<{}, EntryState>('store-recruit'),
  apply: post<EntryForm, null>('enter-apply'),
})

// --- what goes with the member's own login, whoever they work for ---

export const clerkApi = coreApi('v1/clerk', {
  texts: ['pick_num', 'type'],
  /** What stands behind a code: a pharmacist's list, or what a technician does. */
  find: get<{ clerk_code: string }, PickupRecord[] | ServiceRecord | null>('clerk'),
  /** Checks a patient in. */
  writeOff: post<{ clerk_code: string; num: 1 }, null>('clerk'),
})

export const stockApi = coreApi('tovimar/v1/goods', {
  add: post<{ goods_no: string }, null>('add-stock'),
})

// --- staff ---

/** The one call that works without the staff's session, as it begins it. */
export const staffLoginApi = coreApi('tovimar/v2/auth', {
  logIn: post<
    { username: string; password: string; remember?: boolean; autologin?: boolean; captcha: string },
    { access_store_token: string }
  >('manager', { once: false }),
})
export const rememberedLogin = storedRecord('tovimarPass', noLogin)
export const staffPasswordApi = tovimarStaff.api('tovimar/v2/store', passwordCalls)

/** Who is logged in, in the store that they have chosen. */
export interface StaffMember {
  user_id: number
  nickname: string
  /** `StaffPosition` */
  position_id: number
  store_name: string
}

/** A code of the home's calls that is no failure: there is nothing to tell yet. */
export const nothingYet = 607

export const staffHomeApi = tovimarStaff.api('tovimar/v2', {
  me: get<{}, StaffMember>('nurse/head'),
  day: get<{}, { today_patient_num: number; consultation_num: number }>('nurse/index'),
  stores: get<{}, { id: number; store_name: string }[] | null>('store/list'),
})

interface QueueQuery extends PageQuery {
  /** 5: all, also between two dates; 1: today; 2: a doctor's queue. */
  type: 1 | 2 | 5
  keyword?: string
  start_date?: string
  end_date?: string
}

export const staffPatientApi = tovimarStaff.api('tovimar/v2', {
  numbers: ['ABNORMAL_INDICATOR'],
  ofDoctor: get<QueueQuery, PageList<RegistrationRow>>('doctor/registration'),
  /** `report` 1: those who wait to be seen. */
  ofNurse: get<QueueQuery & { report?: 1 }, PageList<RegistrationRow>>('nurse/registration', {
    numbers: ['report'],
  }),
  sortQueue: post<{ ids: number[] }, null>('doctor/update-sort'),
  /** One patient's visits. */
  visits: get<
    DaysQuery & { medical_no: string },
    PageList<{ id: number; main_order_id: number; created_at: string; illness?: string }>
  >('registration/index', { texts: ['day'] }),
  visit: get<{ order_id: number }, RegistrationDetail>('registration/detail'),
  saveAlbum: post<{ order_id: number; album: string[] }, null>('registration/album'),
  /** One patient's reports of other institutions. */
  examinations: get<DaysQuery & { source: 2; medical_no: string }, PageList<ExaminationRecord>>(
    'examination/index',
    { numbers: ['source'], texts: ['day'] },
  ),
  examination: get<{ id: number; source: 2; medical_no: string }, ExaminationRecord>('examination/detail', {
    numbers: ['source'],
  }),
})

/** What a doctor sends. */
export interface NewPrescription {
  /** Given for a change. */
  id?: number
  order_id: number
  prescription_list: Prescription[]
  chief_complaint: string
  medical_history: string
  current_medical_history: HistoryEntry[]
  next_visit_time: string
  precautions: string
  is_revisit: number
}

/** A line of the list of what somebody has prescribed. */
export interface PrescribedRow {
  main_order_id: number
  record_id: number
  detail?: { goods_name: string; goods_price: Amount }[]
  /** In words. */
  shipping_type: string
  extra_info?: { patient?: { name: string } }
  date: string
}

export const prescriptionApi = tovimarStaff.api('tovimar/v2', {
  numbers: ['meal_time', 'prescription_use_method', 'use_method'],
  texts: ['num', 'shipping_type', 'stock'],
  sent: get<PageQuery, PageList<PrescribedRow>>('doctor/order-list'),
  detail: getRecord<{ order_id: number; record_id?: number }, Diagnosis & { id: number; medical_no: string }>(
    'doctor/prescribe-medicine-detail',
  ),
  /** All diagnoses of one visit. */
  all: get<{ order_id: number }, Diagnosis[] | null>('doctor/prescribe-medicine-all'),
  send: post<NewPrescription, null>('doctor/prescribe-medicine'),
  revisitDays: get<{ doctor_id: number }, RevisitDay[] | null>('doctor/revisit-schedule', {
    numbers: ['end_time', 'start_time'],
  }),
  /** The names of the use methods; a prescription holds their place. */
  methods: get<{}, string[] | null>('prescription/method'),
  formulas: get<PageQuery & { keyword?: string; goods_type?: number }, PageList<HerbalFormula>>(
    'prescription/index',
  ),
  /** `goods_type` is a `PrescriptionKind`; `select_type` 1: patent medicine, 2: herbs. */
  goods: get<
    PageQuery & { keyword?: string; goods_type: number; select_type?: number },
    PageList<ClinicGoods>
  >('goods/index'),
  /** `select_time` 1: with their free hours. */
  technicians: get<PageQuery & { position_id: 5; keyword?: string; select_time?: 1 }, PageList<Technician>>(
    'employee/index',
    { numbers: ['select_time'] },
  ),
})

export const pharmacyApi = tovimarStaff.api('tovimar/v2', {
  numbers: ['meal_time'],
  texts: ['num', 'pick_num', 'shipping_type', 'stock', 'type'],
  /** `service_status` "0": to be packed today; "1": packed, and waiting for the patient or the courier. */
  list: get<PageQuery & { service_status: number | string; keyword?: string }, PageList<PickupRecord>>(
    'pharmacist/order-list',
  ),
  pack: get<{ medical_record_id: number }, null>('pharmacist/package', { once: true }),
  pickUp: post<{ medical_record_id: number; order_list: PickupCounts }, null>('pharmacist/pickup'),
  record: getRecord<{ medical_record_id: number }, PharmacyRecord>('medical-record/prescription'),
})

export const treatmentApi = tovimarStaff.api('tovimar/v2/tech', {
  texts: ['num'],
  /** `is_total` "1": all; "0": those who wait. */
  list: get<PageQuery & { is_total: number | string; keyword?: string }, PageList<ServiceRow>>('order-list'),
  /** `service_status` 1 begins a treatment, 100 ends it; the count of each by `goods_attr_id`. */
  clerk: post<{ clerk_code: string; service_status: 1 | 100; goods_attrs: Record<string, number> }, null>(
    'clerk',
  ),
})

export const staffCommentApi = tovimarStaff.api('tovimar/v2/order', {
  list: get<PageQuery, PageList<ClinicComment>>('comments'),
  reply: post<{ id: number; reply_content: string }, null>('reply-comments'),
})
