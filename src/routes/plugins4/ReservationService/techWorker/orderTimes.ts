import type { OrderDay, OrderSetting } from '../api'

export const rangeText = ({ start_time, end_time }: OrderDay['times'][number]) => `${start_time}-${end_time}`

/** What is wrong with one more time range of a day; times are compared as they are written: "09:30". */
export function rangeProblem(times: OrderDay['times'], [start, end]: readonly [string, string]) {
  if (end <= start) return '结束时间需晚于开始时间'
  const isTaken = times.some(({ start_time, end_time }) => start < end_time && start_time < end)
  return isTaken ? '该时间段与已有时间段重叠' : undefined
}

/** Who takes orders on a day says when. */
export const openDayWithoutTimes = ({ is_open, list }: OrderSetting) =>
  is_open ? list.find(({ isSelect, times }) => isSelect && !times.length) : undefined
