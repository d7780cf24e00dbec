import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface AgentFourInfo {
  not_settlement_income?: Amount
  settlemented_income?: Amount
  all_income?: Amount
}

/** What the list is narrowed to. */
export const RewardFilter = { all: 0, settled: 1, unsettled: 2 } as const
type RewardFilter = (typeof RewardFilter)[keyof typeof RewardFilter]

/** What an agent gets for the performance of a month. */
interface AgentFourReward {
  id: number
  achievement_sum?: Amount
  award_money?: Amount
  total_achievement_sum?: Amount
  /** In per cent. */
  award_proportion?: Amount
  total_achievement?: Amount
  created_at: number
  is_settlement: number
}

export const agentFourApi = coreApi('agent-four/v1/default', {
  summary: get<{}, AgentFourInfo>('index'),
  rewards: get<PageQuery & { type: RewardFilter }, PageList<AgentFourReward>>('reward-list', {
    showLoading: true,
  }),
})
