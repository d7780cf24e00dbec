import type { OrderSetting } from '../api'

/** Who takes orders on a day says when. */
export const openDayWithoutTimes = ({ is_open, list }: OrderSetting) =>
  is_open ? list.find(({ isSelect, times }) => isSelect && !times.length) : undefined
