import { isRecord, safeParseJSON } from '@/utils/values/data'
import type { CabinItem } from '../../records/health'

interface CabinQaItem {
  question: string
  answer: string
}

interface Sign {
  key: string
  value: string
}

interface Risk {
  label?: string
  status?: string | number
  score?: number | string
  /** What the risk means. */
  aiRead?: string
}

/** An assessment of somebody's health. Only the first part is always there. */
export interface CabinReport {
  healthStatus: { constitution?: string; symptoms?: string; description?: string }
  healthDesc?: { score?: number | string; status?: string; description?: string; healthTips?: string }
  diseaseInfo?: unknown
  diagnosisInfo?: {
    tongueInfo?: { tongueDiagnosis?: Sign[] }
    facialInfo?: { facialDiagnosis?: Sign[] }
    pulseInfo?: { pulseDiagnosis?: Sign[] }
  }
}

/** JSON comes as text or read, and some of it was made text twice. */
const readJSON = (value: unknown): unknown =>
  typeof value === 'string' ? readJSON(safeParseJSON(value)) : value

function toQaItem(value: unknown): CabinQaItem {
  const { question, Question, answer, Answer } = isRecord(value) ? value : {}
  return { question: String(question || Question || ''), answer: String(answer || Answer || '') }
}

/** The questions that were asked, if the result holds any. */
function toQaList(result: unknown): CabinQaItem[] {
  const value = readJSON(result)
  if (!isRecord(value)) return []
  return [value]
    .flat()
    .map(toQaItem)
    .filter(({ question, answer }) => question || answer)
}

function parseReportResult(result: unknown): CabinReport | undefined {
  const value = readJSON(result)
  const report = isRecord(value) ? value.data : undefined
  return isRecord(report) && report.healthStatus ? (report as object as CabinReport) : undefined
}

export const getValidRisks = ({ diseaseInfo }: CabinReport): Risk[] =>
  Array.isArray(diseaseInfo) ? diseaseInfo.filter(isRecord) : []

/** How a result is shown: the first way that fits. */
export function readResult({ Code = '', UNITS, RESULT }: CabinItem) {
  if (Code.includes('ImgUrl') || UNITS === 'image') return { picture: String(RESULT ?? '') }
  const answers = toQaList(RESULT)
  if (answers.length) return { answers }
  const report = parseReportResult(RESULT)
  if (report) return { report }
  if (UNITS === 'htm' || UNITS === 'html') return { html: String(RESULT ?? '') }
  return { text: Code.includes('Json') ? '[ [ 数据格式无法显示 ] ]' : RESULT }
}
