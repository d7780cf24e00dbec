import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { handleTime } from '@/utils/values/dates'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { balanceChange } from '@/modules/ledger/recordParts'
import type { RecordContent, Tone } from '@/modules/ledger/types'
import { mallApi } from '@/utils/api'
import type { AccountLabels, AssetLogRow, WithdrawalLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { dollarsSymbol } from '@/utils/values/money'
import { withQuery } from '@/utils/page/withQuery'
import { incomeManagerApi, scoreApi } from '../api'

type Row = AssetLogRow | WithdrawalLogRow

const WithdrawalStatus = { asked: 0, checked: 1, done: 2, refused: 3 } as const
const tones: Record<number, Tone> = {
  [WithdrawalStatus.asked]: 'waiting',
  [WithdrawalStatus.checked]: 'waiting',
  [WithdrawalStatus.done]: 'good',
}

function withdrawal(row: WithdrawalLogRow, labels: AccountLabels = {}): RecordContent {
  return {
    title: row.desc,
    time: handleTime(row.created_at),
    amount: { text: `${dollarsSymbol()}${row.change_num}` },
    status: { text: row.status_text, tone: tones[row.status] ?? 'bad' },
    lines: {
      [labels.withdraw_expected_arrival || '预计到账']: row.actual_num,
      [labels.field_setting_fee || '手续费']: row.poundage_num,
      订单号: { text: row.order_no, copy: true },
    },
    note: row.status === WithdrawalStatus.refused ? row.check_remark : undefined,
  }
}

interface Kind {
  title: string
  list: (page: PageQuery) => Promise<PageList<Row>>
}

const ofBalance = (type: number) => (page: PageQuery) => mallApi.assets.balance.balanceList({ ...page, type })

const kinds: Record<number, Kind> = {
  1: { title: '充值记录', list: ofBalance(1) },
  2: { title: '提现记录', list: ofBalance(2) },
  3: { title: '消费记录', list: ofBalance(3) },
  9: { title: '提现记录', list: scoreApi.withdrawals },
  10: { title: '提现记录', list: incomeManagerApi.withdrawals },
}

/** One kind of record of the balance, or the withdrawals of an account beside it. */
export default withQuery({ type: 0 }, ({ type }) => {
  const kind = kinds[type]
  if (!kind) return defineLedger({ title: '记录', panel: () => h(krEmpty, { text: '暂无消费记录' }) })
  const { title, list } = kind
  return defineLedger({
    title,
    // The mall may have words of its own for what a withdrawal says.
    info: title === '提现记录' ? () => mallApi.assets.currency.totalData({ code: 'score' }) : undefined,
    list,
    emptyText: `暂无${title}`,
    row: (row, _, { scoreWithdrawFieldNameConfig: labels }) =>
      'actual_num' in row ? withdrawal(row, labels) : balanceChange(row),
  })
})
