import { computed } from 'vue'
import { useLoad } from '@/utils/server/useLoad'
import { trainingApi, type TrainerConfig } from './api'

/** The mall's words for people who train; a page does without those that don't come. */
export function useTrainerConfig() {
  const config = useLoad(trainingApi.config, { isPart: true })
  return computed((): TrainerConfig => config.data ?? {})
}
