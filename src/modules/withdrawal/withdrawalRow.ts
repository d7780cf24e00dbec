import { isWeChat } from '@/platform/weChatBrowser'
import type { AccountLabels, TransferResult, WithdrawalLogRow } from '@/utils/api/records/assets'
import { handleTime } from '@/utils/values/dates'
import { dollarsSymbol } from '@/utils/values/money'
import type { RecordContent, RecordLines, Tone } from '@/modules/records/types'
import { confirmReceipt, isWaiting } from './confirmReceipt'

export const WithdrawalStatus = { asked: 0, checked: 1, done: 2, refused: 3 } as const
const tones: Record<number, Tone> = {
  [WithdrawalStatus.asked]: 'waiting',
  [WithdrawalStatus.checked]: 'waiting',
  [WithdrawalStatus.done]: 'good',
}

interface PaidOut {
  type?: string
  transfer_result?: TransferResult
}

/** What a paid record adds whose money waits in WeChat; only there can it be accepted. `isNew` marks it with a dot. */
export function receipt({ type, transfer_result }: PaidOut, isNew = false): RecordContent {
  if (type !== 'auto' || !transfer_result || !isWaiting(transfer_result)) return {}
  // Not accepted in time, the money goes back.
  if (!isWeChat()) return { note: '请在微信中打开商城确认收款' }
  return { actions: [{ name: '确认收款', isNew, run: () => confirmReceipt(transfer_result) }] }
}

interface Shown {
  /** The mall's own words. */
  labels?: AccountLabels
  /** A payment waits that the person hasn't accepted yet. */
  isWaited?: boolean
  /** What its account tells beside. */
  lines?: RecordLines
}

/** One withdrawal as the records of the mall's accounts show it. */
export function withdrawalRow(
  row: WithdrawalLogRow,
  { labels = {}, isWaited, lines }: Shown = {},
): RecordContent {
  return {
    title: row.desc,
    time: handleTime(row.created_at),
    amount: { text: `${dollarsSymbol()}${row.change_num ?? ''}` },
    status: { text: row.status_text, tone: tones[row.status] ?? 'bad' },
    lines: {
      [labels.withdraw_expected_arrival || '预计到账']: row.actual_num,
      [labels.field_setting_fee || '手续费']: row.poundage_num,
      订单号: { text: row.order_no, copy: true },
      ...lines,
    },
    note: row.status === WithdrawalStatus.refused ? row.check_remark : undefined,
    ...(row.status === WithdrawalStatus.done && receipt(row, isWaited)),
  }
}
