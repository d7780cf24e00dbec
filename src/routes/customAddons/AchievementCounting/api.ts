import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface Consumption {
  personal_performance?: Amount
  team_performance?: Amount
  effective_performance?: Amount
}

export const achievementCountingApi = coreApi('achievement-counting/v1/default', {
  index: get<{}, { achievement?: Consumption }>('index', { showLoading: true }),
})
