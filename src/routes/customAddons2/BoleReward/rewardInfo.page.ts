import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { boleRewardApi } from './api'
import { boleHead, title } from './boleHead'

export default withQuery({ id: 0 }, ({ id }) =>
  defineLedger({
    title,
    info: boleRewardApi.getUserData,
    whenOff: 'notice',
    head: boleHead,
    list: boleRewardApi.getCapitalLog,
    query: { id },
    limit: 5,
    row: (period) => ({
      icon: 'calendar-o',
      title: `${period.start ?? ''} - ${period.end ?? ''}`,
      status: period.is_complete ? { text: '已达标', tone: 'good' } : { text: '未达标', tone: 'bad' },
      figures: [
        { title: '总业绩', value: period.total_achievement || 0 },
        { title: '个人业绩', value: period.personal_achievement || 0 },
        { title: '团队业绩', value: period.team_achievement || 0 },
        { title: '达标业绩', value: period.target_achievement || 0 },
      ],
      lines: { 发放伯乐奖励: `¥${period.reward_money ?? ''}` },
      actions: [
        {
          name: '查看业绩详情',
          opens: formatAddress({
            route: '/customAddons2/BoleReward/rewardDetail',
            query: { id: period.id },
          }),
        },
      ],
    }),
  }),
)
