import { LogPeriod, trainingApi, type LogQuery } from '@/routes/customAddons3/HealthTraining/api'
import { answer, slice, type Mall } from '../../../engine'
import { dayMs, dayText, hourMs, isBetween, midnightOf, timeText } from '../../../engine/format'
import { SeededRandom } from '../../../engine/random'
import { demoPeople } from '../../../stock/people/people'
import { trainees } from '../HealthTraining'

/** One use of the trainer: the lung capacity in ml, or the litres breathed out in thirty breaths. */
interface Exercise {
  at: number
  value: number
}

/** Every other day, a little better each time. */
function seedExercises(mall: Mall, first: number, last: number, seed: number) {
  const random = new SeededRandom(seed)
  const count = 45
  return Array.from({ length: count }, (_, index): Exercise => {
    const grown = first + ((last - first) * (index + 1)) / count
    const at = midnightOf(mall.now()) - (count - index) * 2 * dayMs + random.between(7, 20) * hourMs
    return { at, value: index === count - 1 ? last : Math.round(grown * (0.96 + random.next() * 0.06)) }
  })
}

const { user_id } = demoPeople.shopper
const lungExercises = slice(
  (mall) => new Map<number, Exercise[]>([[user_id, seedExercises(mall, 2280, 2850, 7)]]),
)
const breathExercises = slice(
  (mall) => new Map<number, Exercise[]>([[user_id, seedExercises(mall, 12, 18, 11)]]),
)

const mondayOf = (at: number) => at - ((new Date(dayText(at)).getDay() + 6) % 7) * dayMs

const labels: Record<LogPeriod, (at: number) => string> = {
  [LogPeriod.exercise]: (at) => timeText(at).slice(5, 16),
  [LogPeriod.day]: dayText,
  [LogPeriod.week]: (at) => `${dayText(mondayOf(at)).slice(5)}周`,
  [LogPeriod.month]: (at) => dayText(at).slice(0, 7),
}

/** The exercises of the asked days, and what each column of them comes to. */
function logOf(
  all: Exercise[] = [],
  { type, start_time, end_time }: LogQuery,
  sum: (...values: number[]) => number,
) {
  const within = all.filter(({ at }) => isBetween(dayText(at), start_time, end_time))
  const period = (type || LogPeriod.exercise) as LogPeriod
  const columns = new Map<string, number[]>()
  for (const { at, value } of within) {
    const label = labels[period](at)
    columns.set(label, [...(columns.get(label) ?? []), value])
  }
  const values = within.map(({ value }) => value)
  const [former, latest] = values.slice(-2)
  return {
    values,
    columns: [...columns].map(([time_label, own]) => ({
      time_label,
      sum: sum(...own),
    })),
    change_ratio: former && latest ? (((latest - former) / former) * 100).toFixed(1) : 0,
  }
}

answer(trainingApi.lungLog, (query, visit) => {
  const own = visit.of(lungExercises).get(visit.user.user_id)
  const { values, columns, change_ratio } = logOf(own, query, Math.max)
  if (!values.length) return { list: [] }
  const { max_score_pulmonary, star } = visit.of(trainees).get(visit.user.user_id) ?? {}
  return {
    // As text, unlike the other log.
    list: columns.map(({ time_label, sum }) => ({ time_label, total_lung: sum.toFixed(2) })),
    total: { lung_number: values.at(-1), max_lung_number: max_score_pulmonary, star, change_ratio },
  }
})

answer(trainingApi.breathLog, (query, visit) => {
  const own = visit.of(breathExercises).get(visit.user.user_id)
  const total = (...values: number[]) => values.reduce((sum, value) => sum + value, 0)
  const { values, columns, change_ratio } = logOf(own, query, total)
  if (!values.length) return { list: [] }
  const total_breath = total(...values)
  return {
    list: columns.map(({ time_label, sum }) => ({ time_label, total_breath: sum })),
    total: { total_breath, avg_breath: Math.round(total_breath / values.length), change_ratio },
  }
})

answer(trainingApi.createLung, ({ lung_number }, visit) => {
  const { user_id: id } = visit.user
  const value = lung_number
  const own = visit.of(lungExercises).get(id) ?? []
  visit.of(lungExercises).set(id, [...own, { at: visit.now, value }])
  const user = visit.of(trainees).get(id)
  if (user) {
    const score = Math.min(100, Math.round((value / (user.max_score_pulmonary ?? value)) * 100))
    Object.assign(user, { lung_number: value, score, star: Math.ceil(score / 20) })
  }
  return null
})
