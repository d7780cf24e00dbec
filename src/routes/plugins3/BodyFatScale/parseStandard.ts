import { calculateAge } from '@/utils/values/dates'
import type { ScalePerson } from './api'
import * as rules from './gradingRules'
import { metricKeys, type MetricGrade, type MetricKey, type ScaleResult } from './metrics'
import type { BodyValues } from './scaleFrame'

/** What a body is made of; a scale may leave out any of it. */
export interface ScaleMeasurement {
  bmi?: number
  /** Fat, in %. */
  bfr?: number
  /** Muscle, in % and in kg. */
  rom?: number
  romWeight?: number
  /** Water, in %. */
  moi?: number
  /** Bones, in kg. */
  bm?: number
  /** Burnt at rest, in kcal a day. */
  bmr?: number
  /** Fat around the organs, an index. */
  uvi?: number
  /** Fat under the skin, in %. */
  sfr?: number
  /** Protein, in %. */
  pp?: number
  bodyAge?: number
  /** In kg, for somebody of that height. */
  standardWeight?: number
}

/** In cm, kg and years; `sex` as in `Sex`. */
interface Weighed {
  height: number
  weight: number
  sex: number
  age: number
}

const blank = (): MetricGrade => ({ standard: '', text: '', values: [''] })

function resultOf(fill: (key: MetricKey) => MetricGrade) {
  return Object.fromEntries(metricKeys.map((key) => [key, fill(key)])) as ScaleResult
}

/** Grades a weighing; without a measurement of the body only the weight can have a grade. */
export function parseStandard(
  { height, weight, sex, age }: Weighed,
  measured?: ScaleMeasurement,
): ScaleResult {
  const ofWeight = rules.getWeightDisplay(height, weight)
  if (!measured) {
    return resultOf((key) =>
      key === 'WeightDisplay' && ofWeight ? { ...ofWeight, values: [weight] } : blank(),
    )
  }
  const { bmi = 0, bfr = 0, rom = 0, romWeight = 0, moi = 0, bm = 0, bmr = 0 } = measured
  const { uvi = 0, sfr = 0, pp = 0, bodyAge = 0, standardWeight = 0 } = measured
  const fat = rules.getFatRateDisplay(bfr, sex, age)
  const muscle = rules.getMuscleMassDisplay(rom, sex)
  const bodyType = rules.getBodyLevel(fat?.standard, muscle?.standard)
  const share = (percent: number) => ((weight * percent) / 100).toFixed(2)

  const graded: Record<MetricKey, [grade: Partial<MetricGrade> | undefined, value: number | string]> = {
    WeightDisplay: [ofWeight, weight],
    BMIDisplay: [rules.getBMIDisplay(bmi), bmi],
    FatRateDisplay: [fat, bfr],
    MuscleDisplay: [rules.getMuscleDisplay(rom, sex), rom],
    MoistureDisplay: [rules.getMoistureDisplay(moi, sex), moi],
    BonemassDisplay: [rules.getBonemassDisplay(bm, sex, weight), bm],
    BMRDisplay: [rules.getBMRDisplay(bmr, age, weight, sex), bmr],
    VisceralfatDisplay: [rules.getVisceralfatDisplay(uvi), uvi],
    SubcutaneousFatDisplay: [rules.getSubcutaneousFatDisplay(sfr, sex), sfr],
    ProteinRateDisplay: [rules.getProteinRateDisplay(pp, sex), pp],
    PhysicalAgeDisplay: [rules.getPhysicalAgeDisplay(bodyAge, age), bodyAge],
    FatWeightDisplay: [rules.getFatWeightDisplay(bfr, sex, age), share(bfr)],
    MuscleMassDisplay: [muscle, romWeight],
    ProteinDisplay: [rules.getProteinDisplay(pp, sex), share(pp)],
    FatLevel: [rules.getFatLevel(weight, standardWeight), standardWeight],
    BodyLevel: [{ standard: bodyType }, bodyType],
  }
  return resultOf((key) => {
    const [grade, value] = graded[key]
    return { standard: '', text: '', ...grade, values: [value] }
  })
}

/** What of a person counts for their grades; nothing as long as a part of it is missing. */
export function bodyOf({ sex, height, birthday }: ScalePerson) {
  return sex && height && birthday ? { sex, height, age: calculateAge(birthday) } : undefined
}

const toTenth = (value: number) => Math.round(value * 10) / 10

/** Grades what a scale tells; without values it has measured the weight alone. */
export function gradeWeighing(weighed: Weighed, values?: BodyValues) {
  const { weight, height } = weighed
  if (!values) return parseStandard(weighed)
  return parseStandard(weighed, {
    ...values,
    bmi: toTenth(rules.bmiOf(weight, height)),
    romWeight: toTenth((weight * (values.rom ?? 0)) / 100),
    standardWeight: toTenth(rules.standardWeightOf(height)),
  })
}
