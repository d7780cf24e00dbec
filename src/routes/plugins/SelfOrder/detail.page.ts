import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { personOf } from '@/modules/records/recordParts'
import { moneyText } from '@/utils/values/money'
import { selfOrderApi, SettleFilter } from './api'

export default defineIncomeCentre({
  title: '自营商城收益',
  info: selfOrderApi.info,
  tiles: ({ settled_income, unsettled_income, total_income }) => [
    incomeTile('已结算', settled_income, 0),
    incomeTile('未结算', unsettled_income, 1),
    incomeTile('累计收益', total_income),
  ],
  buttons: [{ name: '商城订单', opens: '/plugins/SelfOrder/index' }],
  tabs: [
    { name: '已结算', query: { status: SettleFilter.settled } },
    { name: '未结算', query: { status: SettleFilter.unsettled } },
  ],
  list: selfOrderApi.incomes,
  row: ({ user, order_no, order_money, income, created_at }) => ({
    person: personOf(user),
    time: created_at,
    amount: { text: `+${moneyText(income)}` },
    lines: { 订单编号: order_no, 订单金额: moneyText(order_money) },
  }),
})
