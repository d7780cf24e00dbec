import { defineLedger } from '@/modules/ledger/defineLedger'
import { filled, personOf, signed, withUnit } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { keepDecimal } from '@/utils/values/money'
import { differenceRewardApi } from './api'

export default defineLedger({
  title: '极差奖励',
  info: differenceRewardApi.totals,
  whenOff: 'notice',
  reload: 'show',
  head: ({ unsettled = 0, settled = 0 }) => ({
    figures: [
      { title: '未结算(元)', value: keepDecimal(unsettled) },
      { title: '已结算(元)', value: keepDecimal(settled) },
    ],
  }),
  tabs: [
    { name: '未结算', query: { settlement_status: 0 } },
    { name: '已结算', query: { settlement_status: 1 } },
  ],
  list: differenceRewardApi.rewards,
  key: ({ id }) => id,
  row: (reward) => ({
    person: personOf(reward.user),
    amount: signed('add', keepDecimal(reward.money ?? 0)),
    lines: filled({
      订单编号: reward.order_no,
      订单金额: withUnit(reward.order_money),
      奖励比例: withUnit(reward.ratio, '%'),
      奖励时间: handleTime(reward.created_at),
    }),
  }),
})
