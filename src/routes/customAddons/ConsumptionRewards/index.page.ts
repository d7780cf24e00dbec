import { defineComponent, h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { askModal } from '@/platform/modal'
import { formatAddress } from '@/platform/pages'
import { noAmount } from '@/utils/values/money'
import { consumptionRewardsApi, RewardStatus } from './api'

const overview = defineLedger({
  title: '消费奖励',
  info: consumptionRewardsApi.totals,
  head: ({ total_price, price, score }) => ({
    person: oneself(),
    figures: [
      { title: '总积分', value: total_price },
      { title: '剩余积分', value: price },
      { title: '已到账', value: score },
    ],
    buttons: [{ name: '签到', opens: '/customAddons/ConsumptionRewards/signIn/index' }],
  }),
  tabs: [
    { name: '全部', query: { status: RewardStatus.all } },
    { name: '待进入', query: { status: RewardStatus.waiting } },
    { name: '待奖励', query: { status: RewardStatus.queued } },
    { name: '获取中', query: { status: RewardStatus.arriving } },
    { name: '已到账', query: { status: RewardStatus.arrived } },
  ],
  list: consumptionRewardsApi.orders,
  emptyText: '暂无明细',
  row: (reward) => ({
    title: `总奖励：${reward.total_score ?? noAmount}，剩余奖励：${reward.score ?? noAmount}`,
    status: { text: reward.status_text, tone: reward.status_text === '已到账' ? 'good' : 'waiting' },
    lines: {
      '订单编号：': reward.order_no,
      '下单时间：': reward.order_time,
      '奖励方式：': reward.reward_type_text,
    },
    opens: formatAddress({ route: '/customAddons/ConsumptionRewards/details', query: { id: reward.id } }),
  }),
})

export default defineComponent(() => {
  void askModal({ content: '推荐朋友下单或自行下单，能加速转换为金币哦！', showCancel: false })
  return () => h(overview)
})
