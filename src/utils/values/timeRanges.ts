/** A part of a day; times as they are written: "09:30". */
export interface TimeRange {
  start_time: string
  end_time: string
}

export const rangeText = ({ start_time, end_time }: TimeRange) => `${start_time}-${end_time}`

/** What is wrong with one more range of a day. */
export function rangeProblem(times: readonly TimeRange[], [start, end]: readonly [string, string]) {
  if (end <= start) return '结束时间需晚于开始时间'
  const isTaken = times.some(({ start_time, end_time }) => start < end_time && start_time < end)
  return isTaken ? '该时间段与已有时间段重叠' : undefined
}
