import type { LevelRights } from '@/modules/distribution/levelRights'
import { teamBonusCalls } from '@/editions/teamBonus/calls'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const gravenelApi = coreApi('gravenel/v1/default', {
  ...teamBonusCalls,
  levels: get<{}, LevelRights>('level-list'),
})
