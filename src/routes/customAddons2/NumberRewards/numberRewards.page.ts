/*
 * Shows commission totals above a list of rewards by order, with tabs for settled and unsettled
 * ones. The totals come from the info request; each tab only changes the `status` that the list
 * request sends.
 */
import { mobile } from '@/utils/values/filters'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { numberRewardsApi } from './api'

export default defineLedger({
  title: '佣金奖励',
  info: numberRewardsApi.getNumberRewards,
  infoFirst: 'reply',
  head: (info) => ({
    figures: [
      { title: '未结算(元)', value: info.frozen_commission },
      { title: '已结算(元)', value: info.commission },
      { title: '总计(元)', value: info.total_commission },
    ],
  }),
  tabs: [
    { name: '全部', query: { status: '' } },
    { name: '未结算', query: { status: 'unsettled' } },
    { name: '已结算', query: { status: 'settled' } },
  ],
  list: numberRewardsApi.getNumberRewardsList,
  limit: 5,
  // A missing settlement status is coloured like 0, as unsettled. A buyer without a level gets
  // dashes in its place, and missing earnings read as 0元.
  row: ({ orderUser, ...reward }) => ({
    person: personOf(
      orderUser,
      orderUser?.level_text || '--',
      `手机号：${mobile(orderUser?.mobile) || '--'}`,
    ),
    status: { text: reward.settlement_status_text, tone: reward.settlement_status ? 'good' : 'bad' },
    lines: {
      订单编号: reward.order_no ?? '',
      商品金额: `${reward.orderDetail?.goods_price ?? ''}元`,
      订单收入: `${reward.money || 0}元`,
      支付时间: reward.order?.pay_time_text ?? '',
    },
  }),
})
