import { accountOf } from '@/modules/assets/account'
import { accountButtons } from '@/modules/assets/accountButtons'
import { accountLogs } from '@/modules/assets/accountLogs'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { showNotice } from '@/modules/notice/showNotice'
import { copyText } from '@/platform/clipboard'
import { onPageShow, usePage } from '@/platform/pages'
import type { AccountLog, CurrencyAccountInfo } from '@/utils/api/records/assets'
import type { PageQuery } from '@/utils/api/records/page'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'

/** 1: each time; "0", as text: once a day, whichever account is looked at. */
function tellNotice({ dialog_title: title, dialog_rule: html, dialog_type }: CurrencyAccountInfo) {
  const isDaily = dialog_type === '0'
  if (!title || !html || (Number(dialog_type) !== 1 && !isDaily)) return
  void showNotice({ title, html, onceADay: isDaily ? 'score_popup_date' : undefined })
}

/** The points of a person, or another account that a link names. */
export default withQuery({ home_type: 'score', code: 'score' }, ({ home_type: type, code }) => {
  const account = accountOf(type, code)
  const isAsset = type === 'asset'
  const page = usePage()
  /** A transfer loads the account that it covers: the notice waits until one is back there. */
  let untold: CurrencyAccountInfo | undefined
  function tellHere() {
    if (!untold || page.hasLeft()) return
    tellNotice(untold)
    untold = undefined
  }
  onPageShow(tellHere)

  return defineLedger<PageQuery, AccountLog, CurrencyAccountInfo>({
    title: account.name,
    async info() {
      const info = await given(account.load())
      untold = info
      tellHere()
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
    tabs: (info) => (info.is_hide_score_details === 1 ? [] : accountLogs(type, code, info)),
  })
})
