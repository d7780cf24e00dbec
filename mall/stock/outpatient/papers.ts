import type {
  InspectReportRow,
  PaperQuery,
  PrescriptionDrug,
  PrescriptionRecord,
  PrescriptionRow,
} from '@/routes/customDesigns/Zentaro/api'
import { OrderStatus } from '@/utils/api/records/order'
import { refuse, slice } from '../../engine'
import type { Mall, Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { clinicDrugs, firstClinicDrug } from '../goods/clinicDrugs'
import { orders } from '../orders/orders'
import { outsidePage } from '../outsidePages'
import { clinicById } from './clinics'
import { outpatients, patientRecord } from './patients'

/** The web page that shows documents; the address of one stands in its query. */
export const reportDocument = outsidePage(
  'inspect-report',
  '体检报告',
  '<h2>体检报告</h2><p>血压 118/76 mmHg</p><p>空腹血糖 5.1 mmol/L</p><p>总胆固醇 4.6 mmol/L</p><p>结论：各项指标均在正常范围内。</p>',
)

interface Report {
  id: number
  patientId: number
  clinicId: number
  at: number
}

interface Prescription {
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
  orderId?: number
  /** It can't be ordered any more. */
  isVoid?: true
}

const doses = [
  { takeDose: 500, takeFrequency: 3, takeDirection: '口服', medicationDays: 7 },
  { takeDose: '300', takeFrequency: '2', takeDirection: '口服', medicationDays: '5' },
]

/** Examination reports and prescriptions, the newest first. */
class Papers {
  readonly reports: Report[]
  readonly prescriptions: Prescription[]

  constructor(private readonly mall: Mall) {
    const ago = (days: number) => mall.now() - days * dayMs
    this.reports = [
      ...Array.from({ length: 12 }, (_, index) => ({
        ...{ id: 12 - index, patientId: 1, clinicId: 1 + (index % 3) },
        at: ago(9 + index * 35),
      })),
      { id: 21, patientId: 2, clinicId: 4, at: ago(20) },
      { id: 22, patientId: 3, clinicId: 1, at: ago(3) },
    ]
    this.prescriptions = [
      {
        ...{ id: 5, patientId: 1, name: '上呼吸道感染处方', section: '全科门诊', doctor: '顾清和' },
        ...{ diagnosis: '急性上呼吸道感染，咽痛三天，低热。', allergy: '无' },
        drugs: [
          [0, 1],
          [1, 1],
        ],
        at: ago(1),
        reportId: 12,
      },
      {
        ...{ id: 4, patientId: 1, name: '营养补充处方', section: '营养科', doctor: '许安宁' },
        drugs: [[3, 2]],
        at: ago(40),
      },
      {
        ...{ id: 3, patientId: 1, name: '牙周炎处方', section: '口腔科', doctor: '方屿', isVoid: true },
        ...{ diagnosis: '慢性牙周炎', drugs: [[0, 1]], at: ago(190) },
      },
      {
        ...{ id: 6, patientId: 2, name: '血糖管理处方', section: '内分泌科', doctor: '周闻溪' },
        ...{ diagnosis: '2 型糖尿病', allergy: '青霉素过敏', drugs: [[2, 3]], at: ago(15), reportId: 21 },
      },
      {
        ...{ id: 7, patientId: 3, name: '头痛处方', section: '全科门诊', doctor: '顾清和' },
        ...{ diagnosis: '紧张性头痛', drugs: [[1, 1]], at: ago(3), reportId: 22 },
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

  /** An order that was left unpaid gives the prescription back. */
  statusOf({ orderId, isVoid }: Prescription) {
    if (isVoid) return -10
    if (!orderId) return 0
    const book = this.mall.of(orders)
    return book.statusOf(book.find(orderId)) === OrderStatus.closed ? -20 : 1
  }
}

export const papers = slice((mall) => new Papers(mall))

/** Those of the last year, or of the days that are asked for. */
export function inDays<Paper extends { at: number }>(
  all: readonly Paper[],
  { one_year, start = '', end = '' }: Pick<PaperQuery, 'one_year' | 'start' | 'end'>,
  now: number,
) {
  if (one_year === '1') return all.filter(({ at }) => at > now - 365 * dayMs)
  return all.filter(({ at }) => (!start || dayText(at) >= start) && (!end || dayText(at) <= end))
}

export function reportRow({ id, patientId, clinicId, at }: Report, visit: Visit): InspectReportRow {
  return {
    shop: clinicById(clinicId).store_name,
    patient_name: visit.of(outpatients).find(patientId).name,
    recordDate: timeText(at),
    // Signed, as such addresses are.
    reportUrl: reportDocument(visit, { id: String(id), expires: '1830000000', sign: 'a+b/c=' }),
  }
}

export function prescriptionRow(one: Prescription, visit: Visit): PrescriptionRow {
  return {
    id: one.id,
    name: one.name,
    rp_status: visit.of(papers).statusOf(one),
    prefixKey: `RP2027${String(one.id).padStart(6, '0')}`,
    sectionName: one.section,
    doctorName: one.doctor,
    created_at: timeText(one.at),
  }
}

function drugRecord([place, packs]: Prescription['drugs'][number], index: number): PrescriptionDrug {
  const { name, price, shape, tone } = clinicDrugs[place] ?? refuse('药品不存在')
  return {
    id: firstClinicDrug + place,
    medicineName: name,
    pic_url: `/static/goods/${shape}-${tone}.svg`,
    goodsAttr: { price: priceText(price * 100) },
    ...(doses[index % 2] ?? refuse('药品不存在')),
    medicineAmount: packs,
  }
}

export function prescriptionRecord(one: Prescription, visit: Visit): PrescriptionRecord {
  const book = visit.of(papers)
  const cents = one.drugs.reduce(
    (sum, [place, packs]) => sum + (clinicDrugs[place]?.price ?? 0) * 100 * packs,
    0,
  )
  const report = book.reports.find(({ id }) => id === one.reportId)
  return {
    ...prescriptionRow(one, visit),
    patientInfo: patientRecord(visit.of(outpatients).find(one.patientId)),
    practiceCode: 'PDY10234533010617D1102',
    total_price: priceText(cents),
    primaryDiagnosis: one.diagnosis,
    allergyDetail: one.allergy,
    drugs: one.drugs.map(drugRecord),
    reportUrl: report && reportRow(report, visit).reportUrl,
    order_id: one.orderId,
  }
}
