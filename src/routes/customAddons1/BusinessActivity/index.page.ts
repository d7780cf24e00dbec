import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { personOf, signed, withUnit } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { exactAdd } from '@/utils/values/exact'
import { ActivityIncomes, businessActivityApi } from './api'

export default defineIncomeCentre({
  title: '商家活动',
  info: businessActivityApi.info,
  tiles: ({ settled_money = 0, unsettled_money = 0 }) => [
    incomeTile('已结算', settled_money, 0),
    incomeTile('未结算', unsettled_money, 1),
    incomeTile('累计收益', exactAdd(settled_money, unsettled_money)),
  ],
  tabs: [
    { name: '已结算', query: { status: ActivityIncomes.settled } },
    { name: '未结算', query: { status: ActivityIncomes.unsettled } },
  ],
  list: businessActivityApi.incomes,
  row: ({ activity_name, user, order_no, order_money, money, created_at }) => ({
    person: personOf(user),
    time: handleTime(created_at),
    amount: signed('add', money),
    lines: { 活动名称: activity_name, 订单编号: order_no, 订单金额: withUnit(order_money) },
  }),
})
