import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

interface ScreenshotAccount {
  avatar_url: string
  nickname: string
  user_id: number
  /** Applications that were approved. */
  success_num: number
  /** In points. */
  total_reward: number
  is_show_reward_limit: boolean | number
  reward_limit?: number
}

interface ScreenshotPrize {
  avatar_url: string
  nickname: string
  user_id: number
  created_at: number | string
  /** In points. */
  reward?: number
}

export const ReviewState = { waiting: 0, approved: 1, refused: -1, revoked: -2 } as const

export interface ScreenshotApplication {
  id: number
  pic: string[]
  remark?: string
  is_pass: number
  /** Why it was refused. */
  reason?: string
  /** When it was handed in or, later, reviewed. */
  updated_at: number | string
}

export interface ScreenshotForm {
  pic: string[]
  remark: string
}

export const uploadScreenshotApi = addonApi('upload-screenshot/v1/default', {
  numbers: ['reward', 'total_reward'],
  account: get<{}, ScreenshotAccount>('index'),
  prizes: get<PageQuery, PageList<ScreenshotPrize>>('prize-list'),
  /** Without `is_pass`: all. */
  applications: get<PageQuery & { is_pass?: number }, PageList<ScreenshotApplication>>('apply-list'),
  application: getRecord<{ id: number }, ScreenshotApplication>('apply-detail', { showLoading: true }),
  revoke: post<{ id: number }>('revoke', { showLoading: true }),
  /** With `id` an application is handed in again. */
  submit: post<ScreenshotForm & { id?: number }>('submit', { showLoading: true }),
})
