import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { boleRewardApi } from './api'
import { boleHead, title } from './boleHead'

export default defineLedger({
  title,
  info: boleRewardApi.getUserData,
  whenOff: 'notice',
  head: boleHead,
  list: boleRewardApi.getCapitalList,
  limit: 5,
  row: (reward) => ({
    person: personOf(reward.user),
    lines: {
      渠道业绩等级: reward.level_name || '-',
      达标业绩: reward.target_achievement || '-',
    },
    figures: [
      { title: '应发放伯乐奖励', value: reward.total_reward_money || 0 },
      { title: '已发放伯乐奖励', value: reward.reward_money || 0 },
      { title: '未发放伯乐奖励', value: reward.frozen_reward_money || 0 },
    ],
    time: reward.settle_time,
    actions: [
      {
        name: '查看团队',
        opens: formatAddress({
          route: '/customAddons2/BoleReward/groupList',
          query: { userId: reward.user_id },
        }),
      },
      {
        name: '查看明细',
        opens: formatAddress({ route: '/customAddons2/BoleReward/rewardInfo', query: { id: reward.id } }),
      },
    ],
  }),
})
