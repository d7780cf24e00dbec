import { handleTime } from '@/utils/values/dates'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { oneself, signed } from '@/modules/records/recordParts'
import { showNotice } from '@/modules/notice/showNotice'
import { copyText } from '@/platform/clipboard'
import type { AccountLabels, AccountLog, AssetLogRow, CurrencyAccountInfo } from '@/utils/api/records/assets'
import type { PageQuery } from '@/utils/api/records/page'
import { dollarsSymbol, keepDecimal } from '@/utils/values/money'
import { withQuery } from '@/utils/page/withQuery'
import { accountOf } from './account'
import { accountButtons } from './accountButtons'

function titleOf(row: AssetLogRow, { from_type_map, capital_type_map }: AccountLog) {
  const source = from_type_map?.[row.from_type ?? '']
  const kind = capital_type_map?.[row.capital_type ?? ''] || row.capital_type_str || row.capital_type || ''
  return source ? `${source}：${kind}` : kind
}

const isWithdrawal = (row: AssetLogRow) =>
  row.from_type === 'withdrawal' && row.capital_type === 'withdrawal_decr'

/** 1: each time; "0", as text: once a day, whichever account is looked at. */
function tellNotice({ dialog_title: title, dialog_rule: html, dialog_type }: CurrencyAccountInfo) {
  const isDaily = dialog_type === '0'
  if (!title || !html || (Number(dialog_type) !== 1 && !isDaily)) return
  void showNotice({ title, html, onceADay: isDaily ? 'score_popup_date' : undefined })
}

/** The points of a person, or another account that a link names. */
export default withQuery({ home_type: 'score', code: 'score' }, ({ home_type: type, code }) => {
  const account = accountOf(type, code)
  const isScore = type === 'score'
  const isAsset = type === 'asset'

  const logOf = ({ load }: (typeof account.logs)[number], labels?: AccountLabels) =>
    ledgerList({
      list: load,
      emptyText: '暂无明细',
      row: (row, log) => ({
        title: isScore && isWithdrawal(row) ? labels?.score_withdraw || '提现' : titleOf(row, log),
        time: handleTime(row.created_at),
        amount: signed(row.change_type, keepDecimal(row.change_num), isScore ? '' : dollarsSymbol()),
        note: row.desc && `说明：${row.desc}`,
      }),
    })

  return defineLedger<PageQuery, AccountLog, CurrencyAccountInfo>({
    title: account.name,
    async info() {
      const info = await account.load()
      tellNotice(info)
      return info
    },
    head: (info) => ({
      person: { ...oneself(), ...(isAsset && { id: undefined }) },
      figures: account.figures(info),
      buttons: accountButtons(type, code, info),
      lines: [
        info.lock_score && !info.is_hidden_lock_capital ? `当前已封锁：${info.lock_score}` : undefined,
        isAsset && info.mobile
          ? { name: `钱包地址：${info.mobile} 复制`, run: () => copyText(info.mobile ?? '') }
          : undefined,
        {
          name: info.scoreWithdrawFieldNameConfig?.field_setting_withdraw_record || '提现记录',
          opens: '/plugins/pages/assets/balance/list?type=9',
        },
      ],
    }),
    // Of a log that the mall hides, nothing shows.
    emptyText: '',
    tabs: (info) =>
      info.is_hide_score_details === 1
        ? []
        : account.logs.map((log) => ({
            name: (_, data) => log.name?.(info, data) ?? '',
            own: logOf(log, info.scoreWithdrawFieldNameConfig),
          })),
  })
})
