import { get, post } from '@/utils/server/contract'
import type {
  AccountLog,
  AssetLogRow,
  BalanceSummary,
  CurrencyAccountInfo,
  PayoutAccount,
  PayoutMade,
  PayoutRequest,
  PayoutSetting,
  PloviRecharge,
  PloviRechargeSetting,
  TaxSigning,
  TaxSignList,
  WithdrawalLogRow,
} from './records/assets'
import type { FaceDemand, NewBankCard, SignedCard, SigningRequest } from './records/bankCards'
import type { PageList, PageQuery } from './records/page'
import type { PayOrder } from './records/payment'
import type { WeChatPayment } from './records/payment'

/** Balance, points, withdrawals, cards and signed accounts. */
export const assetsEndpoints = {
  assets: {
    texts: ['from_type', 'score', 'top_up_num', 'type', 'use_num'],
    asSent: ['dialog_type'],
    balance: {
      balanceList: get<PageQuery & { type: number }, PageList<AssetLogRow | WithdrawalLogRow>>(
        'v1/user/balance/balance-list',
      ),
      detail: get<{ code: 'balance' }, BalanceSummary>('v1/user/balance/detail'),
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
    withdraw: {
      /** Without an account it is that of the points. */
      setting: post<{ type?: PayoutAccount }, PayoutSetting>('v1/user/withdraw/setting', {
        showLoading: true,
      }),
      submit: post<PayoutRequest & { from: number | string }, PayoutMade>('v1/user/withdraw/submit'),
    },
  },
  bank: {
    bindCard: post<NewBankCard, { id: number } | null>('v1/user/bank/bind-card'),
    hasIdcard: get<{}, { has_bank_idcard: boolean | number }>('v1/user/bank/has-idcard'),
  },
  tlbank: {
    bindCard: post<SigningRequest, SignedCard>('v1/user/tl-bank/bind-card'),
    payapplyagree: post<{ trade_no: string; card_id: number }, Record<string, unknown>>(
      'v1/user/tl-bank/payapplyagree',
    ),
  },
  joinPay: {
    addCardAndSign: post<SigningRequest, SignedCard | FaceDemand>('join-pay/v1/default/add-card-and-sign'),
    toSign: post<SigningRequest, SignedCard | FaceDemand>('join-pay/v1/default/to-sign'),
  },
  AvoidTax: {
    numbers: ['default'],
    authList: get<{}, TaxSignList>('avoid-tax/v1/default/auth-list'),
    createAccount: post<TaxSigning, { h5_url?: string } | null>('avoid-tax/v1/default/create-account'),
    setDefault: get<{ id: number }, null>('avoid-tax/v1/default/set-default'),
  },
  BankTax: {
    numbers: ['default'],
    authList: get<{}, TaxSignList>('bank-tax/v1/default/auth-list'),
    createAccount: post<TaxSigning, { h5_url?: string } | null>('bank-tax/v1/default/create-account'),
    setDefault: get<{ id: number }, null>('bank-tax/v1/default/set-default'),
  },
  WeChatChannel: {
    payment_parameter: get<{}, WeChatPayment & { user_id: number | string }>(
      'we-chat-channel/v1/default/payment-parameter',
    ),
  },
  Plovi: {
    numbers: ['give', 'money', 'price_setting_method', 'price_setting_ratio', 'source'],
    texts: ['order_type'],
    recharge: post<PloviRecharge, PayOrder>('plovi/v1/default/recharge', { once: false }),
    recharge_setting: get<{ type: 2 }, PloviRechargeSetting>('plovi/v1/default/recharge-setting'),
  },
}
