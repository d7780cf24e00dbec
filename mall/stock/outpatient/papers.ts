import type { PaperQuery } from '@/routes/customDesigns/Zentaro/api'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, dayText, isBetween } from '../../engine/format'

export interface Report {
  id: number
  patientId: number
  clinicId: number
  at: number
}

export interface Prescription {
  id: number
  patientId: number
  name: string
  section: string
  doctor: string
  diagnosis?: string
  allergy?: string
  at: number
  /** Places on the clinics' shelf, with how many packs. */
  drugs: [place: number, packs: number][]
  reportId?: number
  /** It can't be ordered any more. */
  isVoid?: true
}

/** An order that the clinics make up, for a prescription or without one. */
export interface ClinicOrder {
  prescriptionId?: number
  clinicId: number
}

/** Examination reports and prescriptions, the newest first. */
class Papers {
  readonly reports: Report[]
  readonly prescriptions: Prescription[]
  /** By the order's number. */
  readonly orders = new Map<number, ClinicOrder>()

  constructor(mall: Mall) {
    const ago = (days: number) => mall.now() - days * dayMs
    this.reports = [
      ...Array.from({ length: 12 }, (_, index) => ({
        id: 12 - index,
        patientId: 1,
        clinicId: 1 + (index % 3),
        at: ago(9 + index * 35),
      })),
      { id: 21, patientId: 2, clinicId: 4, at: ago(20) },
      { id: 22, patientId: 3, clinicId: 1, at: ago(3) },
    ]
    this.prescriptions = [
      {
        id: 5,
        patientId: 1,
        name: '上呼吸道感染处方',
        section: '全科门诊',
        doctor: '顾清和',
        diagnosis: '急性上呼吸道感染，咽痛三天，低热。',
        allergy: '无',
        drugs: [
          [0, 1],
          [1, 1],
        ],
        at: ago(1),
        reportId: 12,
      },
      {
        id: 4,
        patientId: 1,
        name: '营养补充处方',
        section: '营养科',
        doctor: '许安宁',
        drugs: [[3, 2]],
        at: ago(40),
      },
      {
        id: 3,
        patientId: 1,
        name: '牙周炎处方',
        section: '口腔科',
        doctor: '方屿',
        isVoid: true,
        diagnosis: '慢性牙周炎',
        drugs: [[0, 1]],
        at: ago(190),
      },
      {
        id: 6,
        patientId: 2,
        name: '血糖管理处方',
        section: '内分泌科',
        doctor: '周闻溪',
        diagnosis: '2 型糖尿病',
        allergy: '青霉素过敏',
        drugs: [[2, 3]],
        at: ago(15),
        reportId: 21,
      },
      {
        id: 7,
        patientId: 3,
        name: '头痛处方',
        section: '全科门诊',
        doctor: '顾清和',
        diagnosis: '紧张性头痛',
        drugs: [[1, 1]],
        at: ago(3),
        reportId: 22,
      },
    ]
  }

  reportsOf(patientId: number) {
    return this.reports.filter((report) => report.patientId === patientId)
  }

  prescriptionsOf(patientId: number) {
    return this.prescriptions.filter((one) => one.patientId === patientId)
  }

  prescription(id: unknown) {
    return this.prescriptions.find((one) => one.id === Number(id)) ?? refuse('处方不存在')
  }

  /** The last one, as a closed order gives its prescription back. */
  orderOf({ id }: Prescription) {
    return [...this.orders].findLast(([, { prescriptionId }]) => prescriptionId === id)?.[0]
  }
}

export const papers = slice((mall) => new Papers(mall))

/** Those of the last year, or of the days that are asked for. */
export function inDays<Paper extends { at: number }>(
  all: readonly Paper[],
  { one_year, start, end }: Pick<PaperQuery, 'one_year' | 'start' | 'end'>,
  now: number,
) {
  if (one_year === '1') return all.filter(({ at }) => at > now - 365 * dayMs)
  return all.filter(({ at }) => isBetween(dayText(at), start, end))
}
