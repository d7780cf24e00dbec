/*
 * Shows a member's part in the ranking: totals on top, and tabs for activities, positions and
 * awards. Each tab has a paged list of its own, with 5 rows to a page. The totals also supply the
 * mall's name for points, which the rows of activities and awards need.
 */
import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import ActiveItem from './ActiveItem.vue'
import { helpRankApi, type HelpRankUserData } from './api'
import RewardItem from './RewardItem.vue'
import { rewardTypeTexts } from './rewardTypeTexts'

const activities = ledgerList({
  list: helpRankApi.getActivityList,
  limit: 5,
  // The third argument is the reply to `getUserInfo`. It is partial, so `score_name` may be
  // undefined here.
  row: (item, _, { score_name }: Partial<HelpRankUserData>) => h(ActiveItem, { item, name: score_name }),
})

const positions = ledgerList({
  list: helpRankApi.getRankList,
  limit: 5,
  // Missing texts show as two dashes and missing numbers as 0. The reward is only an expected one
  // and changes nothing in the totals above.
  row: (position) => ({
    title: position.activity_name || '--',
    lines: {
      订单号: position.order_no || '--',
      下单时间: handleTime(position.created_at),
      预计奖励类型: rewardTypeTexts[position.expect_reward_type],
    },
    figures: [
      { title: '当前排位', value: position.rank || 0 },
      { title: '预计奖励金额', value: position.expect_reward_money || 0 },
    ],
  }),
})

const awards = ledgerList({
  list: helpRankApi.getUserRewardLog,
  limit: 5,
  row: (item, _, { score_name }: Partial<HelpRankUserData>) => h(RewardItem, { item, name: score_name }),
})

export default defineLedger({
  title: '互助排位',
  info: helpRankApi.getUserInfo,
  // Gifts are counted in points under the mall's own name for them, money in yuan; the two are
  // never added up.
  head: (info) => ({
    person: false,
    figures: [
      { title: '我的排位数', value: info.total_rank_num || 0 },
      { title: `累计奖励(${info.score_name || '--'})`, value: info.total_gift_reward || 0 },
      { title: '累计奖励(元)', value: info.total_reward_money || 0 },
    ],
    lines: [`参与活动数 *${info.total_join_num || 0}`],
  }),
  tabs: [
    { name: '活动明细', own: activities },
    { name: '排位情况', own: positions },
    { name: '奖励明细', own: awards },
  ],
})
