import {
  healthBodyFatScaleApi,
  Sex,
  type BodyProfileRecord,
  type BodyScaleConfig,
} from '@/routes/customAddons3/HealthBodyFatScale/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'
import { regions } from '../../stock/regions'
import { analyse, height, scoreOf, tenths, type Measurement } from './HealthBodyFatScale/analysis'

const folder = '/customAddons3/HealthBodyFatScale'
sample(`${folder}/index`, {}, { title: 'Vellora体测' })
sample(`${folder}/home/info`, { id: 1 })
sample(`${folder}/weigh/info`, { id: 2 })

interface Weighing extends Measurement {
  id: number
  userId: number
  at: number
}

const { user_id: shopper } = demoPeople.shopper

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
    bodyFatScale: within.map(({ weight, bodyFat }) => tenths((weight * bodyFat) / 100)),
    muscleRate: within.map(({ weight, muscle = 0 }) => tenths((muscle / weight) * 100)),
    muscleScale: within.map(({ muscle = 0 }) => muscle),
  }
})
