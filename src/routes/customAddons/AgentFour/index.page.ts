import { incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { settledStatus } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { agentFourApi, RewardFilter } from './api'

export default withQuery({ type: '' }, ({ type }) =>
  defineLedger({
    title: type === 'AchievementB' ? '业绩奖励B' : '业绩奖励',
    info: agentFourApi.summary,
    head: ({ not_settlement_income, settlemented_income, all_income }) => ({
      figures: [
        incomeTile('未结算', not_settlement_income),
        incomeTile('已结算', settlemented_income),
        incomeTile('总计', all_income),
      ],
    }),
    tabs: [
      { name: '全部', query: { type: RewardFilter.all } },
      { name: '待结算', query: { type: RewardFilter.unsettled } },
      { name: '已结算', query: { type: RewardFilter.settled } },
    ],
    list: agentFourApi.rewards,
    limit: 10,
    key: ({ id }) => id,
    row: (reward) => ({
      time: `奖励时间:${handleTime(reward.created_at)}`,
      status: settledStatus(reward.is_settlement === 1),
      lines: {
        当月业绩: `${reward.achievement_sum ?? 0}元`,
        我的收益: `${reward.award_money ?? 0}元`,
        历史业绩: `${reward.total_achievement_sum ?? 0}元`,
        奖励比例: `${reward.award_proportion ?? 0}%`,
        累计总业绩: `${reward.total_achievement ?? 0}元`,
      },
    }),
  }),
)
