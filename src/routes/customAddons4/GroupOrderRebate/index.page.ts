import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import ActiveInfo from './ActiveInfo.vue'
import { groupOrderRebateApi } from './api'

const activities = ledgerList({
  list: groupOrderRebateApi.getRuleList,
  limit: 10,
  row: (rule) => h(ActiveInfo, { item: rule }),
})

const rewards = ledgerList({
  list: groupOrderRebateApi.getRewardList,
  limit: 10,
  row: ({ id, name, target_goods_num, settlement_time_text, reward_money }) => ({
    title: name || '--',
    amount: { text: `+${reward_money || 0}`, tone: 'good' },
    lines: { [`推荐购买${target_goods_num || 0}件指定商品：`]: settlement_time_text || '--' },
    actions: [
      {
        name: '查看详情',
        opens: formatAddress({
          route: '/customAddons4/GroupOrderRebate/orderDetail',
          query: { id: id || 0 },
        }),
      },
    ],
  }),
})

export default defineLedger({
  title: '分享有礼',
  info: groupOrderRebateApi.getUserData,
  whenOff: 'notice',
  head: ({ total_reward_time, total_reward }) => ({
    figures: [
      { title: '累计奖励次数', value: total_reward_time },
      { title: '累计奖励', value: total_reward },
    ],
  }),
  tabs: [
    { name: '活动明细', own: activities },
    { name: '奖励明细', own: rewards },
  ],
  reload: 'show',
})
