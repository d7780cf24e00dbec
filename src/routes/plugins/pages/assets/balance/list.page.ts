import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { balanceChange } from '@/modules/records/recordParts'
import { WithdrawSource } from '@/modules/withdrawal/api'
import { isReceiptWaited } from '@/modules/withdrawal/confirmReceipt'
import { withdrawalRow } from '@/modules/withdrawal/withdrawalRow'
import { mallApi } from '@/utils/api'
import type { AssetLogRow, WithdrawalLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { withQuery } from '@/utils/page/withQuery'
import { incomeManagerApi, scoreApi, walletApi } from '../api'

interface Kind {
  title: string
  list: (page: PageQuery) => Promise<PageList<AssetLogRow | WithdrawalLogRow>>
}

const ofBalance = (type: number) => (page: PageQuery) => walletApi.balanceList({ ...page, type })

const kinds: Record<number, Kind> = {
  1: { title: '充值记录', list: ofBalance(1) },
  2: { title: '提现记录', list: ofBalance(2) },
  3: { title: '消费记录', list: ofBalance(3) },
  9: { title: '提现记录', list: scoreApi.withdrawals },
  10: { title: '提现记录', list: incomeManagerApi.withdrawals },
}

/** The mall may have words of its own for what a withdrawal says. Records show without them, too. */
async function withdrawalWords() {
  const [account, isWaited] = await Promise.all([
    mallApi.assets.currency.totalData({ code: 'score' }).catch(() => undefined),
    isReceiptWaited(WithdrawSource.balance),
  ])
  return { labels: account?.scoreWithdrawFieldNameConfig, isWaited }
}

/** One kind of record of the balance, or the withdrawals of an account beside it. */
export default withQuery({ type: 0 }, ({ type }) => {
  const kind = kinds[type]
  if (!kind) return defineLedger({ title: '记录', panel: () => h(krEmpty, { text: '暂无消费记录' }) })
  const { title, list } = kind
  const isWithdrawal = title === '提现记录'
  return defineLedger({
    title,
    info: isWithdrawal ? withdrawalWords : undefined,
    list,
    emptyText: `暂无${title}`,
    row: (row, _, words) =>
      isWithdrawal ? withdrawalRow(row as WithdrawalLogRow, words) : balanceChange(row as AssetLogRow),
  })
})
