import { healthBodyFatScaleApi, Sex } from '@/routes/customAddons3/HealthBodyFatScale/api'
import type {
  AnalysisItem,
  BodyProfileRecord,
  BodyScaleConfig,
} from '@/routes/customAddons3/HealthBodyFatScale/api'
import { answer, refuse, slice } from '../../engine'
import type { Visit } from '../../engine'
import { dayMs, dayText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'
import { regions } from '../../stock/regions'

const folder = '/customAddons3/HealthBodyFatScale'
sample(`${folder}/index`, {}, { title: 'Vellora体测' })
sample(`${folder}/home/info`, { id: 1 })
sample(`${folder}/weigh/info`, { id: 2 })

/** As the demo scale's kit measures; shares in %, masses in kg. */
interface Measurement {
  weight: number
  /** 0 when no fat was measured; the rest is missing then. */
  bodyFat: number
  muscle?: number
  water?: number
  bone?: number
  visceralFat?: number
}
interface Weighing extends Measurement {
  id: number
  userId: number
  at: number
}

const { user_id: shopper } = demoPeople.shopper
const height = 1.65

/** The shopper's weight and fat by how many days ago, the newest first; the second was taken with shoes on. */
const course: [daysAgo: number, weight: number, bodyFat: number][] = [
  [0, 62.4, 27.8],
  [1, 62.9, 0],
  [2, 62.7, 28.1],
  [3, 63, 28.3],
  [5, 63.2, 28.4],
  [8, 63.1, 28.6],
  [12, 63.6, 28.9],
  [16, 63.5, 29],
  [21, 64, 29.4],
  [27, 64.2, 29.5],
  [40, 64.9, 30.2],
  [62, 65.8, 31],
]

const weighings = slice((mall) =>
  course.map(([daysAgo, weight, bodyFat], place): Weighing => {
    const muscle = Math.round(weight * (96 - bodyFat) * 0.1) / 10
    const body = bodyFat ? { muscle, water: 50.4, bone: 2.4, visceralFat: 6 } : {}
    return {
      id: place + 1,
      userId: shopper,
      at: mall.now() - daysAgo * dayMs - place * 300_000,
      weight,
      bodyFat,
      ...body,
    }
  }),
)
const weighingsOf = (visit: Visit) =>
  visit.of(weighings).filter(({ userId }) => userId === visit.user.user_id)

export const scaleSettings = slice((): BodyScaleConfig => ({
  app_id: 'demo-scale',
  app_secret: 'demo-scale-secret',
}))

const profiles = slice(
  () =>
    new Map<number, BodyProfileRecord>([
      [
        shopper,
        {
          id: 1,
          user_id: shopper,
          avatar_url: '/static/avatar/101.svg',
          nick_name: '林小满',
          user_name: '林晓曼',
          height: '165',
          birthday: '1992-05-18',
          sex: Sex.woman,
          province: regions.find(({ name }) => name === '浙江省')?.id,
        },
      ],
    ]),
)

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
const fine = (share: number) => Number(share.toFixed(1))

function analyse({ weight, bodyFat, muscle = 0, water = 0, bone = 0, visceralFat = 0 }: Measurement) {
  const weightItem: AnalysisItem = {
    reportName: '体重',
    reportType: 1,
    value: weight,
    unit: 'kg',
    ...grade(weight, usual(18.5 * height ** 2, 24 * height ** 2), 90),
    messages: ['每天早晨空腹称重，数据更准确。'],
  }
  if (!bodyFat) return [weightItem]
  const protein = fine((muscle / weight) * 100 - water - 3)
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
    { reportName: '脂肪重量', reportType: 3, value: fine((weight * bodyFat) / 100), unit: 'kg' },
    {
      reportName: '肌肉率',
      reportType: 4,
      value: fine((muscle / weight) * 100),
      unit: '%',
      ...grade((muscle / weight) * 100, enough(60, 72), 90),
      messages: ['力量训练有助于保持肌肉。'],
    },
    { reportName: '肌肉重量', reportType: 5, value: muscle, unit: 'kg' },
    { reportName: '去脂体重', reportType: 6, value: fine(weight * (1 - bodyFat / 100)), unit: 'kg' },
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

const scoreOf = (weighing: Measurement) => {
  const graded = analyse(weighing).filter(({ state }) => state)
  const well = graded.filter(({ state = '' }) => ['标准', '良', '优'].includes(state))
  return 60 + Math.round((40 * well.length) / graded.length)
}

/** The longest row of days, and the one that lasts until today or yesterday. */
function runsOf(days: string[], today: number) {
  const known = new Set(days)
  const runFrom = (ms: number): number => (known.has(dayText(ms)) ? 1 + runFrom(ms - dayMs) : 0)
  return {
    keep_scale_num: runFrom(today) || runFrom(today - dayMs),
    max_scale_num: Math.max(0, ...days.map((day) => runFrom(new Date(`${day}T12:00:00+08:00`).getTime()))),
  }
}

answer(healthBodyFatScaleApi.getConfigInfo, (_, visit) => visit.of(scaleSettings))

answer(healthBodyFatScaleApi.getUserInfo, (_, visit) => {
  const all = weighingsOf(visit)
  const [latest] = all
  if (!latest) return {}
  const days = all.map(({ at }) => dayText(at))
  return {
    created_at: timeText(latest.at),
    weightScale: latest.weight,
    bodyFatRate: latest.bodyFat,
    score: scoreOf(latest),
    ...runsOf(days, visit.mall.now()),
    score_num: new Set(days).size * 5,
  }
})

answer(healthBodyFatScaleApi.getUserCenter, (_, visit) => visit.of(profiles).get(visit.user.user_id) ?? {})

answer(healthBodyFatScaleApi.editUserInfo, (profile, visit) => {
  const { user_id } = visit.user
  visit.of(profiles).set(user_id, { ...profile, id: profile.id ?? visit.mall.nextId(), user_id })
  return null
})

answer(healthBodyFatScaleApi.getLogList, (page, visit) => {
  const { list, page_count } = paged(weighingsOf(visit), page)
  return {
    list: list.map(({ id, at, weight, bodyFat }) => ({
      id,
      created_at: timeText(at),
      weightScale: { value: weight, unit: 'kg' },
      bodyFatRate: { value: bodyFat, unit: '%' },
    })),
    page_count,
  }
})

answer(healthBodyFatScaleApi.toSaveLog, ({ baseData }, visit) => {
  if (!baseData || !('weight' in baseData)) refuse('测量数据有误，请重新测量')
  visit.of(weighings).unshift({
    ...(baseData as Measurement),
    id: visit.mall.nextId(),
    userId: visit.user.user_id,
    at: visit.mall.now(),
  })
  return null
})

function weighingBy(id: number | string, visit: Visit) {
  return weighingsOf(visit).find((weighing) => weighing.id === Number(id)) ?? refuse('测量记录不存在')
}

answer(healthBodyFatScaleApi.toDeleteLog, ({ ids }, visit) => {
  const all = visit.of(weighings)
  all.splice(all.indexOf(weighingBy(ids, visit)), 1)
  return null
})

answer(healthBodyFatScaleApi.getLogDetail, ({ id }, visit) => {
  const weighing = weighingBy(id, visit)
  const all = weighingsOf(visit)
  const former = all[all.indexOf(weighing) + 1]
  const change = former && weighing.weight - former.weight
  return {
    created_at: timeText(weighing.at),
    score: scoreOf(weighing),
    // The first weighing has nothing to be compared with.
    ...(change !== undefined && {
      compareData: {
        compare_desc: `比上次${change > 0 ? '增加' : '减少'}${Math.abs(change).toFixed(1)}kg`,
      },
    }),
    analysisItemMap: analyse(weighing),
    bodyType: weighing.bodyFat > 26 ? '偏胖型' : '标准型',
    bodyAge: 35,
    bmi: (weighing.weight / height ** 2).toFixed(1),
  }
})

answer(healthBodyFatScaleApi.getStatistics, ({ datetime = '' }, visit) => {
  const [first = '', last = '9999'] = datetime ? datetime.split(',') : []
  const within = weighingsOf(visit)
    .filter(({ at, bodyFat }) => bodyFat && dayText(at) >= first && dayText(at) <= last)
    .reverse()
  return {
    date: within.map(({ at }) => dayText(at)),
    weightScale: within.map(({ weight }) => weight),
    bodyFatRate: within.map(({ bodyFat }) => bodyFat),
    bodyFatScale: within.map(({ weight, bodyFat }) => fine((weight * bodyFat) / 100)),
    muscleRate: within.map(({ weight, muscle = 0 }) => fine((muscle / weight) * 100)),
    muscleScale: within.map(({ muscle = 0 }) => muscle),
  }
})
