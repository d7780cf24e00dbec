import type {
  HealthRecord,
  InspectReportRow,
  PrescriptionDrug,
  PrescriptionRecord,
  PrescriptionRow,
} from '@/routes/customDesigns/Zentaro/api'
import { OrderStatus } from '@/utils/api/records/order'
import { refuse, type Mall, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { clinicDrugs, firstClinicDrug } from '../goods/clinicDrugs'
import { memberPrice } from '../goods/goodsReplies'
import { orders } from '../orders/orders'
import { outsidePage } from '../outsidePages'
import { clinicById } from './clinics'
import { papers, type Prescription, type Report } from './papers'
import { outpatients, patientRecord } from './patients'

const reportDocument = outsidePage(
  'inspect-report',
  '体检报告',
  '<h2>体检报告</h2><p>血压 118/76 mmHg</p><p>空腹血糖 5.1 mmol/L</p><p>总胆固醇 4.6 mmol/L</p><p>结论：各项指标均在正常范围内。</p>',
)

/** The page of the static host that shows the document in its query. */
outsidePage(
  'pdf/web/viewer',
  '查看文档',
  `<iframe title="文档" style="width: 100%; height: 90vh; border: 0; background: #fff"></iframe>
<script>
  const file = new URL(new URLSearchParams(location.search).get('file'), location.href)
  if (file.protocol.startsWith('http')) document.querySelector('iframe').src = file
</script>`,
)

/** An order that was left unpaid gives the prescription back. */
function statusOf(one: Prescription, mall: Mall) {
  const orderId = mall.of(papers).orderOf(one)
  if (one.isVoid) return -10
  if (!orderId) return 0
  const book = mall.of(orders)
  return book.statusOf(book.find(orderId)) === OrderStatus.closed ? -20 : 1
}

export function reportRow({ id, patientId, clinicId, at }: Report, visit: Visit): InspectReportRow {
  return {
    shop: clinicById(visit.mall, clinicId).store_name,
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
    rp_status: statusOf(one, visit.mall),
    prefixKey: `RP2027${String(one.id).padStart(6, '0')}`,
    sectionName: one.section,
    doctorName: one.doctor,
    created_at: timeText(one.at),
  }
}

type Drug = Prescription['drugs'][number]

const doses = [
  { takeDose: 500, takeFrequency: 3, takeDirection: '口服', medicationDays: 7 },
  { takeDose: '300', takeFrequency: '2', takeDirection: '口服', medicationDays: '5' },
]

/** On the clinics' shelf, with what a pack costs whoever asks. */
function drugAt(place: number, { guest }: Visit) {
  const drug = clinicDrugs[place] ?? refuse('药品不存在')
  return { ...drug, cents: memberPrice(Math.round(drug.price * 100), guest) }
}

function drugRecord([place, packs]: Drug, index: number, visit: Visit): PrescriptionDrug {
  const { name, cents, shape, tone } = drugAt(place, visit)
  return {
    id: firstClinicDrug + place,
    medicineName: name,
    pic_url: `/static/goods/${shape}-${tone}.svg`,
    goodsAttr: { price: priceText(cents) },
    ...(doses[index % 2] ?? refuse('药品不存在')),
    medicineAmount: packs,
  }
}

export function prescriptionRecord(one: Prescription, visit: Visit): PrescriptionRecord {
  const book = visit.of(papers)
  const cents = one.drugs.reduce((sum, [place, packs]) => sum + drugAt(place, visit).cents * packs, 0)
  const report = book.reports.find(({ id }) => id === one.reportId)
  return {
    ...prescriptionRow(one, visit),
    patientInfo: patientRecord(visit.of(outpatients).find(one.patientId)),
    practiceCode: 'PDY10234533010617D1102',
    total_price: priceText(cents),
    primaryDiagnosis: one.diagnosis,
    allergyDetail: one.allergy,
    drugs: one.drugs.map((drug, index) => drugRecord(drug, index, visit)),
    reportUrl: report && reportRow(report, visit).reportUrl,
    order_id: book.orderOf(one),
  }
}

export function healthRecord(patientId: number, mall: Mall): HealthRecord {
  const book = mall.of(papers)
  const prescriptions = book.prescriptionsOf(patientId)
  return {
    ...(patientId === 1 && { blood_type: 'A型', height: 165, weight: '62.4', medical_history: '无' }),
    allergyDetail: prescriptions.find(({ allergy }) => allergy)?.allergy,
    inspect_num: book.reportsOf(patientId).length,
    rp_num: prescriptions.length,
  }
}
