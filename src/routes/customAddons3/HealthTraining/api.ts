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

export const trainingApi = coreApi('health-training/v1', {
  config: get<{}, TrainerConfig>('default/config'),
  user: get<{}, TrainingUser>('user/index', {
    numbers: ['age', 'height', 'weight', 'max_score_pulmonary', 'lung_number', 'score', 'star'],
  }),
  saveDevice: post<{ device_name: string; device_id: string }, null>('user/save-device'),
})
