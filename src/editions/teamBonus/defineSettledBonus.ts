import { defineLedger } from '@/modules/ledger/defineLedger'
import type { LedgerFrame } from '@/modules/ledger/types'
import { handleTime } from '@/utils/values/dates'
import { dollarsSymbol } from '@/utils/values/money'
import type { BonusPayment, SettledBonus, TeamBonusApi } from './calls'
import { targetMark } from './records'

interface Programme {
  api: Pick<TeamBonusApi, 'settled' | 'payments'>
  /** For who isn't in the programme. */
  gate?: LedgerFrame<unknown, unknown, SettledBonus>['gate']
  emptyText?: string
}

const paid = ({ reward_currency, bonus_money = 0, money_msg = '' }: BonusPayment) =>
  reward_currency === 'score' ? `${bonus_money}${money_msg}` : `${dollarsSymbol()}${bonus_money}`

/** What a programme has paid to a member so far. */
export function defineSettledBonus({ api, gate, emptyText }: Programme) {
  return defineLedger({
    title: '已结算分红',
    info: api.settled,
    infoFirst: true,
    gate,
    head: ({ avatar_url, nickname, level_name, user_id, ...bonus }) => ({
      person: {
        avatar_url,
        nickname,
        marks: [targetMark(bonus), level_name, `编号: ${user_id ?? ''}`],
      },
      figures: [{ title: '已结算分红', value: `${bonus.pool_income ?? 0}${bonus.pool_income_msg ?? '元'}` }],
    }),
    list: api.payments,
    limit: 10,
    emptyText,
    row: (payment) => ({ title: `已分金额:${paid(payment)}`, time: handleTime(payment.created_at) }),
  })
}
