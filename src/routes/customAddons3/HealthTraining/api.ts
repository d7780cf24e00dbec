import type { Figure } from '@/components/charts/figures'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export interface GuidanceVideo {
  videoUrl?: string
  cover?: string
}

/** What the mall says to people who train. Tips come as texts or as HTML. */
export interface TrainerConfig {
  connection_tips?: string
  use_tips?: string
  pulmonary_training_tips?: string
  pulmonary_training_text?: string
  pulmonary_training_video?: GuidanceVideo
  breath_training_tips?: string
  breath_training_text?: string
  breath_training_video?: GuidanceVideo
}

/** Who trains. A newcomer is new until they have filled in their profile. */
export interface TrainingUser {
  is_new?: boolean
  avatar_url?: string
  nickname?: string
  /** "1" for a man, "2" for a woman. */
  sex?: string
  /** "1990-01-05" */
  birthday?: string
  age?: number
  /** In cm. */
  height?: number
  /** In kg. */
  weight?: number
  /** The full score of the lung capacity, and the latest one, in ml. */
  max_score_pulmonary?: number
  lung_number?: number
  score?: number
  /** 0 to 5. */
  star?: number
}

/** A profile as its form sends it: all of it as text. */
export interface TrainingProfile {
  avatar_url: string
  nickname: string
  sex: string
  birthday: string
  age: string
  height: string
  weight: string
}

/** What one column of a log stands for. */
export const LogPeriod = { exercise: 1, day: 2, week: 3, month: 4 } as const
export type LogPeriod = (typeof LogPeriod)[keyof typeof LogPeriod]

export interface LogQuery {
  type?: LogPeriod
  /** "2027-01-05"; both are empty for all days. */
  start_time?: string
  end_time?: string
}

/** Columns in the order of time; without any there is no total either. */
interface TrainingLog<Value, Total> {
  list?: ({ time_label: string } & Value)[]
  /** `change_ratio` is in percent. */
  total?: Total & { change_ratio?: Figure }
}

export interface LungLog extends TrainingLog<
  { total_lung: Figure },
  { lung_number?: number; max_lung_number?: number; star?: number }
> {}
export interface BreathLog extends TrainingLog<
  { total_breath: Figure },
  { total_breath?: number; avg_breath?: number }
> {}

export interface ExerciseVideo {
  id: number
  title: string
  subtitle?: string
  thumb_url?: string
  video_url: string
  view_num?: number
  like_num?: number
  transpond_num?: number
  /** 1 when the person likes it. */
  is_like?: number
}

export const trainingApi = coreApi('health-training/v1', {
  numbers: [
    'avg_breath',
    'height',
    'lung_number',
    'max_lung_number',
    'max_score_pulmonary',
    'star',
    'total_breath',
    'weight',
  ],
  texts: ['sex'],
  config: get<{}, TrainerConfig>('default/config'),
  user: get<{}, TrainingUser>('user/index'),
  saveProfile: post<TrainingProfile, null>('user/save-detail'),
  saveDevice: post<{ device_name: string; device_id: string }, null>('user/save-device', { once: false }),
  lungLog: get<LogQuery, LungLog>('default/lung-log'),
  breathLog: get<LogQuery, BreathLog>('default/breath-log'),
  createLung: post<{ lung_number: number }, null>('default/create-lung'),
  goods: get<PageQuery, PageList<Pick<GoodsRow, 'id' | 'goods_name' | 'cover_pic' | 'price'>>>('goods/list'),
  videos: get<PageQuery & { title?: string }, PageList<ExerciseVideo>>('video/index'),
  viewVideo: post<{ video_id: number }, null>('video/video-view', { once: false }),
  likeVideo: post<{ video_id: number }, null>('video/video-like'),
  shareVideo: post<{ video_id: number }, null>('video/video-transpond', { once: false }),
})

/** Of somebody who has never trained the mall may know nothing. */
export const trainee = async () => (await trainingApi.user()) ?? {}
