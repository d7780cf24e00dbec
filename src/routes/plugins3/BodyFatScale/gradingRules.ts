import { Sex } from './api'
import type { MetricGrade } from './metrics'

type Grade = Pick<MetricGrade, 'standard' | 'text'>

const grade = (standard: string, text: string): Grade => ({ standard, text })

/** Each end is the first value of the next grade. What wasn't measured has none. */
function gradeBy(value: number, ends: readonly number[], grades: readonly Grade[]): Grade | undefined {
  if (!(value > 0)) return undefined
  return grades[ends.filter((end) => value >= end).length]
}

const ofSex = <Value>(sex: number, man: Value, woman: Value) => (sex === Sex.woman ? woman : man)

/** In kg for each m², from thin to normal and on to heavy. */
const bmiEnds = [18.5, 24]
const normalBmi = 22

/** `height` is in cm, as everywhere here. */
const square = (height: number) => (height / 100) ** 2
export const bmiOf = (weight: number, height: number) => weight / square(height)
export const standardWeightOf = (height: number) => normalBmi * square(height)

const weightGrades = [
  grade('偏瘦', '体重低于标准范围，容易疲劳、抵抗力下降。请保证三餐，适当增加优质蛋白和力量训练。'),
  grade('标准', '体重在标准范围内，请保持现在的饮食和运动习惯。'),
  grade('偏大', '体重超出标准范围，会加重关节和心脏的负担。建议少油少糖，每周运动三到五次。'),
]
export const getWeightDisplay = (height: number, weight: number) =>
  height > 0 ? gradeBy(bmiOf(weight, height), bmiEnds, weightGrades) : undefined

const bmiGrades = [
  grade('偏瘦', 'BMI 低于 18.5，营养可能不足，建议增加进食量并检查饮食是否均衡。'),
  grade('标准', 'BMI 在 18.5 到 24 之间，身高和体重比例理想。'),
  grade('偏大', 'BMI 达到 24 或以上，建议控制总热量，增加快走、游泳等有氧运动。'),
]
export const getBMIDisplay = (bmi: number) => gradeBy(bmi, bmiEnds, bmiGrades)

/** By the age below which they hold: the body keeps more fat as it grows older. */
const fatEnds = [
  { below: 40, man: [8, 20, 25], woman: [21, 33, 39] },
  { below: 60, man: [11, 22, 28], woman: [23, 34, 40] },
  { below: Infinity, man: [13, 25, 30], woman: [24, 36, 42] },
]
const fatGrades = [
  grade('低', '体脂过低会影响激素分泌和体温调节，请适当增加坚果、鱼类等健康脂肪。'),
  grade('标准', '体脂在健康范围内，请保持均衡饮食和规律运动。'),
  grade('偏高', '体脂略高，建议减少油炸食品和甜饮料，每周至少进行 150 分钟有氧运动。'),
  grade('高', '体脂过高，患高血压、糖尿病的风险增加。请制定减脂计划，必要时咨询医生。'),
]
export function getFatRateDisplay(bfr: number, sex: number, age: number) {
  const ends = fatEnds.find(({ below }) => age < below)
  return ends && gradeBy(bfr, ofSex(sex, ends.man, ends.woman), fatGrades)
}
/** Fat, muscle and protein in kg are graded by their share of the weight. */
export const getFatWeightDisplay = getFatRateDisplay

const muscleGrades = [
  grade('不足', '肌肉偏少，基础代谢会随之下降。建议每周两到三次力量训练，并补充蛋白质。'),
  grade('标准', '肌肉含量正常，坚持运动可以让它不随年龄流失。'),
  grade('优', '肌肉含量充足，身体有力、代谢旺盛，请继续保持。'),
]
export const getMuscleDisplay = (rom: number, sex: number) =>
  gradeBy(rom, ofSex(sex, [40, 60], [30, 50]), muscleGrades)
export const getMuscleMassDisplay = getMuscleDisplay

const waterGrades = [
  grade('不足', '身体水分偏少，请少量多次饮水，每天 1500 到 1700 毫升，运动后及时补充。'),
  grade('标准', '身体水分正常，新陈代谢和养分运输顺畅。'),
  grade('优', '身体水分充足，通常说明肌肉含量较高。'),
]
export const getMoistureDisplay = (moi: number, sex: number) =>
  gradeBy(moi, ofSex(sex, [55, 65], [45, 60]), waterGrades)

