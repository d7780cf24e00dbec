import type { Amount } from '@/utils/values/money'
import type { PageList } from './page'

/** A button or a tile of the shareholders' centre, as the mall arranges them. */
export interface CentreEntry {
  code: string
  title?: string
  /** 1: shown. */
  is_show: number
  /** The field of the centre's reply that holds the figure, and the page behind it, where the app doesn't know the code. */
  key?: string
  url?: string
}

/** What every dividend tells; each programme fills some of it. */
export interface Dividend {
  personal_performance?: Amount
  /** How many share it. */
  num?: number
  billing_cycle?: string
  total_performance?: Amount
  amount?: Amount
  total_amount?: Amount
  /** The turnover that was settled. */
  revenue?: Amount
  commission?: Amount
  /** The unit of `commission`. */
  money_msg?: string
  amounts?: Amount
}

export interface DividendRow extends Dividend {
  /** 1: permanent, 4: for performance, else extra. */
  type: number
  start_time?: string
  end_time?: string
}

/** The figures stand beside these fields, under the names that the arranged entries give. */
export interface ShareholderCentre {
  /** 0: holds no share. */
  is_boss: number
  tip_text?: string
  /** What the mall calls the programme. */
  custom_plugin_name?: string
  boss_page_index?: CentreEntry[]
  /** 1: dividends of the bonus pool have a list of their own. */
  is_prize_pool?: number
  nickname?: string
  user_id?: number
  avatar_url?: string
  list?: PageList<DividendRow>
}
