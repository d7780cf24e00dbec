import { entranceCalls, teamBonusCalls } from '@/modules/teamBonus/calls'
import { coreApi } from '@/utils/server/addonApi'

export const doubleCopyApi = coreApi('double-copy/v1/default', { ...teamBonusCalls, ...entranceCalls })
