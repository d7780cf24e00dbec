import { defineLedger } from '@/modules/ledger/defineLedger'
import { rankRewardApi, RankRewardOrderStatus } from './api'

export default defineLedger({
  title: '排位分润',
  info: rankRewardApi.summary,
  head: ({ commission, score }) => ({
    figures: [
      { title: '现金', value: commission || 0 },
      { title: '积分', value: score || 0 },
    ],
  }),
  tabs: [
    { name: '全部', query: { status: RankRewardOrderStatus.all } },
    { name: '序列中订单', query: { status: RankRewardOrderStatus.inSequence } },
    { name: '待进入订单', query: { status: RankRewardOrderStatus.waiting } },
    { name: '已出列订单', query: { status: RankRewardOrderStatus.left } },
  ],
  list: rankRewardApi.orders,
  key: ({ id }) => id,
  emptyText: '暂无明细',
  row: ({ teamUser, level_name, status_text, order, reward_type_text, ...reward }) => ({
    status: { text: status_text, tone: status_text === '活跃' ? 'good' : 'over' },
    title: '所属团队',
    person: { avatar_url: teamUser?.avatar_url, nickname: teamUser?.nickname, marks: [level_name] },
    lines: { 订单编号: order?.order_no || '--', 奖励类型: reward_type_text || '--' },
    figures: [
      { title: '应得奖励', value: reward.total_reward_money || 0 },
      { title: '已获奖励', value: reward.settle_reward_money || 0 },
      { title: '待奖励', value: reward.frozen_reward_money || 0 },
    ],
  }),
})
