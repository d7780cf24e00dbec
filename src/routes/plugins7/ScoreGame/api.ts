import type { ScoreAccountKind } from '@/editions/scoreGame/accountApi'
import type { ScoreLogRow } from '@/editions/scoreGame/incomeList'
import type { PayoutMade, PayoutRequest, PayoutSetting, WithdrawalLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What every account tells of itself; the amounts are yuan. */
interface AccountHeader {
  score_name?: string
  /** Its growth, in all and of yesterday. */
  total_added_num?: Amount
  /** The server spells it so. */
  yesteday_added_num?: Amount
  withdraw_num?: Amount
}

interface GoldHeader extends AccountHeader {
  score_num?: Amount
  recharge_num?: Amount
  consume_num?: Amount
}

interface CostHeader extends AccountHeader {
  score_num?: Amount
  wait_settlement_num?: Amount
  settlement_num?: Amount
}

interface PartnerHeader extends AccountHeader {
  now?: Amount
  freeze?: Amount
  total_num?: Amount
  /** The names of the person's roles. */
  user_role?: string[]
}

/** Which account is meant: one of the person's own, a partner's wallet at a shop or the platform, or "4" for the mall's points. */
export interface PayoutWallet {
  wallet_type: string
  /** Of a partner's wallet alone; 0 is the platform. */
  shop_id?: number | string
}

/** `ratio`: how many units of the account make 1 yuan. */
type ScorePayoutSetting = PayoutSetting & { ratio?: Amount }

/** Of the partner score a withdrawal also names its wallet. */
type ScoreWithdrawalRow = WithdrawalLogRow & { wallet_txt?: string }

export const scoreGameApi = coreApi('score-game/v1', {
  texts: [
    'after_num',
    'consume_num',
    'recharge_num',
    'score_num',
    'settlement_num',
    'total_num',
    'type',
    'wait_settlement_num',
  ],
  gold: get<{}, GoldHeader>('score/gold-header', { showLoading: true }),
  cost: get<{ type?: 'cost_score' }, CostHeader>('score/header', { showLoading: true }),
  partner: get<{}, PartnerHeader>('partner-score/header', { showLoading: true }),
  frozen: get<PageQuery, PageList<ScoreLogRow>>('score/freeze-log-list', { showLoading: true }),
  withdrawals: get<PageQuery & { type?: ScoreAccountKind }, PageList<ScoreWithdrawalRow>>(
    'user/withdraw-list',
  ),
  payoutSetting: get<PayoutWallet, ScorePayoutSetting>('user/withdraw-setting', {
    showLoading: true,
    texts: ['wallet_type'],
  }),
  withdraw: post<PayoutRequest & PayoutWallet, PayoutMade>('user/withdraw'),
})
