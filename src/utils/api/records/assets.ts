import type { PageList } from './page'

/** One movement of an account. */
export interface AssetLogRow {
  id: number
  desc: string
  /** "add" for income; anything else is taken off. */
  change_type: string
  change_num: string
  /** What the account held afterwards. */
  current_num?: string
  created_at: number | string
  from_type?: string
  capital_type?: string
  capital_type_str?: string
}

/** A payment through WeChat that waits for the person, or has been accepted. */
export interface TransferResult {
  state: string
  mchId: string | number
  appId?: string
  package_info: string
}

/** One way out of an account, as the mall offers it. */
export interface PayoutWay {
  /** "bank", "wechat" ... */
  type: string
  name: string
  img?: string
  /** The person's accounts at the payment provider, for the way that pays to one of them. */
  accounts?: { id: number; huifu_id: string }[]
}

/** What a withdrawal has to know beforehand. */
export interface PayoutSetting {
  /** What can be taken out. */
  balance: string
  withdraw_min_number: string
  /** In percent. */
  balance_cash_service_fee: string
  balance_cash_type: PayoutWay[]
  pay_password_status?: number
  is_setting_pay_password?: number
}

/** The accounts that share one setting. */
export type PayoutAccount = 'score' | 'balance' | 'income'

/** A withdrawal as the mall takes it: which fields there are follows from the way. */
export interface PayoutRequest {
  price: string
  type: string
  /** Whom it is for. */
  name?: string
  mobile?: string
  id_card?: string
  content?: string
  wechat_qrcode?: string
  bank_account_type?: number | ''
  receive_bank_chanel_no?: string
  signing_account_id?: number | ''
  pic_list?: string[]
  /** The card's number, and what else is known of it. */
  bank_account?: string
  bank_name?: string
  idcard?: string
  bank_address?: string
  transaction_password?: string
}

/** What an accepted withdrawal is known by, where the account keeps a record that can be opened. */
export type PayoutMade = { id?: number } | null

/** One withdrawal. */
export interface WithdrawalLogRow {
  id: number
  desc: string
  change_num?: string
  /** What arrives, and what it has cost, where the account tells it. */
  actual_num?: string
  poundage_num?: string
  order_no: string
  created_at: number | string
  /** 0 and 1 are on their way, 2 is done; anything else was refused. */
  status: number
  status_text: string
  check_remark?: string
  /** "auto": paid through WeChat. */
  type?: string
  transfer_result?: TransferResult
}

export interface BalanceSummary {
  now_balance: string
  today_income: string
  top_up_num: string
  use_num: string
  withdraw_num: string
  lock_balance?: string | number
  is_hidden_lock_capital?: number
  balance_cash_status?: number
  is_prohibit_withdraw?: number
  is_balance_transfer?: number
  is_balance_score?: number
  is_balance_currency?: number
}

/** Labels that the mall may word anew; an empty one keeps the app's own. */
export type AccountLabels = Partial<
  Record<
    | 'field_setting_withdraw'
    | 'field_setting_transfer'
    | 'score_to_balance'
    | 'field_setting_withdraw_record'
    | 'score_withdraw'
    | 'withdraw_all'
    | 'confirm_withdraw'
    | 'field_setting_withdraw_amount'
    | 'field_setting_fee'
    | 'field_setting_withdraw_method'
    | 'max_withdraw_amount'
    | 'transfer_confirm_transfer'
    | 'score_confirm_convert'
    | 'transfer_current_score'
    | 'transfer_member'
    | 'transfer_points'
    | 'balance_current_score'
    | 'exchange_points'
    | 'withdraw_expected_arrival',
    string
  >
>

/** One account besides the balance; which fields there are depends on the account. */
export interface CurrencyAccountInfo {
  score?: string | number
  /** How much the points have grown by themselves, in all and yesterday; the server spells it so. */
  total_added_num?: string | number
  yesteday_added_num?: string | number
  frozen_score?: string | number
  wait_return_score?: string | number
  score_statistics_range?: number
  is_score_cash?: number
  is_score_transfer?: number
  is_score_balance?: number
  harvune_score_trans?: number
  harvune_diy_name?: string
  scoreWithdrawFieldNameConfig?: AccountLabels
  name?: string
  currency_num?: string | number
  is_transfer?: number
  enable_balance?: number
  redpack?: string | number
  redpack_name?: string
  /** What red packets are exchanged for. */
  currency_name?: string
  mobile?: string
  config?: {
    coin_name?: string
    coupon_name?: string
    quota_name?: string
    is_trans_coupon?: number
    /** Whether the add-on's activities are on. */
    is_enable?: number
  }
  userWallet?: Partial<Record<'bottle_coupon' | 'coin' | 'account' | 'quota', string | number>>
  bottle_coupon?: string | number
  is_trans_coin?: number
  is_trans_quota?: number
  lock_score?: string | number
  is_hidden_lock_capital?: number
  is_hide_score_details?: number
  dialog_title?: string
  dialog_rule?: string
  /** 1: shown each time; "0": once a day. */
  dialog_type?: number | string
}

export interface AccountLog extends PageList<AssetLogRow> {
  tab_alias?: { finish_settlement?: string; wait_settlement?: string }
  from_type_map?: Record<string, string>
  capital_type_map?: Record<string, string>
}

/** How the Plovi currency is sold: in fixed offers (0), or as many pieces as `price_setting_ratio` percent of an amount (1). */
export interface PloviRechargeSetting {
  price_setting_method: number
  plovi_bei_name: string
  price_ladder?: PloviOffer[]
  price_setting_ratio?: number
}

export interface PloviOffer {
  /** In yuan. */
  money: number
  /** The pieces that it buys. */
  give: number
  uuid: string
}

export interface PloviRecharge {
  pay_price: number
  /** Of the chosen offer; "0" without offers. */
  uuid: string
  plovi_bei: number
  price_setting_method: number
}
