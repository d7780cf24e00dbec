/*
 * Lists income month by month; a month without an order count is shown with 0 orders.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { moneyText } from '@/utils/values/money'
import { areaManagementApi } from '../api'

export default defineLedger({
  title: '收益情况',
  list: areaManagementApi.incomeByMonth,
  row: ({ month, order_total, income }) => ({
    title: month,
    time: `区域订单 ${order_total ?? 0} 笔`,
    amount: { text: moneyText(income), tone: 'good' },
  }),
})
