/*
 * Answers for members' health in the mall: watch readings, cabin results and examination reports.
 * Readings are not stored but drawn from a seed made of the day and the member, so that a watch's
 * list and the details of a metric agree for the same date. What is stored is which kinds a
 * member's watch has sent; uploads write that, and readings and cabin results depend on it.
 * Reports live in a list of their own, tied to patients, and are reshaped on their way out.
 */
import type {
  CabinEntry,
  ExaminationForm,
  ExaminationRecord,
  HealthPoint,
  MetricDetail,
  WatchEntry,
} from '@/routes/customDesigns/Tovimar/records/health'
import { getWeek } from '@/utils/values/dates'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, dayText, timeText } from '../../engine/format'
import { SeededRandom } from '../../engine/random'
import { demoPeople, friends } from '../people/people'
import { patients, type ClinicPatient } from './patients'

/** What a watch measures: the number under which it sends that, and what the values are like. */
const metrics = [
  { id: 9999, code: 'STEP', name: '步数', kind: 0, low: 120, high: 2600, unit: '步' },
  { id: 500, code: 'SLEEP', name: '睡眠', kind: 1, low: 1, high: 6, unit: '小时' },
  { id: 550, code: 'HR', name: '心率', kind: 2, low: 58, high: 104, unit: '次/分' },
  { id: 30, code: 'BP', name: '血压', kind: 3, low: 108, high: 136, unit: 'mmHg' },
  { id: 40, code: 'SPO2', name: '血氧', kind: 4, low: 95, high: 99, unit: '%' },
  { id: 480, code: 'RR', name: '呼吸率', kind: 4, low: 13, high: 20, unit: '次/分' },
  { id: 50, code: 'TEMP', name: '体温', kind: 4, low: 361, high: 369, unit: '℃' },
  { id: 20, code: 'GLU', name: '血糖', kind: 4, low: 46, high: 78, unit: 'mmol/L' },
  { id: 80, code: 'ECG', name: '心电', kind: 8, low: -8, high: 42, unit: '' },
] as const
type Metric = (typeof metrics)[number]

/**
 * Ids whose bounds in metrics stand in tenths: a temperature drawn as 365 goes out as 36.5. A
 * metric with such bounds has to be listed here, or its readings come out ten times too high.
 */
const inTenths: readonly number[] = [50, 20]
const clock = (at: number) => `${String(7 + at).padStart(2, '0')}:00`

/**
 * Fourteen hourly readings, 07:00 to 20:00. Adding the metric's id to the seed sets the metrics of
 * one day apart. The shift comes off after the draw, so two calls with the same seed but different
 * shifts run in parallel.
 */
function pointsOf(metric: Metric, seed: number, shift = 0, name: string = metric.name): HealthPoint[] {
  const random = new SeededRandom(seed + metric.id)
  return Array.from({ length: 14 }, (_, at) => {
    const value = random.between(metric.low, metric.high) - shift
    return { t: clock(at), RESULT: inTenths.includes(metric.id) ? value / 10 : value, Name: name }
  })
}
/**
 * Hours slept, drawn in hundredths: 180 becomes 1.8. Deep is drawn before light from one
 * generator, so swapping the two calls would change the nights. The bounds of SLEEP in metrics
 * play no part here.
 */
const night = (seed: number) => {
  const random = new SeededRandom(seed)
  return { deep: random.between(120, 240) / 100, light: random.between(350, 520) / 100 }
}

/**
 * Needs at least one point, since the average divides by their number. Steps are converted at 6000
 * an hour: a total of 15000 gives 9750 for distance, 600 for calories, 2 hours and 30 minutes.
 */
function summaryOf(metric: Metric, points: readonly HealthPoint[], seed: number) {
  const values = points.map(({ RESULT }) => Number(RESULT))
  const total = values.reduce((sum, value) => sum + value, 0)
  const { unit } = metric
  if (metric.id === 9999)
    return {
      total_step: total,
      total_distance: Math.round(total * 0.65),
      total_calories: Math.round(total * 0.04),
      hours: Math.floor(total / 6000),
      minutes: Math.round((total % 6000) / 100),
    }
  if (metric.id === 500) return { ...night(seed), range: '23:10-07:05', unit }
  if (metric.id === 50) return { last: values.at(-1), low: 36, high: 37.2, value: '体温正常', unit }
  const avg = Math.round((total / values.length) * 10) / 10
  const [low, high] = [Math.min(...values), Math.max(...values)]
  return { avg, low, high, range: `${low}-${high}`, unit }
}

