import { defineComponent, h } from 'vue'
import { handleTime } from '@/filters'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { RecordContent } from '@/modules/ledger/types'
import { useQuery } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import type { AssetLogRow, WithdrawalLogRow } from '@/utils/api/records/assets'
import { dollarsSymbol, keepDecimal } from '@/utils/util'
import { incomeManagerApi, scoreApi } from '../api'

function change(row: AssetLogRow): RecordContent {
  const isIncome = row.change_type === 'add'
  const symbol = dollarsSymbol()
  const name = useRootStore().mallConfig.global_text?.balance_name || '余额'
  return {
    title: row.desc,
    time: handleTime(row.created_at),
    amount: {
      text: `${isIncome ? '+' : '-'}${symbol}${keepDecimal(row.change_num)}`,
      tone: isIncome ? 'good' : 'waiting',
    },
    note: `账户${name}: ${symbol}${keepDecimal(row.current_num ?? 0)}`,
  }
}

const WithdrawalStatus = { done: 2, refused: 3 } as const

function withdrawal(row: WithdrawalLogRow): RecordContent {
  const isOnItsWay = row.status < WithdrawalStatus.done
  return {
    title: row.desc,
    time: handleTime(row.created_at),
    amount: { text: `${dollarsSymbol()}${row.change_num}` },
    status: {
      text: row.status_text,
      tone: isOnItsWay ? 'waiting' : row.status === WithdrawalStatus.done ? 'good' : 'over',
    },
    lines: {
      预计到账: row.actual_num,
      手续费: row.poundage_num,
      订单号: { text: row.order_no, copy: true },
    },
    note: row.status === WithdrawalStatus.refused ? row.check_remark : undefined,
  }
}

const { balanceList } = mallApi.assets.balance

const ofBalance = (type: number, title: string, emptyText: string) =>
  defineLedger({
    title,
    list: balanceList,
    query: { type },
    row: (row) => ('order_no' in row ? withdrawal(row) : change(row)),
    emptyText,
  })

const ofWithdrawals = (list: typeof scoreApi.withdrawals) =>
  defineLedger({ title: '提现记录', list, row: withdrawal, emptyText: '暂无提现记录' })

function recordsOf(type: number) {
  if (type === 1) return ofBalance(type, '充值记录', '暂无充值记录')
  if (type === 2) return ofBalance(type, '提现记录', '暂无提现记录')
  if (type === 3) return ofBalance(type, '消费记录', '暂无消费记录')
  if (type === 9) return ofWithdrawals(scoreApi.withdrawals)
  if (type === 10) return ofWithdrawals(incomeManagerApi.withdrawals)
  return ofBalance(type, '记录', '暂无消费记录')
}

/** One kind of record of the balance, or the withdrawals of an account beside it. */
export default defineComponent({
  setup() {
    const records = recordsOf(useQuery({ type: 0 }).type)
    return () => h(records)
  },
})
