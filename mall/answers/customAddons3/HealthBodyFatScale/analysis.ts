import type { AnalysisItem } from '@/routes/customAddons3/HealthBodyFatScale/api'

/** As the demo scale's kit measures; shares in %, masses in kg. */
export interface Measurement {
  weight: number
  /** 0 when no fat was measured; the rest is missing then. */
  bodyFat: number
  muscle?: number
  water?: number
  bone?: number
  visceralFat?: number
}

/** The shopper's, in metres. */
export const height = 1.65

const colours = { low: '#0073F6', fit: '#14C101', good: '#0BA360', high: '#FF9811', bad: '#F04864' }
type Band = [word: string, colour: keyof typeof colours, from: number]

/** Grades a value by bands, the last of which ends at `end`. */
function grade(value: number, bands: Band[], end: number) {
  const stateCode = Math.max(1, bands.filter(([, , from]) => value >= from).length)
  const [state, colour, from] = bands[stateCode - 1] ?? ['', 'fit', 0]
  const share = (value - from) / ((bands[stateCode]?.[2] ?? end) - from)
  return {
    state,
    color: colours[colour],
    colorRegion: bands.map(([word, of]) => ({ value: word, color: colours[of] })),
    stateCode,
    statePersent: Math.round(Math.min(0.95, Math.max(0.05, share)) * 100),
  }
}

const usual = (fit: number, high: number): Band[] => [
  ['偏低', 'low', 0],
  ['标准', 'fit', fit],
  ['偏高', 'high', high],
]
const enough = (fit: number, good: number): Band[] => [
  ['不足', 'low', 0],
  ['标准', 'fit', fit],
  ['优', 'good', good],
]
export const tenths = (share: number) => Number(share.toFixed(1))

export function analyse({ weight, bodyFat, muscle = 0, water = 0, bone = 0, visceralFat = 0 }: Measurement) {
  const weightItem: AnalysisItem = {
    reportName: '体重',
    reportType: 1,
    value: weight,
    unit: 'kg',
    ...grade(weight, usual(18.5 * height ** 2, 24 * height ** 2), 90),
    messages: ['每天早晨空腹称重，数据更准确。'],
  }
  if (!bodyFat) return [weightItem]
  const protein = tenths((muscle / weight) * 100 - water - 3)
  const items: AnalysisItem[] = [
    weightItem,
    {
      reportName: '脂肪率',
      reportType: 2,
      value: bodyFat,
      unit: '%',
      ...grade(bodyFat, [...usual(20, 26), ['肥胖', 'bad', 33]], 45),
      messages: ['每周三次有氧运动，每次不少于三十分钟。', '少吃油炸食品和甜点。'],
    },
    { reportName: '脂肪重量', reportType: 3, value: tenths((weight * bodyFat) / 100), unit: 'kg' },
    {
      reportName: '肌肉率',
      reportType: 4,
      value: tenths((muscle / weight) * 100),
      unit: '%',
      ...grade((muscle / weight) * 100, enough(60, 72), 90),
      messages: ['力量训练有助于保持肌肉。'],
    },
    { reportName: '肌肉重量', reportType: 5, value: muscle, unit: 'kg' },
    { reportName: '去脂体重', reportType: 6, value: tenths(weight * (1 - bodyFat / 100)), unit: 'kg' },
    {
      reportName: '水分',
      reportType: 7,
      // Some figures come as text.
      value: String(water),
      unit: '%',
      ...grade(water, enough(45, 50), 70),
      messages: ['每天饮水 1500 到 1700 毫升。'],
    },
    {
      reportName: '蛋白质',
      reportType: 8,
      value: protein,
      unit: '%',
      ...grade(
        protein,
        [
          ['不足', 'low', 0],
          ['偏低', 'low', 10],
          ['标准', 'fit', 14],
          ['良', 'fit', 16],
          ['优', 'good', 18],
        ],
        24,
      ),
      messages: ['适量吃鱼、蛋和豆制品。'],
    },
    {
      reportName: '骨量',
      reportType: 9,
      value: bone,
      unit: 'kg',
      ...grade(bone, usual(2.2, 3), 4),
      messages: ['多晒太阳，补充钙质。'],
    },
    {
      reportName: '内脏脂肪指数',
      reportType: 10,
      value: visceralFat,
      ...grade(
        visceralFat,
        [
          ['标准', 'fit', 0],
          ['偏高', 'high', 10],
          ['高', 'bad', 15],
        ],
        20,
      ),
      messages: ['保持规律作息，少饮酒。'],
    },
    {
      reportName: '基础代谢率',
      reportType: 11,
      value: Math.round(370 + 21.6 * weight * (1 - bodyFat / 100)),
      unit: 'kcal',
      ...grade(370 + 21.6 * weight * (1 - bodyFat / 100), enough(1150, 1400), 1800),
      // No advice.
    },
  ]
  return items
}

/** Nobody is scored by their weight alone. */
export function scoreOf(weighing: Measurement) {
  if (!weighing.bodyFat) return undefined
  const graded = analyse(weighing).filter(({ state }) => state)
  const well = graded.filter(({ state = '' }) => ['标准', '良', '优'].includes(state))
  return 60 + Math.round((40 * well.length) / graded.length)
}
