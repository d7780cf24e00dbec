import type { ScoreAccountKind } from '@/editions/scoreGame/accountApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withdrawalRow } from '@/modules/withdrawal/withdrawalRow'
import { withQuery } from '@/utils/page/withQuery'
import { scoreGameApi } from './api'

const kinds: Record<number, ScoreAccountKind> = { 1: 'gold_score', 2: 'cost_score', 3: 'partner_score' }

export default withQuery({ type: 0 }, ({ type }) =>
  defineLedger({
    title: '提现记录',
    list: scoreGameApi.withdrawals,
    query: { type: kinds[type] },
    emptyText: '暂无提现记录',
    row: (row) => withdrawalRow(row, { lines: { 类型: row.wallet_txt } }),
  }),
)
