import { entranceCalls, teamBonusCalls } from '@/editions/teamBonus/calls'
import { coreApi } from '@/utils/server/addonApi'

export const doubleCopyApi = coreApi('double-copy/v1/default', { ...teamBonusCalls, ...entranceCalls })
