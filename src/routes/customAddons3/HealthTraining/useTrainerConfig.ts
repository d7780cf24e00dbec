import { shallowRef } from 'vue'
import { reportFailure } from '@/utils/server/failure'
import { trainingApi } from './api'
import type { TrainerConfig } from './api'

/** The mall's words for people who train; a page does without those that don't come. */
export function useTrainerConfig() {
  const config = shallowRef<TrainerConfig>({})
  async function load() {
    try {
      config.value = (await trainingApi.config()) ?? {}
    } catch (error) {
      reportFailure(error)
    }
  }
  void load()
  return config
}
