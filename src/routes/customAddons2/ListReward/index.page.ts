/*
 * Shows what a member earns from orders: their summary with frozen and settled commission, then
 * the log of rewards. Both the summary and the rows are shaped by the shared record helpers, and
 * `toldMembersOnly` is set as the page's gate.
 */
import { toldMembersOnly } from '@/modules/distribution/membership'
import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { accountFigure, personOf, settledStatus, signed, withUnit } from '@/modules/records/recordParts'
import { listRewardApi } from './api'

export default defineIncomeCentre({
  title: '见单奖励',
  info: listRewardApi.summary,
  whenOff: 'notice',
  gate: toldMembersOnly,
  // A `created_at` of 0 leaves no date to show, so the first entry is falsy then.
  marks: ({ created_at, team_num = 0 }) => [
    created_at && `参与时间：${created_at}`,
    `目前伞下会员：${team_num}个`,
  ],
  tiles: ({ frozen_commission, commission }) => [
    accountFigure({ text: '冻结中', price: frozen_commission, company: '元' }),
    accountFigure({ text: '已结算', price: commission, company: '元' }),
  ],
  list: listRewardApi.rewards,
  // The order time appears once: beside the buyer if there is one, otherwise as the row's own
  // time.
  row: (reward) => ({
    title: '下单人信息',
    amount: signed('add', reward.commission),
    status: settledStatus(Boolean(reward.status), '冻结中'),
    person: personOf(reward.orderUser, `下单时间：${reward.order_time ?? ''}`),
    time: reward.orderUser ? undefined : reward.order_time,
    lines: {
      商品名称: { text: reward.goods_name, isBrief: true },
      商品金额: withUnit(reward.pay_money),
      见单奖励: withUnit(reward.commission),
      订单编号: reward.order_no,
    },
  }),
})
