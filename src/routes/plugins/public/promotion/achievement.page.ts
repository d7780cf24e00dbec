import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { teamApi, type Achievements } from './api'

function figures(totals: Partial<Achievements>) {
  const orders = { title: '订单数量', value: totals.total_order_num ?? 0 }
  if (totals.show_type === 0) {
    return [
      orders,
      { title: '业绩总额', value: totals.total_pay_achievement ?? 0 },
      { title: '订单总额', value: totals.total_pay_money ?? 0 },
    ]
  }
  return [
    orders,
    { title: '个人(元)', value: totals.total_personal_achievement ?? 0 },
    { title: totals.direct_text || '分享(元)', value: totals.total_direct_achievement ?? 0 },
    { title: totals.indirect_text || '次级(元)', value: totals.total_indirect_achievement ?? 0 },
  ]
}

export default defineLedger({
  title: '团队业绩',
  head: (_, totals) => ({ person: false, figures: figures(totals) }),
  filters: [
    {
      kind: 'range',
      placeholder: '开始时间 至 结束时间',
      query: ({ startDate, endDate }) =>
        startDate && endDate ? { start_date: startDate, end_date: endDate } : {},
    },
  ],
  list: teamApi.achievements,
  limit: 10,
  key: ({ id }) => id,
  row: ({ user, user_id, order }) => ({
    person: personOf({ ...user, user_id }),
    amount: { text: `业绩：¥${order?.achievement ?? 0}` },
    lines: {
      下单时间: handleTime(order?.created_at),
      订单编号: order?.order_no ?? '',
      订单金额: `¥${order?.pay_money ?? 0}`,
    },
  }),
})
