import {
  entranceCalls,
  teamBonusCalls,
  type Client,
  type Target,
  type TeamCentre,
} from '@/editions/teamBonus/calls'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { CustomerLevel } from '@/utils/api/records/team'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface CopyCentre extends TeamCentre, Target {
  /** How many friends the member has brought into the programme, and how many it takes to reach the target. */
  copy_num: number
  target_num: number
}

export const threeCopyApi = coreApi('three-copy/v1/default', {
  ...teamBonusCalls,
  ...entranceCalls,
  centre: get<{}, CopyCentre>('index'),
  agents: get<PageQuery & { level: CustomerLevel }, PageList<Client>>('agent-list'),
})