/** Each way in which a cabin tells what it has found. */
const cabinReport = {
  healthStatus: {
    constitution: '气虚质',
    symptoms: '易疲乏、气短',
    description: '元气不足，以疲乏、气短、自汗为主要特征。',
  },
  healthDesc: {
    score: 82,
    status: '良好',
    description: '整体状态平稳。',
    healthTips: '规律作息，适度有氧运动。',
  },
  diseaseInfo: [
    { label: '高血压', status: '低风险', score: 12, aiRead: '血压处于正常范围，保持低盐饮食。' },
    { label: '颈椎病', status: 2, score: 46, aiRead: '久坐时间偏长，建议每小时活动五分钟。' },
  ],
  diagnosisInfo: {
    tongueInfo: {
      tongueDiagnosis: [
        { key: '舌色', value: '淡红' },
        { key: '苔质', value: '薄白' },
      ],
    },
    facialInfo: { facialDiagnosis: [{ key: '面色', value: '少华' }] },
    pulseInfo: { pulseDiagnosis: [{ key: '脉象', value: '细' }] },
  },
}
const cabinTypes = {
  BODY: { id: 1, name: '基础体检' },
  TCM: { id: 2, name: '中医体质辨识' },
  ASK: { id: 3, name: '健康问卷' },
}
/**
 * RESULT comes as text, number, path, HTML, JSON in a string or a list, and one list spells both
 * question and Question, so a reader of these entries has to cope with the lot. The conclusion
 * repeats a figure as fixed text: 62.4 / 1.65² = 22.9.
 */
const cabinEntries = (day: string): CabinEntry[] => [
  {
    ProjectCode: 'BODY',
    date: day,
    items: [
      { Name: '身高', Code: 'Height', UNITS: 'cm', RESULT: '165' },
      { Name: '体重', Code: 'Weight', UNITS: 'kg', RESULT: 62.4 },
      { Name: '心电图', Code: 'EcgImgUrl', RESULT: '/static/report/ecg.svg' },
      {
        Name: '检查结论',
        Code: 'Conclusion',
        UNITS: 'html',
        RESULT:
          '<table><tr><th>项目</th><th>结论</th></tr><tr><td>体重指数</td><td>22.9，正常</td></tr></table>',
      },
      { Name: '原始波形', Code: 'WaveJson', RESULT: '{"points":[1,2,3]}' },
    ],
  },
  {
    ProjectCode: 'TCM',
    date: day,
    items: [{ Name: '评估报告', Code: 'ReportJson', RESULT: JSON.stringify({ data: cabinReport }) }],
  },
  {
    ProjectCode: 'ASK',
    date: day,
    items: [
      {
        Name: '生活习惯',
        Code: 'Habits',
        RESULT: [
          { question: '每天睡眠几小时？', answer: '6 至 7 小时' },
          { Question: '是否吸烟？', Answer: '否' },
        ],
      },
      {
        Name: '既往病史',
        Code: 'HistoryJson',
        RESULT: JSON.stringify([{ Question: '是否有慢性病？', Answer: '无' }]),
      },
    ],
  },
  // Of a project that the cabin no longer names.
  {
    ProjectCode: 'OLD',
    date: day,
    items: [{ Name: '握力', Code: 'GripStrength', UNITS: 'kg', RESULT: '28' }],
  },
]

interface Report extends Omit<ExaminationForm, 'type'> {
  id: number
  type: number
  patient: ClinicPatient
  createdAt: number
}

export const reportTypes = [
  { id: 1, name: '血液' },
  { id: 2, name: '尿液' },
  { id: 3, name: '影像' },
]

/** What is known of people's health beside their visits. */
class Health {
  /** By member: which kinds their watch has given, and when the last of it came. */
  private readonly measured = new Map<number, Map<number, number>>()
  private reports: Report[]

  constructor(private readonly mall: Mall) {
    const now = mall.now()
    for (const userId of [demoPeople.shopper.user_id, ...friends.map(({ id }) => id)])
      this.measured.set(userId, new Map([0, 1, 2, 3, 4, 8].map((kind) => [kind, now - 30 * 60_000])))
    const seeds = [
      [1, 0.02, '浙江省人民医院', '检验科', 1],
      [2, 1, '杭州市第一人民医院', '心内科', 1],
      [1, 5, '浙大一院', '放射科', 3],
      [1, 22, '社区卫生服务中心', '全科', 2],
    ] as const
    // The patients have to exist already, as find refuses an unknown id. The position picks the
    // variants: the first and third have a file, the third a record without items, the fourth no
    // record at all.
    this.reports = seeds.map(([patientId, days, store_name, department, type], index) => {
      const createdAt = now - days * dayMs
      const patient = mall.of(patients).find(patientId)
      return {
        id: index + 1,
        patient,
        medical_no: patient.medical_no,
        store_name,
        department,
        type,
        createdAt,
        ExamDate: dayText(createdAt),
        files: index % 2 ? [] : ['/static/report/blood.svg'],
        remark: index ? '' : '空腹抽血',
        record: index === 3 ? [] : [{ items: index === 2 ? [] : bloodItems }],
      }
    })
  }

  upload(userId: number, kind: number, record: readonly unknown[]) {
    // The readings themselves are not kept: later answers are drawn from the seed, whatever the
    // watch sent.
    const [data] = record
    // A watch that has nothing of a kind says so with an empty list.
    if (Array.isArray(data) && !data.length) return
    // A first upload also creates the member's entry, which opens the cabin results to them. set
    // returns the map, so it can be stored in the same statement.
    const known = this.measured.get(userId) ?? new Map<number, number>()
    this.measured.set(userId, known.set(kind, this.mall.now()))
  }

