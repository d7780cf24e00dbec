import {
  scaleApi,
  Sex,
  type ReportRow,
  type ScalePerson,
  type ScaleProfile,
} from '@/routes/plugins3/BodyFatScale/api'
import { isWell, type ScaleResult } from '@/routes/plugins3/BodyFatScale/metrics'
import { gradeWeighing } from '@/routes/plugins3/BodyFatScale/parseStandard'
import type { BodyValues } from '@/routes/plugins3/BodyFatScale/scaleFrame'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'

const folder = '/plugins3/BodyFatScale'
sample(`${folder}/index`, {}, { title: '体脂秤' })
sample(`${folder}/workbench/index`, {}, { title: '体脂秤工作台' })
sample(`${folder}/report/detail`, { id: 1 })
sample(`${folder}/report/detail`, { id: 3 })
sample(`${folder}/report/detail_save`, { id: 1 })

interface Report extends ReportRow {
  userId: number
  result: ScaleResult
  score?: number
}

const { user_id: shopper } = demoPeople.shopper
const body = { sex: Sex.woman, height: 165, age: 34 }

/** Weights of the shopper by how many days ago; the third was taken with shoes on. */
const weighings: [daysAgo: number, weight: number, values?: BodyValues][] = [
  [
    0,
    62.4,
    { bfr: 27.8, rom: 68.3, moi: 50.4, bm: 2.4, bmr: 1343, uvi: 6, sfr: 27.3, pp: 14.9, bodyAge: 35 },
  ],
  [0, 62.6, { bfr: 28, rom: 68, moi: 50.3, bm: 2.4, bmr: 1345, uvi: 6, sfr: 27.5, pp: 14.7, bodyAge: 35 }],
  [3, 63],
  [8, 63.1, { bfr: 28.6, rom: 67.4, moi: 50, bm: 2.4, bmr: 1350, uvi: 6, sfr: 27.9, pp: 14.4, bodyAge: 36 }],
  [21, 64, { bfr: 29.4, rom: 66.6, moi: 49.6, bm: 2.4, bmr: 1359, uvi: 7, sfr: 28.4, pp: 14, bodyAge: 36 }],
]

/** Nobody is scored by their weight alone. */
function scoreOf(result: ScaleResult) {
  const grades = Object.entries(result).flatMap(([key, { standard }]) =>
    key === 'BodyLevel' ? [] : standard || [],
  )
  if (grades.length < 2) return undefined
  return 60 + Math.round((40 * grades.filter(isWell).length) / grades.length)
}

/** The newest first. */
const reports = slice((mall) =>
  weighings.map(([daysAgo, weight, values], place): Report => {
    const result = gradeWeighing({ ...body, weight }, values)
    const scale_at = timeText(mall.now() - daysAgo * dayMs - place * 600_000)
    return { id: place + 1, userId: shopper, scale_at, result, score: scoreOf(result) }
  }),
)

const persons = slice(
  () =>
    new Map<number, ScalePerson>([
      [
        shopper,
        { avatar_url: '/static/avatar/101.svg', sex: body.sex, height: body.height, birthday: '1992-05-18' },
      ],
    ]),
)

const units: Record<number, Pick<ScaleProfile, 'uint' | 'uint_text'>> = {
  [demoPeople.promoter.user_id]: { uint: 2, uint_text: '斤' },
}

const reportsOf = (visit: Visit) => visit.of(reports).filter(({ userId }) => userId === visit.user.user_id)
const rowOf = ({ id, scale_at, result }: Report): ReportRow => ({ id, scale_at, result })

answer(scaleApi.head, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  return {
    user: {
      nickname,
      avatar_url: visit.of(persons).get(user_id)?.avatar_url || avatar_url,
      ...(units[user_id] ?? { uint: 1, uint_text: 'kg' }),
    },
  }
})

answer(scaleApi.person, (_, visit) => visit.of(persons).get(visit.user.user_id) ?? {})

answer(scaleApi.savePerson, ({ avatar_url, sex, height, birthday }, visit) => {
  visit.of(persons).set(visit.user.user_id, { avatar_url, sex, height, birthday })
  visit.msg = '保存成功'
  return null
})

answer(scaleApi.latest, (_, visit) => {
  const [latest] = reportsOf(visit)
  return latest ? rowOf(latest) : null
})

answer(scaleApi.reports, ({ date, page }, visit) => {
  const ofDay = reportsOf(visit).filter(({ scale_at }) => scale_at.startsWith(date))
  const { list, page_count } = paged(ofDay, { page })
  return { list: list.map(rowOf), page_count }
})

/** The app writes "2027-3-1". */
const paddedDay = (day: string) =>
  day
    .split('-')
    .map((part) => part.padStart(2, '0'))
    .join('-')

answer(scaleApi.markedDays, ({ start_date, end_date }, visit) =>
  reportsOf(visit)
    .map(({ scale_at }) => scale_at.slice(0, 10))
    .filter((day) => day >= paddedDay(start_date) && day <= paddedDay(end_date)),
)

answer(scaleApi.report, ({ id }, visit) => {
  const report = reportsOf(visit).find((one) => one.id === id) ?? refuse('报告不存在')
  return { created_at: report.scale_at, score: report.score, result: report.result }
})

answer(scaleApi.save, ({ scale_at, result }, visit) => {
  const known = reportsOf(visit).find((report) => report.scale_at === scale_at)
  const report = known ?? {
    id: visit.mall.nextId(),
    userId: visit.user.user_id,
    scale_at,
    result,
    score: scoreOf(result),
  }
  if (!known) visit.of(reports).unshift(report)
  return { id: report.id, created_at: scale_at, score: report.score }
})
