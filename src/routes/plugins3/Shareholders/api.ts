import type { TeamList, TeamMemberRow, TeamOrderList, TeamQuery } from '@/editions/teamData/records'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface ShareholderStanding {
  avatar_url?: string
  nickname: string
  user_id: number
  level_name?: string
  total_reward: Amount
  settled_reward: Amount
  unsettled_reward: Amount
}

/** What a shareholder gets for what their team has bought in a period. */
interface ShareholderReward {
  id: number
  start_time: string
  end_time: string
  team_achievement: Amount
  /** In per cent. */
  rate: Amount
  money: Amount
  is_settlement: number
}

export const ShareholderFilter = { settled: 1, unsettled: 2 } as const
type ShareholderFilter = (typeof ShareholderFilter)[keyof typeof ShareholderFilter]

export const shareholdersApi = coreApi('shareholders/v1/default', {
  texts: ['child_total_order_num', 'total_order_num'],
  /** Refuses who holds no share. */
  centre: get<{}, ShareholderStanding>('index'),
  rewards: get<PageQuery & { type?: ShareholderFilter }, PageList<ShareholderReward>>('reward-list'),
  members: get<TeamQuery, TeamList<TeamMemberRow>>('team-list'),
  orders: get<TeamQuery, TeamOrderList>('team-order-list'),
})