  /**
   * One kind can open several metrics: 4 covers oxygen, breathing, temperature and glucose. A
   * member without an entry gets an empty list.
   */
  private ofUser(userId: number) {
    const known = this.measured.get(userId)
    return metrics.filter(({ kind }) => known?.has(kind))
  }

  watch(userId: number) {
    const seed = Date.parse(dayText(this.mall.now())) / dayMs + userId
    return {
      types: Object.fromEntries(this.ofUser(userId).map(({ code, id, name }) => [code, { id, name }])),
      list: this.ofUser(userId).map((metric): WatchEntry => {
        const { id, code: ProjectCode } = metric
        return id === 500
          ? { ProjectCode, extra: night(seed) }
          : { ProjectCode, items: pointsOf(metric, seed) }
      }),
    }
  }

  cabin(userId: number) {
    const isKnown = this.measured.has(userId)
    return isKnown
      ? { types: cabinTypes, list: cabinEntries(dayText(this.mall.now() - 3 * dayMs)) }
      : { types: {}, list: [] }
  }

  metric(userId: number, type: number, day: string, isWeek: boolean): MetricDetail {
    const today = dayText(this.mall.now())
    // Without a day, today counts. The dates are compared as text, which works because year, month
    // and day stand in that order.
    const ExamDate = day || today
    const metric = this.ofUser(userId).find(({ id }) => id === type)
    // Watches have been worn for a month.
    if (!metric || ExamDate > today || ExamDate < dayText(this.mall.now() - 30 * dayMs))
      return { extra: null, list: [] }
    // 04:00 UTC is noon at +08:00, well away from midnight, so steps of whole days land on the
    // date meant. The division below drops those hours, which gives the same day number as in
    // watch.
    const at = Date.parse(`${ExamDate}T04:00Z`)
    const seed = Math.floor(at / dayMs) + userId
    const points = pointsOf(metric, seed)
    const told = {
      type: { id: metric.id, name: metric.name },
      extra: { ExamDate, ...summaryOf(metric, points, seed) },
    }
    if (type === 500) {
      // Counted back from the day asked for, then reversed: a week asked for on 2027-01-10 runs
      // from 01-04 to 01-10.
      const nights = Array.from({ length: isWeek ? 7 : 1 }, (_, back) => at - back * dayMs).toReversed()
      // Seeding with the night's own day keeps its numbers the same in whichever week it appears;
      // the last one equals the night in extra.
      const list = nights.map((one) => ({
        week: getWeek(dayText(one)),
        date: dayText(one).slice(5),
        ...night(Math.floor(one / dayMs) + userId),
      }))
      return { ...told, list }
    }
    // Both series use one seed, so the lower pressure is the upper less 42 at every hour: 120 goes
    // with 78. The summary in extra describes the upper one.
    if (type === 30)
      return {
        ...told,
        list: [{ sbp: pointsOf(metric, seed, 0, '收缩压'), dbp: pointsOf(metric, seed, 42, '舒张压') }],
      }
    return { ...told, list: [{ items: points }] }
  }

  /** Reports of other institutions, the newest first. */
  reportsOf(isWanted: (report: Report) => boolean) {
    return this.reports.filter(isWanted).toSorted((one, other) => other.createdAt - one.createdAt)
  }

  report(id: number | string) {
    return this.reports.find((report) => report.id === Number(id)) ?? refuse('报告不存在')
  }

  addReport(form: ExaminationForm) {
    // Looked up first, so that an unknown number is refused before anything is stored.
    const patient = this.mall.of(patients).byNumber(form.medical_no)
    this.reports.push({ ...form, patient, id: this.mall.nextId(), createdAt: this.mall.now() })
  }
}

/**
 * The flag is set by hand, not worked out from the range: 108 lies below 115, so that item carries
 * a 1.
 */
const blood = (Name: string, RESULT: string, UNITS: string, range: string, ABNORMAL_INDICATOR = 0) => ({
  Code: '',
  Name,
  RESULT,
  UNITS,
  NORMAL_RANGE: range,
  ABNORMAL_INDICATOR,
  INSTRUMENTID: '',
  DATERESULT: '',
})
const bloodItems = [
  blood('白细胞计数', '6.2', '10^9/L', '3.5,9.5'),
  blood('血红蛋白', '108', 'g/L', '115,150', 1),
]

/**
 * Four fields are pulled out of the rest because they go out changed: of the patient just the
 * name, for the type its entry, or undefined when no id fits. A range of "115,150" becomes ["115",
 * "150"]; items are copied, so the stored report keeps its text.
 */
export const examinationRecord = ({
  patient,
  createdAt,
  type,
  record,
  ...report
}: Report): ExaminationRecord => ({
  ...report,
  type: reportTypes.find(({ id }) => id === type),
  created_at: timeText(createdAt),
  patient: { name: patient.name },
  // What was typed as one text comes back as a list.
  record: record.map(({ items }) => ({
    items: items.map((item) => ({ ...item, NORMAL_RANGE: String(item.NORMAL_RANGE).split(/[,，~-]/) })),
  })),
})

export const health = slice((mall) => new Health(mall))
