import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { rewardStatisticsApi, type RewardRow } from './api'
import { orderRecord } from './orderRecord'

function rewardRecord({ id, title, summary }: RewardRow, current: number) {
  return {
    title: title || '--',
    figures: summary?.map(({ name, value }) => ({ title: name || '--', value: value || 0 })),
    opens: formatAddress({
      route: '/customAddons4/RewardStatistics/RewardDetails',
      query: { current, rId: id },
    }),
  }
}

function relatedOrders({ id, un_settled_count }: RewardRow) {
  const opens = formatAddress({
    route: '/customAddons4/RewardStatistics/relatedOrders',
    query: { rId: id },
  })
  return { name: `关联订单：${un_settled_count || 0}条`, opens }
}

export default defineLedger({
  title: '奖励统计',
  info: rewardStatisticsApi.getUserInfo,
  whenOff: 'notice',
  head: () => ({}),
  tabs: [
    {
      name: ({ un_settlement_count }) => `预结算(${un_settlement_count || 0})`,
      caption: '注：受订单售后影响会导致奖励无效，最终以【已结算】为准',
      own: ledgerList({
        list: rewardStatisticsApi.getUnSettlementList,
        limit: 10,
        row: (reward) => ({ ...rewardRecord(reward, 0), actions: [relatedOrders(reward)] }),
      }),
    },
    {
      name: '已结算',
      own: ledgerList({
        list: rewardStatisticsApi.getRewardList,
        limit: 10,
        row: (reward) => rewardRecord(reward, 1),
      }),
    },
    {
      name: '已失效',
      caption: '退款订单',
      own: ledgerList({ list: rewardStatisticsApi.getExpiredList, limit: 10, row: orderRecord }),
    },
  ],
  reload: 'show',
})
