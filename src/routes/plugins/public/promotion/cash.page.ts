import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { WithdrawSource } from '@/modules/withdrawal/api'
import { isReceiptWaited } from '@/modules/withdrawal/confirmReceipt'
import { receipt, WithdrawalStatus } from '@/modules/withdrawal/withdrawalRow'
import { showText } from '@/platform/modal'
import type { CashLabels } from '@/utils/api/records/team'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { handleTime } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import { promotionApi } from './api'

interface CashState {
  text: string
  /** The mall's own word for it. */
  label: keyof CashLabels
  tone: Tone
  /** What happened when it was changed last. */
  changed?: string
}

/** By their `WithdrawalStatus`; the last two have no tab of their own. */
const states: CashState[] = [
  { text: '待审核', label: 'unreviewed', tone: 'waiting' },
  { text: '待打款', label: 'pending_payment', tone: 'waiting', changed: '审核时间' },
  { text: '已打款', label: 'completed_payment', tone: 'good', changed: '打款时间' },
  { text: '已驳回', label: 'rejected', tone: 'bad', changed: '驳回时间' },
  { text: '打款失败', label: 'failed_payment', tone: 'bad' },
  { text: '打款中', label: 'processing_payment', tone: 'waiting' },
]
const tabStates = states.slice(0, 4)

async function loadSummary() {
  const [summary, isWaited] = await Promise.all([
    given(promotionApi.cashDetail()),
    isReceiptWaited(WithdrawSource.commission),
  ])
  const labels = summary.defaultCustomSettings ?? {}
  return { ...summary, labels, isWaited }
}

/** The withdrawals of commission. A link names the place of a tab, not the state that it shows. */
export default withQuery({ status: 0 }, ({ status: firstTab }) =>
  defineLedger({
    title: '提现明细',
    info: loadSummary,
    head: ({ labels: { yuan_unit } = {}, ...summary }) => {
      const unit = yuan_unit || '元'
      const amount = (value?: Amount) => (value === undefined ? undefined : `${value}${unit}`)
      return {
        main: { title: `可提现金额 (${unit})`, value: summary.commission },
        figures: [
          { title: '本周提现', value: amount(summary.week_num) },
          { title: '本月提现', value: amount(summary.month_num) },
          { title: '累计提现', value: amount(summary.commission_withdrawal) },
        ],
      }
    },
    firstTab,
    tabs: ({ labels = {} }) => [
      { name: '全部', query: { status: '' as const } },
      ...tabStates.map(({ text, label }, code) => ({ name: labels[label] || text, query: { status: code } })),
    ],
    list: promotionApi.cashList,
    limit: 10,
    row: (record, _, { labels = {}, poundage_name, isWaited }) => {
      const unit = labels.yuan_unit || '元'
      const state = states[record.status]
      const reason = record.content?.reject_content ?? ''
      const isRefused = record.status === WithdrawalStatus.refused
      const hasFailed = state?.tone === 'bad'
      const arrived = `${record.actual_num ?? 0}${unit}`
      return {
        title: '提现状态',
        status: state && { text: labels[state.label] || state.text, tone: state.tone },
        lines: {
          [`扣除${poundage_name || labels.processing_fee || '手续费'}`]: {
            text: `-${record.poundage_num ?? 0}${unit}`,
            tone: 'bad',
          },
          申请提现时间: handleTime(record.created_at),
          ...(state?.changed && { [state.changed]: handleTime(record.updated_at) }),
          实际到账: hasFailed ? arrived : { text: `+${arrived}`, tone: 'good' },
          ...(isRefused && { 驳回原因: { text: reason, isBrief: true } }),
        },
        tap: isRefused && reason ? () => showText(reason) : undefined,
        ...(record.status === WithdrawalStatus.done && receipt(record, isWaited)),
      }
    },
  }),
)
