/*
 * Answers with a single room that always began twenty minutes before the visit.
 */
import type { Visit } from '../engine'
import { minuteMs, timeText } from '../engine/format'
import { catalogue } from './goods/goods'

export const liveStates = [
  { status: 101, name: '直播中' },
  { status: 102, name: '未开始' },
]

export function liveRooms(visit: Visit) {
  // The cover is the second picture of the first match, or empty if there is none.
  const [tea] = visit.of(catalogue).search({ keyword: '龙井' })
  return [
    {
      id: 1,
      name: '春茶开采，现场试喝',
      cover_img: tea?.gallery[1] ?? '',
      anchor_name: '小满',
      start_time: timeText(visit.now - 20 * minuteMs),
      live_status: 101,
    },
  ]
}
