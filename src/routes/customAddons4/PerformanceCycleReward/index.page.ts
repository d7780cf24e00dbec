/*
 * Shows what a member has earned in total and the rewards behind it, narrowed by three tabs. The
 * info reply fills the head, the list reply the rows, and each reward leads on to its detail pages
 * through an address that carries one of its ids.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { performanceCycleRewardApi, RewardFilter } from './api'

export default defineLedger({
  title: '业绩周期奖励',
  info: performanceCycleRewardApi.getUserInfo,
  whenOff: 'notice',
  // `||` is used so that an empty string falls back too: a missing name reads '--', a missing sum
  // 0.
  head: (info) => ({
    person: oneself(info.level_name || '--', `结算周期：${info.settlement_cycle || '--'}`),
    figures: [
      { title: '总计', value: info.all_income || 0 },
      { title: '未结算', value: info.not_settlement_income || 0 },
      { title: '已结算', value: info.settlemented_income || 0 },
    ],
  }),
  tabs: [
    { name: '全部', query: { type: RewardFilter.all } },
    { name: '未结算', query: { type: RewardFilter.unsettled } },
    { name: '已结算', query: { type: RewardFilter.settled } },
  ],
  list: performanceCycleRewardApi.getRewardList,
  limit: 5,
  // The two ids aren't interchangeable: `id` opens the people of the channel as `award_id`,
  // `grant_id` opens the amounts. The head count is part of the line's label, so 3 people read
  // 渠道人数：3, and the link beside it appears only if `is_show_btn` is exactly 1.
  row: (reward) => ({
    icon: 'clock-o',
    title: reward.award_date || '--',
    status: { text: reward.status_text || '--', tone: reward.status ? 'good' : 'waiting' },
    lines: {
      [`渠道人数：${reward.team_num || 0}`]:
        reward.is_show_btn === 1
          ? {
              text: '去查看',
              opens: formatAddress({
                route: '/customAddons4/PerformanceCycleReward/channelPersonnel',
                query: { award_id: reward.id },
              }),
            }
          : '',
    },
    figures: [
      { title: '总业绩', value: `${reward.total_perform || 0}元` },
      { title: '奖励比例', value: `${reward.ratio || 0}%` },
      { title: '元/奖励金额', value: reward.money || 0 },
    ],
    actions: [
      {
        name: '奖励详情',
        opens: formatAddress({
          route: '/customAddons4/PerformanceCycleReward/rewardAmount',
          query: { grant_id: reward.grant_id },
        }),
      },
    ],
  }),
})
