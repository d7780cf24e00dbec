/*
 * Declares the request behind the rights page, which brings the levels and their rights.
 */
import type { LevelRights } from '@/modules/distribution/levelRights'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const agentBonusApi = coreApi('agent-bonus/v1/default', {
  rights: get<{}, LevelRights>('level-rights'),
})
