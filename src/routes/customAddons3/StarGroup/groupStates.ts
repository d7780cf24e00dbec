import type { StarRankStatus } from './api'

/** In the order of their tabs. */
export const groupStates: readonly { status: StarRankStatus; name: string }[] = [
  { status: 'ing', name: '进行中' },
  { status: 'success', name: '已成团' },
  { status: 'wait', name: '待进入' },
]
