import { coreApi } from '@/utils/server/addonApi'
import { getRecord } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface GameStanding {
  /** An account, what it holds, and the page about it. */
  increment_arr?: { name: string; value: Amount; route: string }[]
  /** The person's levels, each as "description-name". */
  role_arr?: string[]
}

export const gameStandingApi = coreApi('score-game/v1/income', {
  standing: getRecord<{}, GameStanding>('new-header', { showLoading: true }),
})
