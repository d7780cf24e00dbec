/*
 * Shows a member's rewards for selected goods: three sums on top, and below them the records,
 * which each tab narrows through its own `type`. The summary fills the head, and its failure
 * decides whether the page is left.
 */
import { incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { productSelectorApi, RewardFilter } from './api'

export default defineLedger({
  title: '选品奖励',
  info: productSelectorApi.summary,
  whenOff: 'notice',
  // A failure with a code other than 0 closes the page after 2000 ms; code 0 leaves it open.
  gate: ({ code }) => (code === 0 ? undefined : { leavesIn: 2000 }),
  head: ({ settlement_time = '', frozen_commission, commission, total_commission }) => ({
    person: oneself(`结算周期: ${settlement_time}`),
    buttons: [{ name: '绑定商品', opens: './bindProduct' }],
    figures: [
      incomeTile('未结算', frozen_commission),
      incomeTile('已结算', commission),
      incomeTile('总计', total_commission),
    ],
  }),
  tabs: [
    { name: '全部', query: { type: RewardFilter.all } },
    { name: '待结算', query: { type: RewardFilter.unsettled } },
    { name: '已结算', query: { type: RewardFilter.settled } },
  ],
  list: productSelectorApi.rewards,
  limit: 10,
  key: ({ id }) => id,
  // The wording of the status is the server's own; just its tone is chosen here, good for the
  // number 1 and bad otherwise.
  row: (reward) => ({
    title: '订单收益',
    amount: { text: `¥ ${reward.reward_money ?? 0}` },
    status: { text: reward.settlement_status_text, tone: reward.settlement_status === 1 ? 'good' : 'bad' },
    lines: { 订单号: reward.order?.order_no ?? '', 时间: reward.settlement_time_text },
  }),
})
