import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import type { RecordContent } from '@/modules/records/types'
import { withQuery } from '@/utils/page/withQuery'
import {
  achievementApi,
  achievementBApi,
  AchievementFilter,
  type AchievementReward,
  type AchievementRewards,
  type AchievementSummary,
} from './api'
import { datedReward, namedReward } from './rewardRows'

interface Edition {
  api: typeof achievementApi
  title(summary: Partial<AchievementSummary>): string
  row(
    reward: AchievementReward,
    rewards: AchievementRewards,
    summary: Partial<AchievementSummary>,
  ): RecordContent
}

const editions: Record<'A' | 'B', Edition> = {
  A: {
    api: achievementApi,
    title: ({ frontend_setting }) => frontend_setting?.title || '业绩奖励',
    row: namedReward,
  },
  B: {
    api: achievementBApi,
    title: ({ title = '' }) => title,
    row: datedReward,
  },
}

/** What the mall pays a promoter for their performance, by one of two schemes. */
export default withQuery({ type: '' }, ({ type }) => {
  const { api, title, row } = editions[type === 'AchievementB' ? 'B' : 'A']
  return defineIncomeCentre({
    title,
    info: api.infoList,
    marks: ({ settlement_cycle }) => [settlement_cycle && `结算周期: ${settlement_cycle}`],
    tiles: ({ not_settlement_income, settlemented_income, all_income }) => [
      incomeTile('未结算', not_settlement_income),
      incomeTile('已结算', settlemented_income),
      incomeTile('总计', all_income),
    ],
    tabs: [
      { name: '全部', query: { type: AchievementFilter.all } },
      { name: '待结算', query: { type: AchievementFilter.unsettled } },
      { name: '已结算', query: { type: AchievementFilter.settled } },
    ],
    list: api.rewardList,
    limit: 10,
    key: ({ id }) => id,
    row,
  })
})
