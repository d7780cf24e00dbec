import { defineLedger } from '@/modules/ledger/defineLedger'
import { communityApi } from './api'
import { withSign } from '@/modules/records/recordParts'

export default defineLedger({
  title: '财务对账',
  info: communityApi.income,
  head: ({ commission }) => ({
    main: { title: '总收益', value: String(commission?.commission || 0) },
    buttons: [{ name: '提现', opens: '/plugins/pages/assets/withdraw/edit?from=1' }],
    figures: [
      { title: '今日订单收入/元', value: commission?.today_commission || 0 },
      { title: '今日单量/单', value: commission?.today_count || 0 },
    ],
  }),
  list: communityApi.incomes,
  filters: ({ start_date, end_date }) => [
    { kind: 'month', minDate: start_date, maxDate: end_date, query: (month) => ({ month }) },
  ],
  row: ({ order_id, intro, is_inflow, commission }) => ({
    title: `订单：${order_id || 'XXX'}，${intro || '暂无介绍'}`,
    amount: is_inflow ? withSign('+', commission, 'good') : withSign('-', commission),
  }),
  emptyText: '暂无记录~',
})
