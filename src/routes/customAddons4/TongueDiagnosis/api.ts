import type { PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post, type ApiReply } from '@/utils/server/contract'
import { accepted, orLost, orSay } from '@/utils/server/failure'
import type { Amount } from '@/utils/values/money'

/** What is typed of a person whose tongue is looked at; only the first four must be. */
export interface TesterForm {
  /** 1 the shopper, 2 spouse, 3 child, 4 parent, 5 another relative. */
  relationship: number
  name: string
  /** 1 a man, 2 a woman. */
  sex: number
  age: string
  /** In centimetres. */
  height: string
  /** In kilograms. */
  weight: string
  contact: string
}

export interface Tester {
  id: number
  name: string
  sex: number
  sex_text?: string
  relationship: number
  relationship_text?: string
  age?: number | string
  height?: number | string
  weight?: number | string
  contact?: number | string | null
}

export interface Question {
  radioCode: string
  radioTitle: string
}

export const AnswerStatus = { asksOn: 1, complete: 2 } as const

export interface AnswerReply {
  answerStatus: number
  /** The next question. */
  subject?: Question
  /** The report, once all is answered. */
  id?: number
}

/** One report in a list. */
export interface DiagnosisSummary {
  id: number
  tongue_image?: string
  /** The headline. */
  result: string
  tester_person_name?: string
  corporeity?: string
  report_date_time?: string
  score?: number
}

export interface ConstitutionResult {
  typeName: string
  /** The main type, or the one that it leans to. */
  directionCode: 'basic' | 'tendency'
  formCause?: string
  commonDiseases?: string
  features?: string
  conditioning?: string
}

interface Pictured {
  image: string
  name: string
}

export interface Suggestions {
  visceraProgram?: { visceraExplanation?: string; visceraUsageMethod?: string }
  specificProgram?: { acupointHealth?: Pictured[]; moxibustionOrder?: string }
  medicatedFoodList?: (Pictured & { description?: string })[]
  emotionalRegulation?: string
  lifeRegulation?: string
}

export interface ReportData {
  /** Kinds of coating, such as "薄苔". */
  tongueFurQuality?: { type: string }[]
  corporeityResultList?: ConstitutionResult[]
  hazardTipExplan?: string
  commonSigns?: string
  /** Joined by "、". */
  commonDiseases?: string
  /** Organs at risk. */
  visceraIllnessList?: { type: string; explain?: string }[]
  easySickSolarTerms?: { name?: string; grade?: string; tip?: string }
  footerNote?: string
  suggest?: Suggestions
}

/** Goods for a constitution or against what was found. */
export interface ReportGoods {
  goods_id: number
  /** The specification. */
  goods_attr_id: number
  goods_type: number
  goods_name: string
  cover_pic: string
  price: Amount
}

export interface DiagnosisReport extends DiagnosisSummary {
  report_data?: ReportData
  corporeity_goods?: ReportGoods[]
  diagnosis_goods?: ReportGoods[]
}

export const tongueApi = coreApi('tongue-diagnosis/v1', {
  numbers: ['answerStatus', 'relationship'],
  texts: ['type'],
  /** Whether one of so many free checks is left today. */
  hasFreeCheck: get<{ count: number }, boolean>('diagnosis/check-free-count', { numbers: ['data'] }),
  testers: get<PageQuery, { list?: Tester[] }>('tester-person/list'),
  tester: get<{ id: number }, Tester>('tester-person/detail'),
  addTester: post<TesterForm, null>('tester-person/create'),
  changeTester: post<TesterForm & { id: number }, null>('tester-person/edit'),
  /** Begins a check with the pictures of the tongue's upper side and underside; it counts once all is answered. */
  begin: post<
    { tester_id: number; tongue_image: string; sublingual_image: string },
    { receipt_no: string; subject: Question }
  >('diagnosis/create', { once: false }),
  answer: post<{ receipt_no: string; radio_code: string; answer: 0 | 1 }, AnswerReply>('diagnosis/answer'),
  report: getRecord<{ id: number }, DiagnosisReport>('diagnosis/detail'),
  reports: get<PageQuery, { list?: DiagnosisSummary[]; page_count?: number }>('diagnosis/list'),
})

/** The reply's data; what people are told where the server refuses without a word, or stays silent. */
export function explained<Data>(call: Promise<ApiReply<Data>>, refused: string, lost = '网络异常') {
  return accepted(orLost(orSay(call, refused), lost))
}
