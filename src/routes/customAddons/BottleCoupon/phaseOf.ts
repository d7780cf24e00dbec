import type { Activity } from './api'

/** How far an activity is, and the moment in milliseconds at which that changes. */
export function phaseOf({ start_time, end_time }: Pick<Activity, 'start_time' | 'end_time'>, now: number) {
  const [starts, ends] = [start_time * 1000, end_time * 1000]
  if (now < starts) return { text: '距开始', colour: '#faad14', button: '未开始', until: starts }
  if (now < ends) {
    return { text: '距结束', colour: 'var(--accent)', button: '立即参加', until: ends, isOpen: true }
  }
  return { text: '已结束', colour: '#999', button: '已结束' }
}
