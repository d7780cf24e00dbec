import type { FarmSignDay } from './api'

/** The questions are asked on the farm itself. */
export const questionnaireTask = 5

/** Where the other kinds of task are done. */
export const taskPages: Record<number, string> = {
  1: './goods_list',
  2: './goods_list',
  3: '/plugins/pages/order/list',
  4: './friend_forest',
}

export function signDayText({ index, is_today, is_sign_in }: FarmSignDay) {
  if (is_sign_in === 1) return '已领取'
  return is_today === 1 ? '待领取' : `第${index}天`
}
