import { ScheduleType, type DaySchedule } from '@/routes/customDesigns/Kelmont/pages/scheduleSetup/api'
import { slice, type Mall } from '../../engine'
import { dayMs, dayText } from '../../engine/format'

/** On which days the staff of the courses work, by their name. */
class Schedules {
  private readonly byName = new Map<string, readonly DaySchedule[]>()

  constructor(private readonly mall: Mall) {}

  of(name: string) {
    return this.byName.get(name) ?? this.usual()
  }

  private usual(): readonly DaySchedule[] {
    const day = (inDays: number) => dayText(this.mall.now() + inDays * dayMs)
    const afternoon = { start_time: '13:00', end_time: '18:00' }
    const morning = { start_time: '09:00', end_time: '11:30' }
    return [
      { date: day(-1), type: ScheduleType.free, is_all_day: 0, time_data: [afternoon] },
      { date: day(0), type: ScheduleType.free, is_all_day: 0, time_data: [morning, afternoon] },
      { date: day(2), type: ScheduleType.free, is_all_day: 1, time_data: [] },
      { date: day(3), type: ScheduleType.resting, is_all_day: 1, time_data: [] },
    ]
  }

  save(name: string, day: DaySchedule) {
    this.byName.set(name, [...this.of(name).filter(({ date }) => date !== day.date), day])
  }

  /** Who has said nothing of a day can come. */
  isFree(name: string, at: string) {
    const [date = '', clock = ''] = at.split(' ')
    const day = this.of(name).find((one) => one.date === date)
    if (!day) return true
    const time = clock.slice(0, 5)
    const isNamed =
      day.is_all_day === 1 ||
      day.time_data.some(({ start_time, end_time }) => start_time <= time && time < end_time)
    return isNamed === (day.type === ScheduleType.free)
  }
}

export const schedules = slice((mall) => new Schedules(mall))
