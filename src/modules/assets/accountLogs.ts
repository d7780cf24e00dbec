import { ledgerList } from '@/modules/ledger/defineLedger'
import type { LedgerTab } from '@/modules/ledger/types'
import { signed } from '@/modules/records/recordParts'
import type { AccountLog, AssetLogRow, CurrencyAccountInfo } from '@/utils/api/records/assets'
import type { PageQuery } from '@/utils/api/records/page'
import { handleTime } from '@/utils/values/dates'
import { dollarsSymbol, keepDecimal } from '@/utils/values/money'
import { accountOf } from './account'

function titleOf(row: AssetLogRow, { from_type_map, capital_type_map }: AccountLog) {
  const source = from_type_map?.[row.from_type ?? '']
  const kind = capital_type_map?.[row.capital_type ?? ''] || row.capital_type_str || row.capital_type || ''
  return source ? `${source}：${kind}` : kind
}

const isWithdrawal = (row: AssetLogRow) =>
  row.from_type === 'withdrawal' && row.capital_type === 'withdrawal_decr'

/** What has moved in an account, a tab for each of its logs. */
export function accountLogs(
  type: string,
  code: string,
  info: Partial<CurrencyAccountInfo>,
): LedgerTab<PageQuery, AccountLog, CurrencyAccountInfo>[] {
  const isScore = type === 'score'
  return accountOf(type, code).logs.map((log) => ({
    name: (_, data) => log.name?.(info, data) ?? '',
    own: ledgerList({
      list: log.load,
      emptyText: '暂无明细',
      row: (row, data) => ({
        title:
          isScore && isWithdrawal(row)
            ? info.scoreWithdrawFieldNameConfig?.score_withdraw || '提现'
            : titleOf(row, data),
        time: handleTime(row.created_at),
        amount: signed(row.change_type, keepDecimal(row.change_num), isScore ? '' : dollarsSymbol()),
        note: row.desc && `说明：${row.desc}`,
      }),
    }),
  }))
}
