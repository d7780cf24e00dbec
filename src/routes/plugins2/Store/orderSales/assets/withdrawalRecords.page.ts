import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { receipt } from '@/modules/withdrawal/withdrawalRow'
import { keepDecimal, type Amount } from '@/utils/values/money'
import { storeFinanceApi, StoreWithdrawStatus } from './api'

const tones: Record<number, Tone> = {
  [StoreWithdrawStatus.underReview]: 'waiting',
  [StoreWithdrawStatus.paid]: 'good',
  [StoreWithdrawStatus.refused]: 'bad',
}
const yuan = (amount: Amount = 0) => `¥${keepDecimal(amount)}`

export default defineLedger({
  title: '提现记录',
  list: storeFinanceApi.withdrawals,
  limit: 10,
  key: ({ id }) => id,
  tabs: [
    { name: '审核中', query: { type: 0 } },
    { name: '已完成', query: { type: 1 } },
  ],
  emptyText: '暂无提现记录',
  row: (record) => ({
    title: `提现金额：${yuan(record.num)}`,
    time: record.created_at_text,
    status: { text: record.withdraw_status_text, tone: tones[record.withdraw_status] },
    lines: {
      手续费: yuan(record.poundage_num),
      提现方式: record.type_text,
      实际付款: yuan(record.actual_num),
      审核备注: record.remark || undefined,
    },
    ...(record.withdraw_status === StoreWithdrawStatus.paid && receipt(record)),
  }),
})
