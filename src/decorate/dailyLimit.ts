import { storedRecord } from '@/platform/storage'
import { dayText } from '@/utils/values/dates'

interface DayCount {
  date: string
  count: number
  maxTimes: number
}

const today = () => dayText(new Date())

/** Counts how often something was shown today; a new day or another limit starts anew. */
export function dailyLimit(key: string, maxTimes: number) {
  const entry = storedRecord<DayCount | null>(key, () => null)
  const read = () => {
    const stored = entry.get()
    const holds = stored?.date === today() && stored.maxTimes === maxTimes
    return holds ? stored : { date: today(), count: 0, maxTimes }
  }
  return {
    allows: () => read().count < maxTimes,
    use() {
      const day = read()
      entry.set({ ...day, count: (day.count || 0) + 1 })
    },
  }
}
