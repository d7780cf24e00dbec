/*
 * Loads the log of a training, and loads it again when the chosen days change, when the caller
 * marks another tab, or when a trainer's reading has been saved. All of these go through one timer
 * and one shared `type`, so a later wish replaces one that is still waiting.
 */
import { onScopeDispose, ref, watch } from 'vue'
import type { DateRange } from '@/components/calendar'
import { periodOf } from '@/modules/ledger/period'
import { useFilters } from '@/modules/ledger/useFilters'
import { reportFailure } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { LogPeriod, type LogQuery } from './api'
import { useTrainerReadings } from './bluetoothListener'
import type { Training } from './training'

const days = {
  kind: 'period',
  options: [
    { name: '今天', days: 1 },
    { name: '最近7天', days: 7 },
    { name: '最近30天', days: 30 },
    { name: '最近90天', days: 90 },
  ],
  query: ({ startDate, endDate }: DateRange) => ({ start_time: startDate, end_time: endDate }),
} as const

const debounceMs = 1000

/** The log of a training by exercises, days, weeks or months, within the chosen days. */
export function useTrainingLog({ log: ask, periodOfAll, reading }: Training) {
  const period = useFilters<LogQuery>(() => [days])
  const currentChartTab = ref<LogPeriod>(LogPeriod.exercise)
  let type: LogPeriod | undefined = LogPeriod.exercise
  // The query is put together on each call, so it takes the period and `type` as they stand when
  // the timer fires.
  const log = useLoad(() => ask({ ...period.listQuery, type }))

  let timer: ReturnType<typeof setTimeout> | undefined
  /** Of several choices in a row only the last one is asked for. */
  function reload(next: LogPeriod | undefined, ms = debounceMs) {
    clearTimeout(timer)
    type = next
    timer = setTimeout(log.load, ms)
  }
  // A timer left running would load for a page that has gone.
  onScopeDispose(() => clearTimeout(timer))

  // Chosen days show as days, whatever tab is marked.
  watch(
    () => period.listQuery,
    ({ start_time }) => {
      const isFromCalendar = periodOf(days, period.valueOf(0)).chosen.startDate
      // Days with a chosen start date load after 0 ms, other changes after 1000 ms. Without a
      // `start_time` the log falls back to `periodOfAll`.
      reload(start_time ? LogPeriod.day : periodOfAll, isFromCalendar ? 0 : debounceMs)
    },
  )

  if (reading) {
    useTrainerReadings(async (point, value) => {
      // Zero and negative values are dropped, as is whatever lies above `most`; `most` itself
      // still counts.
      if (point !== reading.point || value <= 0 || value > reading.most) return
      try {
        await reading.save(value)
        reload(undefined, 0)
      } catch (error) {
        reportFailure(error)
      }
    })
  }

  return { log, period, currentChartTab, reload }
}
