import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** Figures by their keys; the mall may ask for one to stand out in its `reduce_color`. */
export type TeamFigures<Key extends string> = { [Name in Key]?: Amount } & {
  [Name in `is_show_${Key}_color`]?: number
}

export type TotalKey =
  | 'user_direct_total'
  | 'user_indirect_total'
  | 'user_team_total'
  | 'user_team_order_total'
  | 'team_goods_price_total'
  | 'team_pay_selling_price'

/** What the chosen days have brought. */
export type RangeKey = 'child_total_order_num' | 'child_total_achievement' | 'child_total_product_amount'

export interface TeamMember extends Member {
  level_name?: string
  mobile?: string
  created_at?: Moment
}

export interface TeamSummary {
  user?: TeamMember
  /** Who has brought the member to the mall. */
  p_user?: TeamMember | null
  total_data?: TeamFigures<TotalKey>
  reduce_color?: string
}

export type TeamMemberRow = TeamMember & TeamFigures<'total_order_num' | 'total_product_amount'>

export interface TeamOrderRow {
  order_no: string
  /** What the goods cost, and what of it counts. */
  original_goods_price?: Amount
  goods_price?: Amount
  shipping_money?: Amount
  pay_time: Moment
  created_at: Moment
  /** Who ordered. */
  user?: TeamMember
}

export interface TeamQuery extends PageQuery {
  startDate: string
  endDate: string
}

export interface TeamList<Row> extends Partial<PageList<Row>> {
  other_data?: TeamFigures<RangeKey>
}

/** The orders stand a step deeper, and the figures of the range have a name of their own. */
export interface TeamOrderList {
  order_list?: PageList<TeamOrderRow>
  statistics_data?: TeamFigures<RangeKey>
}
