import { coreApi } from '@/utils/server/addonApi'
import type {
  AssetLogRow,
  BalanceSummary,
  PayoutAccount,
  PayoutMade,
  PayoutRequest,
  PayoutSetting,
  WithdrawalLogRow,
} from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, getRecord, post } from '@/utils/server/contract'
import type { PasswordRule } from '@/modules/payPassword/passwordRule'

const withdrawals = get<PageQuery, PageList<WithdrawalLogRow>>('withdraw-list', { texts: ['type'] })

export const scoreApi = coreApi('v1/user/score', { withdrawals })
export const incomeManagerApi = coreApi('income-manager/v1/user', {
  texts: ['type'],
  withdrawals,
  payoutSetting: get<{}, PayoutSetting>('withdraw-setting', { showLoading: true }),
  withdraw: post<PayoutRequest, PayoutMade>('withdraw'),
})
export const cloudStockAccountApi = coreApi('cloud-stock/v1/agent-user', {
  texts: ['type'],
  payoutSetting: get<{}, PayoutSetting>('cash-setting', { showLoading: true }),
  withdraw: post<PayoutRequest, PayoutMade>('withdraw'),
})

/** How far a withdrawal has come. */
export interface WithdrawalProgress {
  steps: { name: string; time?: string }[]
  /** The place of the present step. */
  status: number
  price: string
  type: string
  type_text: string
  name?: string
}

export const withdrawalApi = coreApi('v1/user/withdraw', {
  texts: ['type'],
  detail: getRecord<{ id: number; from: number }, WithdrawalProgress>('detail', { numbers: ['from'] }),
  /** Without an account it is that of the points. */
  setting: post<{ type?: PayoutAccount }, PayoutSetting>('setting', {
    showLoading: true,
  }),
  submit: post<PayoutRequest & { from: number | string }, PayoutMade>('submit'),
})

export interface EquitySetting {
  text?: string
  blance_transfer_equity?: number
  blance_convert_ce?: number
}

export const equityApi = coreApi('tessrin-equity/v1/default', {
  numbers: ['blance_convert_ce', 'blance_transfer_equity'],
  switches: get<{}, { setting: EquitySetting }>('get-switch'),
})

export interface WalletMonth {
  timeStr: string
  /** What came in and went out. */
  sr?: string
  zc?: string
  list?: AssetLogRow[]
}

type Names = Record<string, string>

export const walletApi = coreApi('v1/user/balance', {
  texts: ['from_type'],
  /** The balance's movements by month, newest first; `type` is one of the sources. */
  months: get<
    PageQuery & { month?: string; type?: string },
    PageList<WalletMonth> & { from_type_map: Names; capital_type_map: Names }
  >('wallet-list', { texts: ['type'] }),
  balanceList: get<PageQuery & { type: number | string }, PageList<AssetLogRow | WithdrawalLogRow>>(
    'balance-list',
    {
      texts: ['type'],
    },
  ),
  detail: get<{ code: 'balance' }, BalanceSummary>('detail', {
    texts: ['top_up_num', 'use_num'],
    asSent: ['lock_balance'],
  }),
})

/** What a transfer needs to know beforehand: what the account holds, the fee and ratio, and names. */
export interface TransferSettings extends PasswordRule {
  capital: string
  explain?: string
  ratio?: number | string
  /** What the mall calls its currency. */
  currency_text?: string
  config?: Partial<Record<'coin_name' | 'coupon_name' | 'quota_name' | 'drip_name' | 'bottle_name', string>>
}

interface TransferBody {
  /** The amount, whatever the account. */
  score: string
  user_id?: string
  transaction_password?: string
}

const settings = get<{ modal_type: string; type?: string; currency_name?: string }, TransferSettings>(
  'transfer-setting',
  { texts: ['modal_type', 'type'] },
)
const send = post<TransferBody & { modal_type: string; currency_name?: string }, null>('transfer')

/** Each mall account is moved by its own add-on, under the same names. */
export const transferApis = {
  mall: coreApi('v1/user/capital', { settings, send }),
  bottleCoupon: coreApi('bottle-coupon/v1/capital', { settings, send }),
  bonusPool: coreApi('bonus-pool/v1/capital-log', { settings, send }),
}
