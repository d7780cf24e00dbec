import type { AssetLogRow, TransferResult } from './assets'
import type { PageList } from './page'
import type { Amount } from '@/utils/values/money'

/** A movement of the commission account, or a commission that is yet to be settled. */
export interface CommissionLogRow extends AssetLogRow {
  change_type_text?: string
  order_no?: string
  /** 1 or 2: the order can be looked at, and is asked for with this number. */
  show_detail?: number
}

export interface CashSummary {
  /** What can be withdrawn. */
  commission: Amount
  week_num: Amount
  month_num: Amount
  commission_withdrawal: Amount
  /** What the mall calls the fee. */
  poundage_name?: string
  defaultCustomSettings?: CashLabels
}

/** Words of the mall's own; an empty one keeps the app's. */
export type CashLabels = Partial<
  Record<
    | 'unreviewed'
    | 'pending_payment'
    | 'completed_payment'
    | 'rejected'
    | 'failed_payment'
    | 'processing_payment'
    | 'yuan_unit'
    | 'processing_fee',
    string
  >
>

/** One withdrawal of commission. */
export interface CashRecord {
  /** 0 asked, 1 checked, 2 paid, 3 refused, 4 failed, 5 being paid. */
  status: number
  poundage_num?: Amount
  actual_num?: Amount
  created_at: number | string
  updated_at: number | string
  /** "auto": paid through WeChat. */
  type?: string
  content?: { reject_content?: string } | null
  transfer_result?: TransferResult
}

/** 1: who was invited by the member; 2: whom those have invited. */
export type CustomerLevel = 1 | 2

/** 1: all of them. */
export type CustomerFilter =
  'today_new' | 'today_active' | 'recent_inactive' | 'today_orders' | 'today_acquisitions' | 1

export interface CustomerRow {
  user_id: number
  nickname?: string
  avatar_url?: string
  mobile?: string
  level_name?: string
  created_at?: string
  order_num?: number
  order_money?: Amount
  total_commission?: Amount
  active_user_team_total?: number
  loss_user_team_total?: number
  user_team_order_total?: number
}

/** A page of people whose numbers may have to stay hidden. */
export type HidingList<Row> = PageList<Row> & { is_hide_mobile?: number }
