import { static_img_url } from '@/utils/mall/mall'
import type { ScaleProfile } from './api'

export interface MetricGrade {
  /** Such as "标准"; empty when not graded. */
  standard: string
  /** What it means for the person. */
  text: string
  /** The first one shows. */
  values?: (number | string)[]
}

const metric = (name: string, company: string, icon: string) => ({
  name,
  company,
  icon: static_img_url(`addons/BodyFatScale/report/report-${icon}-icon.png`),
})

/** What a report may tell, in this order; `company` is the unit. */
const BodyWeightParse = {
  WeightDisplay: metric('体重', '', 'danbailiang'),
  BMIDisplay: metric('BMI', '', 'bmi'),
  FatRateDisplay: metric('体脂率', '%', 'tizhi'),
  MuscleDisplay: metric('肌肉率', '%', 'jiruo'),
  MoistureDisplay: metric('水分', '%', 'shuifeng'),
  BonemassDisplay: metric('骨重', 'kg', 'guzhong'),
  BMRDisplay: metric('基础代谢率', 'kcal', 'jichudai'),
  VisceralfatDisplay: metric('内脏脂肪指数', '', 'neizhi'),
  SubcutaneousFatDisplay: metric('皮下脂肪', '%', 'pixia'),
  ProteinRateDisplay: metric('蛋白率', '%', 'dangbai'),
  PhysicalAgeDisplay: metric('身体年龄', '', 'shenti'),
  FatWeightDisplay: metric('脂肪量', 'kg', 'zhifang'),
  MuscleMassDisplay: metric('肌肉量', 'kg', 'jiruoliang'),
  ProteinDisplay: metric('蛋白量', 'kg', 'danbailiang'),
  FatLevel: metric('肥胖等级', '', 'feipang'),
  BodyLevel: metric('体型', '', 'tixing'),
}

export type MetricKey = keyof typeof BodyWeightParse
export type ScaleResult = Record<MetricKey, MetricGrade>
/** As the server has kept it. */
export type StoredResult = Partial<ScaleResult>

export const metricKeys = Object.keys(BodyWeightParse) as MetricKey[]

const isKnown = (key: string): key is MetricKey => key in BodyWeightParse

const meColor: Record<string, string> = {
  标准: '#14C101',
  优: '#14C101',
  偏瘦: '#0073F6',
  不足: '#0073F6',
  偏大: '#FF9811',
}

/** Whether a grade is as it should be. */
export const isWell = (standard: string) => ['标准', '优'].includes(standard)

const kilograms = 1
/** In the person's unit; as it was measured, in kilograms, where the mall names none. */
export const weightExecute = (weight: number | string, uint = kilograms) =>
  uint === kilograms ? Number(weight) : Number(weight) * 2

export const weightUnit = ({ uint = kilograms, uint_text }: ScaleProfile) =>
  uint_text || (uint === kilograms ? 'kg' : '斤')

/** As the scale has measured it; 0 for what it hasn't. */
export const measured = (result: StoredResult | undefined, key: MetricKey) => result?.[key]?.values?.[0] || 0

/** "62.4kg"; "--" for what the scale hasn't measured. */
export function valueText(result: StoredResult | undefined, key: MetricKey, user: ScaleProfile) {
  const value = measured(result, key)
  if (!Number(value)) return '--'
  return key === 'WeightDisplay'
    ? `${weightExecute(value, user.uint)}${weightUnit(user)}`
    : `${value}${BodyWeightParse[key].company}`
}

/** The rows of a report, in the server's order, as `MetricRow` draws them. */
export function reportEntries(result: StoredResult = {}, user: ScaleProfile = {}) {
  return Object.keys(result)
    .filter(isKnown)
    .map((key) => {
      const { standard = '', text = '' } = result[key] ?? {}
      const { name, icon } = BodyWeightParse[key]
      const colour = meColor[standard]
      return {
        key,
        name,
        icon,
        // The body type is its own grade.
        value: standard && key !== 'BodyLevel' ? valueText(result, key, user) : undefined,
        valueColour: colour ?? '#333333',
        grade: standard ? { text: standard, colour: colour ?? '#0073F6' } : undefined,
        text: text || `本次称重未检测到${name}，无法分析数据`,
      }
    })
}
