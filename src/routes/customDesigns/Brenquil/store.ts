import { defineStore } from 'pinia'
import { ref } from 'vue'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { answerOf } from '@/modules/chat/answer'
import { whenSignedOut } from '@/store/signedOut'

/** What the member's level allows, each a 0 or 1 under a key of its own, and which profile fields it asks for. */
export interface LevelConfig {
  required_field?: readonly string[]
  editable_fields?: string[]
  uneditable_fields?: string[]
  [permission: string]: unknown
}

/** Only numbers grant them. */
export const levelRights = {
  asSent: ['is_block_advertisement', 'is_can_see_user_follow', 'is_can_user_last_login'],
}

const memberApi = coreApi('brenquil/v1/user', {
  levelConfig: get<{}, LevelConfig>('get-user-level-config', levelRights),
})

export const useBrenquilStore = defineStore('Brenquil', () => {
  const levelConfig = ref<LevelConfig | null>(null)

  function setLevelConfig(config: LevelConfig | null) {
    levelConfig.value = config
  }
  const getLevelConfig = () => answerOf('获取用户等级配置', memberApi.levelConfig(), setLevelConfig)
  whenSignedOut(() => setLevelConfig(null))

  return { levelConfig, setLevelConfig, getLevelConfig }
})
