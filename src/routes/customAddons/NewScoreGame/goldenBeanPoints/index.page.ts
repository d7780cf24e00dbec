import { h } from 'vue'
import { growth, withdrawal, withdrawals } from '@/editions/scoreGame/accountParts'
import functionDetails from '@/editions/scoreGame/functionDetails.vue'
import { accountOf, isOn } from '@/modules/assets/account'
import { transferPage } from '@/modules/assets/accountButtons'
import { accountLogs } from '@/modules/assets/accountLogs'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Action } from '@/modules/records/types'
import type { AccountLog, CurrencyAccountInfo } from '@/utils/api/records/assets'
import type { PageQuery } from '@/utils/api/records/page'
import { withQuery } from '@/utils/page/withQuery'

/** The mall's points, or another of its accounts, as the game shows them. */
export default withQuery({ home_type: 'score', code: 'score' }, ({ home_type: type, code }) => {
  const account = accountOf(type, code)
  const transfer = transferPage(type, code, 'gives')

  function tilesOf(info: Partial<CurrencyAccountInfo>) {
    const ways: (Action | false)[] = [
      { ...withdrawal('4', account.name(info)), ...(type !== 'score' && { opens: transfer }) },
      withdrawals('/plugins/pages/assets/balance/list?type=9'),
      isOn(info.is_score_transfer) && { name: '转赠', icon: 'exchange', opens: transfer },
      isOn(info.is_score_balance) && {
        name: '转余额',
        icon: 'balance-pay',
        opens: transferPage(type, code, 'converts'),
      },
    ]
    return ways.filter((way) => way !== false)
  }

  return defineLedger<PageQuery, AccountLog, CurrencyAccountInfo>({
    title: account.name,
    info: account.load,
    head: (info) => ({
      main: account.figures(info)[0],
      figures: growth(info),
      tiles: tilesOf(info),
    }),
    panel: () => h(functionDetails, { type: 'score' }),
    tabs: (info) => accountLogs(type, code, info),
  })
})
