import { prizeRow } from '@/modules/records/prizeRow'
import type { WriteOffIncome } from './api'

export const incomeRow = (income: WriteOffIncome) => ({
  ...prizeRow.timed(income, '核销时间'),
  lines: { 订单编号: income.order_no, 核销收益: income.amount },
})
