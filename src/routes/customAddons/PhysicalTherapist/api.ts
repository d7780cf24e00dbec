import type { StaffScoreOrder } from '@/editions/scoreGame/orderApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** Whether a therapist is at work. */
export const WorkType = { on: 1, off: 2 } as const

export interface TherapistInfo {
  /** 1: on duty. */
  work_type: number
  /** What the shop calls its therapists. */
  physiotherapist_name?: string
  /** What is said after clocking in and out. */
  config?: { go_to_work?: string; go_off_work?: string }
}

interface ServedProject {
  project: { cover_pic: string; project_name: string }
  service_num: number
}

/** A therapist's own side of the score game: the server knows them by the member's login. */
export const therapistApi = coreApi('score-game/v1/user', {
  numbers: ['device_code', 'remaining_time', 'service_end_time'],
  info: get<{ tid: number | string }, TherapistInfo>('get-physiotherapist'),
  clockIn: post<{ work_type: number }, null>('clock-in', { showLoading: true }),
  orders: get<PageQuery, PageList<StaffScoreOrder>>('get-pt-order'),
  order: get<{ id: number }, StaffScoreOrder>('get-pt-order-detail', { showLoading: true }),
  accept: post<{ order_id: number }, null>('order-accept', { showLoading: true }),
  refuse: post<{ order_id: number; refuse_desc: string }, null>('order-refuse'),
  projects: get<PageQuery & { name?: string }, PageList<ServedProject> & { physiotherapist_name?: string }>(
    'get-pt-project',
    { showLoading: true },
  ),
})
