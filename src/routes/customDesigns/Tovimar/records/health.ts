import type { Amount } from '@/utils/values/money'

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
