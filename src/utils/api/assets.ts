import { get, post } from '@/utils/server/contract'
import type { AccountLog, CurrencyAccountInfo } from './records/assets'
import type { PageQuery } from './records/page'

/** Balance, points, withdrawals, cards and signed accounts. */
export const assetsEndpoints = {
  assets: {
    texts: ['from_type', 'score'],
    asSent: ['dialog_type', 'lock_score', 'wait_return_score'],
    balance: {
      getIsPay: get<{ trade_no: string }, { is_pay: number }>('v1/user/balance/get-is-pay'),
    },
    currency: {
      scoreList: get<PageQuery & { status?: number; code?: string }, AccountLog>(
        'v1/user/currency/score-list',
      ),
      totalData: get<{ code?: string; currency_name?: string }, CurrencyAccountInfo>(
        'v1/user/currency/total-data',
      ),
    },
  },
  tlbank: {
    payapplyagree: post<{ trade_no: string; card_id: number }, Record<string, unknown>>(
      'v1/user/tl-bank/payapplyagree',
    ),
  },
}