/** The usual mass for people below a weight, all in kg. */
const usualBones = {
  man: [
    { below: 60, mass: 2.5 },
    { below: 75, mass: 2.9 },
    { below: Infinity, mass: 3.2 },
  ],
  woman: [
    { below: 45, mass: 1.8 },
    { below: 60, mass: 2.2 },
    { below: Infinity, mass: 2.5 },
  ],
}
const boneGrades = [
  grade('不足', '骨量偏低，请多晒太阳，多吃奶制品、豆制品等含钙食物，并坚持负重运动。'),
  grade('标准', '骨量正常。骨量短期内变化很小，保持钙的摄入即可。'),
  grade('优', '骨量充足，骨骼强健。'),
]
export function getBonemassDisplay(bm: number, sex: number, weight: number) {
  const usual = ofSex(sex, usualBones.man, usualBones.woman).find(({ below }) => weight < below)
  return usual && gradeBy(bm / usual.mass, [0.9, 1.2], boneGrades)
}

/** What a body at rest burns in a day, in kcal for each kg, by the age below which it holds. */
const usualBurning = [
  { below: 30, man: 24, woman: 22.1 },
  { below: 50, man: 22.3, woman: 21.7 },
  { below: Infinity, man: 21.5, woman: 20.7 },
]
const burningGrades = [
  grade('不足', '基础代谢低于同龄人，更容易堆积脂肪。增加肌肉、保证睡眠可以提高它。'),
  grade('标准', '基础代谢正常，身体在静息时也能有效消耗热量。'),
]
export function getBMRDisplay(bmr: number, age: number, weight: number, sex: number) {
  const usual = usualBurning.find(({ below }) => age < below)
  return usual && gradeBy(bmr / (weight * ofSex(sex, usual.man, usual.woman)), [0.95], burningGrades)
}

const visceralGrades = [
  grade('标准', '内脏脂肪正常，请继续保持规律作息。'),
  grade('偏大', '内脏脂肪偏多，请少饮酒、少吃夜宵，多做有氧运动。'),
  grade('偏大', '内脏脂肪很多，心血管疾病风险明显增加，建议尽快调整饮食并咨询医生。'),
]
export const getVisceralfatDisplay = (uvi: number) => gradeBy(uvi, [10, 15], visceralGrades)

const subcutaneousGrades = [
  grade('不足', '皮下脂肪偏少，身体保温和缓冲能力较弱，请注意营养。'),
  grade('标准', '皮下脂肪正常，体态匀称。'),
  grade('偏大', '皮下脂肪偏多，这是外表看起来偏胖的主要原因，建议有氧运动和力量训练结合。'),
]
export const getSubcutaneousFatDisplay = (sfr: number, sex: number) =>
  gradeBy(sfr, ofSex(sex, [8.6, 16.7], [18.5, 26.7]), subcutaneousGrades)

const proteinGrades = [
  grade('不足', '蛋白质偏少，会影响肌肉和免疫力。请多吃鱼、蛋、奶和豆制品。'),
  grade('标准', '蛋白质含量正常，请保持均衡饮食。'),
  grade('优', '蛋白质含量充足，肌肉状态良好。'),
]
export const getProteinRateDisplay = (pp: number, sex: number) =>
  gradeBy(pp, ofSex(sex, [16, 20], [14, 18]), proteinGrades)
export const getProteinDisplay = getProteinRateDisplay

const ageGrades = [
  grade('优', '身体年龄低于实际年龄，身体状态很好。'),
  grade('标准', '身体年龄与实际年龄相符。'),
  grade('偏大', '身体年龄高于实际年龄，改善睡眠、增加运动可以让身体更年轻。'),
]
export const getPhysicalAgeDisplay = (bodyAge: number, age: number) =>
  age > 0 ? gradeBy(bodyAge / age, [1, 1.1], ageGrades) : undefined

const fatLevelGrades = [
  grade('偏瘦', '体重低于标准体重 10% 以上，建议适当增重。'),
  grade('标准', '体重与标准体重相差不到 10%，不属于肥胖。'),
  grade('偏大', '体重高于标准体重 10% 以上，建议循序渐进地减重，每周不超过 1 公斤。'),
]
export const getFatLevel = (weight: number, standardWeight: number) =>
  standardWeight > 0 ? gradeBy(weight / standardWeight, [0.9, 1.1], fatLevelGrades) : undefined

/** By how much fat there is, then by how much muscle. */
const bodyTypes = [
  ['消瘦型', '偏瘦型', '精瘦肌肉型'],
  ['缺乏锻炼型', '标准型', '标准肌肉型'],
  ['隐形肥胖型', '偏胖型', '健壮偏胖型'],
  ['肥胖型', '肥胖型', '健壮肥胖型'],
]
/** The places of the two grades; one that is none of theirs counts as the lowest. */
export function getBodyLevel(fatStandard = '', muscleStandard = '') {
  const placeOf = (grades: Grade[], word: string) =>
    Math.max(grades.map(({ standard }) => standard).indexOf(word), 0)
  return bodyTypes[placeOf(fatGrades, fatStandard)]?.[placeOf(muscleGrades, muscleStandard)] ?? ''
}
