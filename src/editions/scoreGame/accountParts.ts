import type { Action, Figure } from '@/modules/records/types'
import { formatAddress } from '@/platform/pages'
import { noAmount, type Amount } from '@/utils/values/money'

interface Grown {
  total_added_num?: Amount
  yesteday_added_num?: Amount
}

/** How much an account has grown by itself. */
export const growth = ({ total_added_num, yesteday_added_num }: Grown): Figure[] => [
  { title: '累计增值(元)', value: total_added_num ?? noAmount },
  { title: '昨日增值(元)', value: yesteday_added_num ?? noAmount },
]

export const withdrawal = (from: string, name = ''): Action => ({
  name: '提现',
  icon: 'cash-back-record-o',
  opens: formatAddress({
    route: '/plugins7/ScoreGame/goldCoinPointsWithdrawal',
    query: { from, currency_title: name },
  }),
})

export const withdrawals = (opens: string): Action => ({ name: '提现明细', icon: 'balance-list-o', opens })
