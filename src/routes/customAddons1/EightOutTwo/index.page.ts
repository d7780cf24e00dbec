import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { prizeRow } from '@/modules/records/prizeRow'
import { filled, withUnit } from '@/modules/records/recordParts'
import { eightOutTwoApi } from './api'

export default defineIncomeCentre({
  title: '八出二',
  info: eightOutTwoApi.centre,
  infoFirst: true,
  marks: ({ times = 0, levels = 0, tigger_level = 0 }) => [
    `可升级为银天使的次数：${times}次`,
    `当前总排位：${levels},下次触发排位${tigger_level}`,
  ],
  buttons: [{ name: '收益明细', opens: '/customAddons1/EightOutTwo/earnings_list' }],
  tiles: (member) => [
    incomeTile('累计收益', member.total_income),
    incomeTile('今日收益', member.today_income),
    incomeTile('已结算', member.settled_income),
    incomeTile('未结算', member.unsettled_income),
  ],
  tabs: [
    { name: '排位中', query: { status: 0 } },
    { name: '已触发', query: { status: 1 } },
  ],
  list: eightOutTwoApi.places,
  limit: 10,
  row: ({ goods_name, money, order_no, income, ...place }) => ({
    ...prizeRow.ranked(place, '排位'),
    lines: filled({
      商品名称: { text: goods_name, isBrief: true },
      商品金额: withUnit(money),
      排位收益: { text: withUnit(income), tone: 'good' },
      订单编号: order_no,
    }),
  }),
})
