import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A task of watching videos, with how many of how many have been watched. */
export interface VideoTask {
  name: string
  complete_num: number
  short_video_num: number
  is_complete: number
  /** 1: what it brings is told; `reward_type` 1 is commission, any other points. */
  is_show_reward?: number
  reward_type?: number
  reward_num?: Amount
}

/** What watching a video counts for; without seconds it counts for nothing. */
export interface VideoTaskInfo {
  /** How long it has to play. */
  read_second?: number
  /** The seconds at which the play is reported, each under itself. */
  read_second_list?: Record<number, number>
  task_list: { title: string; data: VideoTask[] }[]
}

export interface WatchReport {
  video_id: number
  read_second: number
  share_user_id?: number | string
}

/** Watching short videos fulfils the daily tasks of other add-ons. */
export const watchTaskApi = addonApi('short-video/v1/video', {
  numbers: ['read_second_list'],
  texts: ['reward_num'],
  getShortVideo: get<{ video_id: number }, VideoTaskInfo | null>('get-pub-method-data'),
  setTransferGrain: post<WatchReport, null>('set-video-task-data'),
})
