import type { Figure } from '@/modules/records/types'
import { exactToFixed, type Amount } from '@/utils/values/money'
import type { HealthData, HealthPoint, MetricEntry, MetricSummary, WatchEntry } from '../../records/health'

interface SeriesStyle {
  kind: 'columns' | 'line'
  inView?: number
  /** Of every other point the time is written. */
  labelEvery?: 2
  noScale?: boolean
  rounded?: boolean
}

interface SeriesData {
  categories: string[]
  series: { name: string; data: Amount[]; color?: string }[]
}

/** What a watch measures. The mall's server knows it by its code. */
export interface Metric {
  code: number
  name: string
  color?: string
  /** In the overview. */
  brief?: SeriesStyle
  /** On its own page. */
  full?: SeriesStyle
  /** Out of the entries of one day, or of several nights; the points of the last unless given. */
  read?: (list: readonly MetricEntry[], color?: string) => SeriesData
  figures?: (summary: MetricSummary) => Figure[]
}

const pointSeries = (points: readonly HealthPoint[], name = '') => ({
  name: points[0]?.Name ?? name,
  data: points.map(({ RESULT }) => RESULT),
})
const timesOf = (points: readonly HealthPoint[]) => points.map(({ t }) => t)

export function readPoints(list: readonly MetricEntry[], color?: string): SeriesData {
  const points = list.at(-1)?.items ?? []
  return { categories: timesOf(points), series: [{ ...pointSeries(points), color }] }
}

function readPressure(list: readonly MetricEntry[]): SeriesData {
  const { sbp = [], dbp = [] } = list.at(-1) ?? {}
  const isWhole = sbp.length > 0 && dbp.length > 0
  return {
    categories: isWhole ? timesOf(sbp) : [],
    series: [pointSeries(isWhole ? sbp : [], '收缩压'), pointSeries(isWhole ? dbp : [], '舒张压')],
  }
}

const readNights = (list: readonly MetricEntry[]): SeriesData => ({
  categories: list.map(({ week = '', date = '' }) => `${week}(${date})`),
  series: [
    { name: '浅睡', data: list.map(({ light = 0 }) => light) },
    { name: '深睡', data: list.map(({ deep = 0 }) => deep) },
  ],
})

const alert = '#d92d20'
const figure = (title: string, value: Amount | null | undefined, unit?: string | null) => ({
  title,
  value: `${value || 0}${unit ?? ''}`,
})
const rangeFigure = (title: string, range?: string | null, unit?: string | null) => ({
  title,
  value: `${range || '暂无数据'}${unit ?? ''}`,
})
const spread = (name: string, { avg, low, high, unit }: MetricSummary): Figure[] => [
  { ...figure(`平均${name}`, avg, unit), colour: alert },
  figure(`最低${name}`, low, unit),
  figure(`最高${name}`, high, unit),
]
const spreadAndRange = (name: string) => (summary: MetricSummary) => [
  ...spread(name, summary),
  rangeFigure(`${name}区间`, summary.range, summary.unit),
]

/** Drawn in ways of their own. */
export const sleepCode = 500
export const temperatureCode = 50

const columns: SeriesStyle = { kind: 'columns', labelEvery: 2, noScale: true }
const line: SeriesStyle = { kind: 'line', labelEvery: 2, noScale: true, inView: 8 }
const scrolled: SeriesStyle = { kind: 'columns', labelEvery: 2, inView: 5 }

export const metrics: readonly Metric[] = [
  {
    code: 9999,
    name: '步数',
    brief: { ...columns, rounded: true },
    full: { ...scrolled, rounded: true },
    figures: ({ total_step, total_distance, total_calories, hours, minutes }) => [
      figure('总步数', total_step),
      figure('步行距离', total_distance, 'm'),
      figure('消耗热量', total_calories, 'calorie'),
      { title: '步行时间', value: `${hours || 0}小时${minutes || 0}分` },
    ],
  },
  {
    code: sleepCode,
    name: '睡眠',
    full: { kind: 'columns', inView: 4 },
    read: readNights,
    figures: ({ deep, light, range, unit }) => [
      { ...figure('深睡', deep, unit), colour: alert },
      figure('浅睡', light, unit),
      rangeFigure('睡眠时间', range),
    ],
  },
  {
    code: 550,
    name: '心率',
    color: '#f04864',
    brief: line,
    full: { kind: 'line', labelEvery: 2, inView: 8 },
    figures: spreadAndRange('心率'),
  },
  {
    code: 30,
    name: '血压',
    color: '#8d6bf0',
    brief: line,
    full: { ...scrolled, inView: 6 },
    read: readPressure,
    figures: (summary) => spread('血压', summary),
  },
  {
    code: 40,
    name: '血氧',
    color: '#13c2c2',
    brief: columns,
    full: scrolled,
    figures: (summary) => [...spread('血氧', summary), rangeFigure('血氧区间', summary.range)],
  },
  {
    code: 20,
    name: '血糖',
    color: '#ff9f43',
    brief: columns,
    full: scrolled,
    figures: spreadAndRange('血糖'),
  },
  {
    code: 480,
    name: '呼吸率',
    color: '#2fc25b',
    brief: columns,
    full: scrolled,
    figures: spreadAndRange('呼吸率'),
  },
  { code: temperatureCode, name: '体温', color: '#ff9f43', brief: line },
  {
    code: 80,
    name: '心电',
    color: '#13c2c2',
    brief: { ...line, inView: 12, rounded: true },
    full: { kind: 'line', labelEvery: 2, inView: 12, noScale: true, rounded: true },
  },
]

/** By code the last entry that has something to draw. */
export function lastEntries({ types, list }: HealthData<WatchEntry>): Record<number, WatchEntry> {
  return Object.fromEntries(
    list.flatMap((entry) => {
      const code = types[entry.ProjectCode]?.id
      const isDrawn = code === sleepCode ? entry.extra : entry.items?.length
      return code !== undefined && isDrawn ? [[code, entry]] : []
    }),
  )
}

/** The longer part of a night stands first. */
export function sleepParts({ deep = 0, light = 0 }: { deep?: Amount; light?: Amount }) {
  const rounded = (hours: Amount) => Number(exactToFixed(hours))
  return [
    { name: '深度', value: rounded(deep), color: '#5468d4' },
    { name: '浅度', value: rounded(light), color: '#9fb0f5' },
  ].sort((one, other) => other.value - one.value)
}
